/** Says why the sandbox could not start, and what to do about it, and ends. */
export function tellFailure(error, command) {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(
    isTaken
      ? `Port ${error.port} is taken. Choose another, whose next ones are free too: PORT=4100 ${command}`
      : error.message,
  );
  process.exit(1);
}
