import { once } from 'node:events';
import { WebSocket } from 'ws';

/** The phone's network connections, made with those of Node.js. */
export const createLine = () => {
  const sockets: WebSocket[] = [];
  const fetches = new Set<Promise<unknown>>();
  let sent = 0;

  class Socket extends WebSocket {
    constructor(address: string) {
      super(address);
      sockets.push(this);
      this.on('error', () => {});
    }
    override send(frame: string) {
      sent += 1;
      super.send(frame);
    }
  }

  /** Waits for the replies to all requests so far: the server answers in order, so its pong comes after them. */
  const caughtUp = (socket: WebSocket): Promise<unknown> | undefined => {
    if (socket.readyState !== WebSocket.OPEN) return undefined;
    const stop = new AbortController();
    socket.ping();
    return Promise.race(['pong', 'close'].map((event) => once(socket, event, stop))).finally(() =>
      stop.abort(),
    );
  };

  return {
    globals: {
      WebSocket: Socket,
      // Node's `fetch` takes no signals but its own.
      AbortController,
      AbortSignal,
      fetch: (...request: Parameters<typeof fetch>) => {
        sent += 1;
        const answer = fetch(...request);
        const read = answer.then((response) => response.clone().arrayBuffer()).catch(() => {});
        fetches.add(read);
        read.then(() => fetches.delete(read));
        return answer;
      },
    },
    /** The number of requests sent so far. */
    sent: () => sent,
    answered: () => Promise.all([...fetches, ...sockets.map(caughtUp)]),
    cut() {
      for (const socket of sockets)
        socket
          .removeAllListeners()
          .on('error', () => {})
          .terminate();
    },
  };
};
