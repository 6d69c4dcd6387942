import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';

/** One network. It carries the connections that were opened on it, or holds their data back. */
interface Network {
  passes: Promise<void>;
  speakAgain(): void;
}

const soundNetwork = (): Network => ({ passes: Promise.resolve(), speakAgain() {} });

/**
 * A relay between phones and the server. It can be slow, and fall silent without closing a connection, as mobile
 * networks do. At first it passes everything on at once.
 */
export const startRelay = async (serverPort: number) => {
  let delay = 0;
  let network = soundNetwork();
  const ends = new Set<Socket>();
  /** Connections for single requests. A browser also opens some in advance, and uses them later. */
  const forRequests = new Set<Socket>();

  const carry = (from: Socket, to: Socket, over: Network): void => {
    let turn = Promise.resolve();
    const inTurn = (act: () => void): void => {
      const due = Date.now() + delay;
      turn = turn
        .then(() => pause(Math.max(0, due - Date.now())))
        .then(() => over.passes)
        .then(act);
    };
    ends.add(from);
    from.on('data', (bytes) => inTurn(() => to.write(bytes)));
    from.on('error', () => {});
    from.on('close', () => {
      ends.delete(from);
      inTurn(() => to.destroy());
    });
  };
  const relay = createServer((phone) => {
    const server = connect(serverPort, 'localhost');
    forRequests.add(phone);
    phone.once('data', (start) => {
      if (/^upgrade: websocket/im.test(start.toString())) forRequests.delete(phone);
    });
    phone.once('close', () => forRequests.delete(phone));
    carry(phone, server, network);
    carry(server, phone, network);
  });
  await new Promise<void>((listening) => relay.listen(0, 'localhost', listening));

  return {
    port: (relay.address() as AddressInfo).port,
    /** Sets how long data takes in each direction, in milliseconds. */
    slowDown(milliseconds: number): void {
      delay = milliseconds;
    },
    fallSilent(): void {
      network.passes = new Promise((speakAgain) => Object.assign(network, { speakAgain }));
    },
    /** Ends the silence. What was held back arrives now. */
    speakAgain: (): void => network.speakAgain(),
    /**
     * New connections work; WebSockets open until now never speak again, and nobody is told. A phone itself leaves the
     * other connections, which a browser here would go on using.
     */
    changeNetwork(): void {
      network.passes = new Promise(() => {});
      network = soundNetwork();
      for (const phone of forRequests) phone.destroy();
    },
    async stop(): Promise<void> {
      for (const end of ends) end.destroy();
      await new Promise((closed) => relay.close(closed));
    },
  };
};

export type Relay = Awaited<ReturnType<typeof startRelay>>;
