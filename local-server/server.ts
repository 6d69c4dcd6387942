/*
 * Creates and seeds a world, then serves it over HTTP and sockets on one port. The caller gets the
 * world, a scene to act in it, the real port and a way to stop.
 */
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { httpRoutes } from './features';
import { browserRoutes } from './features/browserFiles';
import { createHttpServer } from './http';
import { sceneOf } from './scene';
import { seedWorld } from './seeds';
import { attachSocketServer } from './socket';
import { createWorld } from './world';

interface ServerOptions {
  /**
   * With 0 the system picks a free port.
   */
  port: number;
  /** The folder with the app's browser build. */
  app?: string;
}

/** Starts a small version of the platform's servers. Only this machine can reach it. */
export const startLocalServer = async ({ port, app = 'dist/web' }: ServerOptions) => {
  const world = createWorld();
  seedWorld(world);
  const http = createHttpServer({ ...httpRoutes, ...browserRoutes(resolve(app)) }, world);
  attachSocketServer(http, world, process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY ?? '');
  await new Promise<void>((listening) => http.listen(port, 'localhost', listening));
  // The real port is known only once the server listens, so `world.host` is set after that.
  const { port: ownPort } = http.address() as AddressInfo;
  world.host = `http://localhost:${ownPort}`;
  return {
    world,
    scene: sceneOf(world),
    port: ownPort,
    stop: async () => {
      // Sockets are closed first, then the remaining HTTP connections, because `http.close` calls
      // back only when none is left.
      for (const connection of world.connections) connection.close();
      http.closeAllConnections();
      await new Promise((closed) => http.close(closed));
    },
  };
};

export type LocalServer = Awaited<ReturnType<typeof startLocalServer>>;
