/** Prints why the sandbox could not start, and ends the process. */
export function tellFailure(error, port, command) {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(
    isTaken
      ? `Port ${port} is taken, or one right behind it. Choose another: PORT=4100 ${command}`
      : error.message,
  );
  process.exit(1);
}
