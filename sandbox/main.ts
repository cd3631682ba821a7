/*
 * Starts the sandbox on the port from PORT, or 4000, with the first command line argument as the
 * web root.
 */
import { startSandbox } from './server';

const port = Number(process.env.PORT ?? 4000);
const [webRoot] = process.argv.slice(2);

startSandbox({ port, webRoot }).then(
  ({ url }) => console.log(`The sandbox answers on ${url}`),
  error => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(
      `Port ${error.port} is taken. Choose another with PORT=5000, for example; the next one must be free too.`,
    );
    process.exit(1);
  },
);
