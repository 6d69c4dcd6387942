import { connect } from 'node:net';

export const SERVER_PORT = 3004;
export const APP_PORT = 8081;

/** True if any program listens at this port, whatever it speaks. */
export const isTaken = (port) =>
  new Promise((resolve) => {
    const socket = connect({ port, host: 'localhost' });
    socket.on('error', () => resolve(false));
    socket.on('connect', () => {
      socket.destroy();
      resolve(true);
    });
  });

/** Ends the program if another one uses a port that `npm start` needs. */
export const demandFreePorts = async () => {
  for (const port of [SERVER_PORT, APP_PORT])
    if (await isTaken(port)) {
      console.error(`Another program uses port ${port}. End it and start again.`);
      process.exit(1);
    }
};
