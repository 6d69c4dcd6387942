/*
 * Drives `ask` and the line manager against a fake `WebSocket` on a fake clock. A test sends
 * requests with `ask` or `tell`, and a request can carry its own `fate`, which `Line.send` reads
 * to decide when and how to reply. Outcomes land in `ends`, the requests that reached the server
 * in `heard`, and the connections in `lines`; a test moves the clock with `pass` and then compares
 * these. `beforeEach` empties them and loads the modules anew, so no queue or pause of one test
 * reaches the next.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MINUTE, SECOND } from '@/tools/durations';
import type { MessageID, ServerRequest } from './envelope';
// Imported here so that compiling it takes no test's time.
import './ask';

// With encryption off the frames are plain JSON, which `Line.send` can parse.
vi.mock('@/config/ServerConfig', () => ({ ServerConfig: { ENABLE_WS_ENCRYPTION: false } }));

const ROUND_TRIP = 100;

/** What happens when the phone tries to connect. In a tunnel nothing comes back, not even a refusal. */
type Air = 'sound' | 'tunnel' | 'refused' | 'droppedBeforeLogin';

/** What happens to a request: its reply takes so many milliseconds, never comes, or can't be read. */
type Fate = number | 'silence' | 'garbled';

/**
 * `frameText` spreads the fields beside `MID`, so `name` and `fate` arrive at the top level. The
 * login requests of `logIn` have neither.
 */
interface Frame {
  MID: MessageID;
  UniqueID?: number;
  name?: string;
  fate?: Fate;
}

let lines: Line[];
let heard: Frame[];
/**
 * Read when a line is made and again when its attempt to connect ends, so a test may change it in
 * between.
 */
let air: Air;
let roundTrip: number;

/** Replaces the socket and the server, and uses the test's clock. It answers each request with the request's name. */
class Line {
  static OPEN = 1;
  readyState = 0;
  begunAt = Date.now();
  /** Like a line in a tunnel: it looks open, and nothing passes. */
  isDead = false;
  onopen = () => {};
  onclose = () => {};
  onmessage = (_event: { data: string }) => {};

  constructor() {
    lines.push(this);
    // No timer is set, so this line never opens, even if `air` turns to 'sound' later. Only
    // another line can help.
    if (air === 'tunnel') return;
    setTimeout(() => {
      // A line closed while it was still connecting must not open afterwards.
      if (this.readyState !== 0) return;
      if (air === 'refused') return this.close();
      this.readyState = Line.OPEN;
      this.onopen();
      if (air === 'droppedBeforeLogin') this.close();
    }, roundTrip);
  }
  send(text: string) {
    // Not noted in `heard` either, since the server never gets it.
    if (this.isDead) return;
    const frame: Frame = JSON.parse(text);
    heard.push(frame);
    // An undefined `fate` is left out of the JSON, so the round trip at the moment of sending
    // takes its place.
    const { MID, UniqueID, name, fate = roundTrip } = frame;
    if (fate === 'silence') return;
    const reply = JSON.stringify({ MID, UniqueID, message: { resCode: 1, resMsg: name } });
    const deliver = () => {
      // Looked at on delivery, not on sending: a reply still under way when the line closes is
      // lost.
      if (this.readyState === Line.OPEN) this.onmessage({ data: fate === 'garbled' ? '?' : reply });
    };
    setTimeout(deliver, fate === 'garbled' ? ROUND_TRIP : fate);
  }
  close() {
    this.readyState = 3;
    // The state changes at once, but `onclose` comes in a later task, as with a real socket.
    setTimeout(() => this.onclose());
  }
}

let link: typeof import('./WebSocketManager')['WebSocketManager'];
let asking: typeof import('./ask');
/** For each request the name in its reply, or how else it ended. */
let ends: Record<string, unknown>;

/**
 * `keyed` must have the member `UniqueID`, though undefined: `withKey` gives a key only to
 * requests whose fields contain it. The other two go out without one.
 */
const SERVICES = {
  chat: { MID: { app: 'chat', service: 'addChatMessage' }, fields: {} },
  payment: { MID: { app: 'wallet', service: 'addTransaction' }, fields: {} },
  keyed: { MID: { app: 'account', service: 'getNickname' }, fields: { UniqueID: undefined } },
} satisfies Record<string, ServerRequest>;
type Service = keyof typeof SERVICES;

/**
 * Doesn't wait for the outcome, so a test can go on while requests are open. Names must differ
 * within a test, as they are the keys of `ends`.
 */
