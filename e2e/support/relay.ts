import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';

/** What carries the connections that were opened over it, or holds their bytes back. */
interface Network {
  passes: Promise<void>;
  speakAgain(): void;
}

/** What the air takes in before a sender has to wait: a phone's modem holds that much. */
const BUFFER = 256 * 1024;

const soundNetwork = (): Network => ({ passes: Promise.resolve(), speakAgain() {} });

/**
 * Stands between phones and the server, like the air: it can be slow, and fall silent without closing anything. It starts
 * sound and without delay.
 */
export const startRelay = async (serverPort: number) => {
  let delay = 0;
  let bytesPerSecond = Number.POSITIVE_INFINITY;
  /** Until when the air is busy with what phones have sent. */
  let busyUntil = 0;
  let network = soundNetwork();
  const ends = new Set<Socket>();
  /** Connections for single requests. */
  const forRequests = new Set<Socket>();

  const carry = (from: Socket, to: Socket, over: Network, isPhone: boolean): void => {
    let turn = Promise.resolve();
    const inTurn = (act: () => void, readyAt = Date.now()): void => {
      const due = readyAt + delay;
      turn = turn
        .then(() => pause(Math.max(0, due - Date.now())))
        .then(() => over.passes)
        .then(act);
    };
    ends.add(from);
    from.on('data', (bytes) => {
      if (isPhone) busyUntil = Math.max(busyUntil, Date.now()) + (1000 * bytes.length) / bytesPerSecond;
      inTurn(() => to.write(bytes), isPhone ? busyUntil : undefined);
      const excess = busyUntil - Date.now() - (1000 * BUFFER) / bytesPerSecond;
      if (isPhone && excess > 0) {
        from.pause();
        setTimeout(() => from.resume(), excess);
      }
    });
    from.on('error', () => {});
    from.on('close', () => {
      ends.delete(from);
      inTurn(() => to.destroy());
    });
  };
  const relay = createServer((phone) => {
    const server = connect(serverPort, 'localhost');
    phone.once('data', (start) => {
      if (!/^upgrade: websocket/im.test(start.toString())) forRequests.add(phone);
    });
    phone.once('close', () => forRequests.delete(phone));
    carry(phone, server, network, true);
    carry(server, phone, network, false);
  });
  await new Promise<void>((listening) => relay.listen(0, 'localhost', listening));

  return {
    port: (relay.address() as AddressInfo).port,
    /** Each way takes this long, in milliseconds. */
    slowDown(milliseconds: number): void {
      delay = milliseconds;
    },
    /** All phones together send no more than this. */
    narrow(limit: number): void {
      bytesPerSecond = limit;
    },
    fallSilent(): void {
      network.passes = new Promise((speakAgain) => Object.assign(network, { speakAgain }));
    },
    /** What was held back arrives now. */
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
