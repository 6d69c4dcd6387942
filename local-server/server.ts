import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { browserRoutes } from './features/browserFiles';
import { controlRoutes } from './features/control';
import { startUpRoutes } from './features/startUp';
import { createHttpServer } from './http';
import { attachSocketServer } from './socket';
import { createWorld } from './world';

interface ServerOptions {
  port: number;
  /** Folder of the app's browser build. */
  app?: string;
}

/** Starts the platform's servers in small, on this machine only. */
export const startLocalServer = async ({ port, app = 'dist/web' }: ServerOptions) => {
  const world = createWorld();
  const http = createHttpServer(
    {
      ...startUpRoutes,
      ...controlRoutes,
      ...browserRoutes(resolve(app)),
    },
    world,
  );
  attachSocketServer(http, world, process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY ?? '');
  await new Promise<void>((listening) => http.listen(port, 'localhost', listening));
  return {
    world,
    port: (http.address() as AddressInfo).port,
    stop: async () => {
      for (const connection of world.connections) connection.close();
      http.closeAllConnections();
      await new Promise((closed) => http.close(closed));
    },
  };
};

export type LocalServer = Awaited<ReturnType<typeof startLocalServer>>;