const ask = (service: Service, name: string, fate?: Fate) => {
  const { MID, fields } = SERVICES[service];
  asking.ask({ MID, fields: { ...fields, name, fate } }).then((outcome) => {
    ends[name] = outcome.kind === 'done' ? outcome.value : outcome.kind;
  });
};
/** Sends a request that nobody waits for. Nobody ever asks for its service. */
const tell = (name: string, fate?: Fate) =>
  link.sendMessage(JSON.stringify({ MID: { app: 'chat', service: 'updateLastSeenMsg' }, name, fate }));
/**
 * The async form lets promise callbacks run between timers, so a reply can lead to the next
 * request within one call.
 */
const pass = (time: number) => vi.advanceTimersByTimeAsync(time);
const namesHeard = () => heard.flatMap(({ name }) => name ?? []);

beforeEach(async () => {
  lines = [];
  heard = [];
  ends = {};
  air = 'sound';
  roundTrip = ROUND_TRIP;
  // Both imports must follow the reset, so that `ask` and `link` share one new manager.
  vi.resetModules();
  link = (await import('./WebSocketManager')).WebSocketManager;
  asking = await import('./ask');
  vi.stubGlobal('WebSocket', Line);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('a lost reply', () => {
  it('shifts no later one, also an hour later', async () => {
    tell('lost', 'silence');
    await pass(3600 * SECOND);
    for (const name of ['A', 'B', 'C']) ask('chat', name);
    await pass(SECOND);
    expect(ends).toEqual({ A: 'A', B: 'B', C: 'C' });
    expect(namesHeard()).toEqual(['lost', 'A', 'B', 'C']);
  });

  // 30.5 seconds is just over the limit of 30. The 40 seconds below cover that limit, a new line
  // and the 2 seconds of B's reply.
  it.each<Fate>(['silence', 'garbled', 30.5 * SECOND])(
    '(%s) fails its request, and the one behind it goes out on a new line',
    async (fate) => {
      ask('chat', 'A', fate);
      await pass(SECOND);
      ask('chat', 'B', 2 * SECOND);
      await pass(40 * SECOND);
      expect(ends).toEqual({ A: 'noConnection', B: 'B' });
    },
  );

  // 'lost' goes out at 1 s and times out at 31 s. 'next' was asked 50 ms later, so a limit counted
  // from then would end at 31.05 s, but a new line opens only at 31.1 s. Its time must therefore
  // start anew.
  it('leaves the request that waited right behind it the time to get a new line', async () => {
    ask('chat', 'first');
    await pass(SECOND);
    ask('chat', 'lost', 'silence');
    await pass(ROUND_TRIP / 2);
    ask('chat', 'next');
    await pass(40 * SECOND);
    expect(ends).toEqual({ first: 'first', lost: 'noConnection', next: 'next' });
  });

  // The 20 rounds take 100 seconds, far beyond the limit of 30, so an unanswered `tell` that
  // counted as a lost reply would show up as a second line.
  it('costs neither time nor the line where nobody reads replies', async () => {
    for (let round = 0; round < 20; round += 1) {
      ask('chat', `text ${round}`);
      tell(`seen ${round}`, 'silence');
      await pass(5 * SECOND);
      expect(namesHeard()).toHaveLength(2 * (round + 1));
    }
    expect(lines).toHaveLength(1);
  });

  it('gives a dead line away, and the next payment is not sent into it', async () => {
    ask('keyed', 'first');
    await pass(SECOND);
    // Only lines that exist now go dead. One made later works, so 'pay' can succeed only on a new
    // line.
    for (const line of lines) line.isDead = true;
    ask('keyed', 'lost');
    await pass(31 * SECOND);
    ask('payment', 'pay');
    await pass(10 * SECOND);
    expect(ends).toEqual({ first: 'first', lost: 'noConnection', pay: 'pay' });
  });
});

describe('a burst', () => {
  it('of messages arrives whole and in order on a slow line, and holds nothing else up', async () => {
    const names = Array.from({ length: 50 }, (_, index) => `text ${index}`);
    for (const name of names) ask('chat', name, SECOND);
    for (const name of names) ask('keyed', `nickname of ${name}`);
    await pass(SECOND / 2);
    // The line opens after 100 ms and the nicknames are answered by 200 ms, while the first text
    // takes a second. So these 50 are all nicknames.
    expect(Object.keys(ends)).toHaveLength(50);
    // One text after another takes about 50 seconds. The last ones wait longer than the limit of
    // 30 and must not fail for that.
    await pass(60 * SECOND);
    expect(names.map((name) => ends[name])).toEqual(names);
    expect(namesHeard().filter((name) => names.includes(name))).toEqual(names);
  });

  it('goes on over a new line with what had not left, but not for the next user', async () => {
    for (const name of ['A', 'B', 'C', 'D']) ask('chat', name, SECOND);
    await pass(SECOND / 2);
    lines[0]?.close();
    // B goes out on the new line at about 0.6 s and is answered at 1.6 s. Then C leaves, and at 2
    // s its reply is still missing. D has not left, so it must never be heard.
    await pass(1.5 * SECOND);
    link.disconnectWebSocket();
    ask('chat', 'next user');
    await pass(60 * SECOND);
    expect(namesHeard()).toEqual(['A', 'B', 'C', 'next user']);
    expect(ends).toMatchObject({ A: 'noConnection', B: 'B', C: 'noConnection', D: 'noConnection' });
  });
});

it('whatever is lost or late, every ask ends, none with the reply of another, and nothing goes out twice', async () => {
  let seed = 1;
  const oneOf = <Choice>(...choices: [Choice, ...Choice[]]): Choice => {
    // The fixed seed gives the same sequence on each run, so a failure can be repeated. The first
    // draw is 48271, and 48271 % 3 = 1 picks the second choice.
    seed = (seed * 48_271) % 2_147_483_647;
    return choices[seed % choices.length] ?? choices[0];
  };
  const asked: string[] = [];
  for (let step = 0; step < 3000; step += 1) {
    const name = `request ${step}`;
    const isAwaited = oneOf(true, true, false);
    if (isAwaited) asked.push(name);
    // Repeated values serve as weights: about one request in seven gets a fate from the inner
    // list. There 12 seconds is within the limit and 35 is beyond it.
    const fate = oneOf<Fate>(10, 10, 100, 100, 300, 300, oneOf<Fate>('silence', 'garbled', 12_000, 35_000));
    if (isAwaited) ask(oneOf<Service>('chat', 'payment', 'keyed'), name, fate);
    else tell(name, fate);
    if (step % 97 === 0) lines.at(-1)?.close();
    await pass(oneOf(0, 0, 50, SECOND, 15 * SECOND));
  }
  await pass(600 * SECOND);
  // A request that never ended has `undefined` here, so it is caught as well as one with another's
  // reply.
  expect(asked.filter((name) => ends[name] !== name && ends[name] !== 'noConnection')).toEqual([]);
  // Without this the test would also pass if every request failed.
  expect(asked.filter((name) => ends[name] === name).length).toBeGreaterThan(asked.length / 2);
  expect(new Set(namesHeard()).size).toBe(namesHeard().length);
});

/** A user whose login on a new line takes two requests. */
const logIn = async () => {
  // Imported here, after the reset, to get the same instance that the reloaded modules use.
  const { AppStatusManager } = await import('@/session/AppStatusManager');
  AppStatusManager.setIsLogin(true);
  AppStatusManager.setId(1001);
  link.setLoginGate({
    isDuringLoginProcess: () => false,
    logInAgain: async () => {
      for (const service of ['requestSimpleLogin', 'simpleLogin']) {
        const outcome = await asking.ask({ MID: { app: 'account', service }, fields: {} });
        if (outcome.kind !== 'done') return outcome.kind;
      }
      return 'accepted';
    },
  });
};

const lastNews = () => link.getReduxStore().getState().network.type;

describe('a line that can not be had', () => {
  it.each<Air>(['refused', 'droppedBeforeLogin'])('(%s) is given up after three retries', async (met) => {
    air = met;
    await logIn();
    ask('chat', 'A');
    await pass(16 * SECOND);
    // Four lines are the first one and its three retries.
    expect([lines.length, lastNews(), ends]).toEqual([4, 'WEB_SOCKET_DISCONNECTED', { A: 'noConnection' }]);
    await pass(60 * SECOND);
    expect(lines).toHaveLength(4);
    air = 'sound';
    ask('chat', 'B');
    await pass(SECOND);
    expect(ends).toMatchObject({ B: 'B' });
    expect(namesHeard()).toEqual(['B']);
  });

  it('in a tunnel is tried again, and at once on another network', async () => {
    air = 'tunnel';
    ask('chat', 'A');
    await pass(SECOND);
    air = 'sound';
    // The first line was made in the tunnel and stays silent, so A's answer proves that a second
    // one was tried.
    await pass(25 * SECOND);
    expect(ends).toEqual({ A: 'A' });

    lines.at(-1)?.close();
    await pass(SECOND);
    air = 'tunnel';
    ask('chat', 'B');
    await pass(SECOND);
    air = 'sound';
    link.replaceLine();
    await pass(SECOND);
    expect(ends).toEqual({ A: 'A', B: 'B' });
  });
});

describe('after a line that has held', () => {
  beforeEach(async () => {
    // The app is in front, and always wants a line.
    link.onLineChange((change) => change === 'lost' && link.openLine());
    ask('keyed', 'first');
    await pass(2 * MINUTE);
  });

  // `drawn` is what `Math.random` returns, at both ends of its range. The gaps between the starts
  // are 0, 1, 2, 4, 8, 16, 16 for 0 and 1, 2, 4, 8, 16, 16, 16 for 1: they double up to 16 seconds
  // and stay there.
  it.each<[Air, drawn: number, seconds: number[]]>([
    ['refused', 0, [0, 0, 1, 3, 7, 15, 31, 47]],
    ['droppedBeforeLogin', 1, [0, 1, 3, 7, 15, 31, 47, 63]],
  ])(
    'the next comes at once, and more (%s) after longer and longer pauses, until one holds again',
    async (met, drawn, seconds) => {
      vi.spyOn(Math, 'random').mockReturnValue(drawn);
      // Connecting then takes no time, and the starts show the pauses alone.
      roundTrip = 0;
      const startsAfterLoss = async (time: number) => {
        const [known, lostAt] = [lines.length, Date.now()];
        air = met;
        lines.at(-1)?.close();
        await pass(time);
        return lines.slice(known).map(({ begunAt }) => Math.floor((begunAt - lostAt) / SECOND));
      };
      const starts = await startsAfterLoss(10 * MINUTE);
      expect(starts.slice(0, seconds.length)).toEqual(seconds);
      // With a start every 16 seconds in the end, ten minutes hold about 42.
      expect(starts.length).toBeLessThan(45);
      air = 'sound';
      await pass(40 * SECOND);
      // The line has held in between, so the pauses begin anew. Within 2 seconds that gives the
      // starts 0, 0, 1 or 0, 1.
      expect(await startsAfterLoss(2 * SECOND)).toEqual(seconds.slice(0, 3 - drawn));
    },
  );

  it('a request that the app repeats waits for the pause, and a new one does not', async () => {
    const { askRepeatable } = await import('./askRepeatable');
    await logIn();
    for (let cut = 0; cut < 4; cut += 1) {
      lines.at(-1)?.close();
      await pass(7 * SECOND);
    }
    const repeated = askRepeatable(SERVICES.payment);
    lines.at(-1)?.close();
    await pass(5 * SECOND);
    // The first line and one after each of the four cuts. The fifth cut has brought none yet,
    // though the repeated request is waiting.
    expect(lines).toHaveLength(5);
    ask('chat', 'new');
    await pass(SECOND);
    expect([lines.length, ends.new, await repeated]).toMatchObject([6, 'new', { kind: 'done' }]);
  });
});

it('leaves what waited its turn the time to get a new line on another network', async () => {
  ask('chat', 'A', 29 * SECOND);
  ask('chat', 'B');
  await pass(28 * SECOND);
  // B was asked at 0 s, and the new line opens only at 31 s. A limit counted from the asking would
  // end B at 30 s.
  roundTrip = 3 * SECOND;
  link.replaceLine();
  await pass(10 * SECOND);
  expect(ends).toEqual({ A: 'noConnection', B: 'B' });
});

it('takes a platform that needs 14 seconds for each answer as slow, not as dead', async () => {
  await logIn();
  roundTrip = 14 * SECOND;
  for (const name of ['A', 'B', 'C']) ask('payment', name);
  ask('keyed', 'beside');
  // Connecting takes 14 seconds and the login 28, so the first requests leave at 42 s. Even if the
  // payments go one by one, C is answered at 84 s.
  await pass(90 * SECOND);
  expect([ends, lines.length]).toEqual([{ A: 'A', B: 'B', C: 'C', beside: 'beside' }, 1]);
});

it('leaves time to look a payment up on a slow line, which needs a login first', async () => {
  const { askRepeatable } = await import('./askRepeatable');
  await logIn();
  ask('keyed', 'first');
  await pass(SECOND);
  for (const line of lines) line.isDead = true;
  roundTrip = 3 * SECOND;
  const looked = askRepeatable(SERVICES.payment);
  // The first try is lost at 31 s. Then come 3 seconds to connect, 6 for the login and 3 for the
  // reply, which makes 43 of the 51 that pass in all.
  await pass(50 * SECOND);
  expect(await looked).toMatchObject({ kind: 'done' });
});
