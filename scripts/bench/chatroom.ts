import type { Figure } from './figures';
import { NEWEST, roomWith, TEXTS } from './room';
import { compare, openSide, rest, timed } from './stopwatch';

/** The browser is slowed down by this factor, as phones are slower than computers. */
const SLOW_DOWN = 4;

/** After so many new messages the chatroom is opened again, or the short one would become long. */
const ARRIVALS_IN_A_VISIT = 5;

const studentWith = async (messages: number) => {
  const side = await openSide('student');
  const room = roomWith(side, messages);
  /**
   * Slows the browser only during the step. A slowed browser keeps a core busy even when idle, which would disturb the
   * other phone.
   */
  const slowly = async (step: Parameters<typeof timed>[1]) => {
    await side.devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
    const timing = await timed(side, step);
    await side.devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    return timing;
  };
  const beginToWrite = async () => {
    await room.open();
    await side.phone.getByRole('textbox', { name: '輸入訊息' }).click();
    await rest(side);
  };
  let arrived = 0;
  return {
    close: side.close,
    async opening() {
      const effect = { selector: TEXTS, text: NEWEST };
      const timing = await slowly({ cause: 'opening', act: room.open, effect, endsWhenDrawn: true });
      await room.close();
      return timing;
    },
    beginToWrite,
    typing: () => slowly({ cause: 'key', act: () => side.phone.keyboard.press('a') }),
    async arrival() {
      if (arrived % ARRIVALS_IN_A_VISIT === 0) await room.close().then(beginToWrite);
      const text = `新訊息 ${++arrived}`;
      return slowly({ cause: 'frame', act: () => room.tutor.says(text), effect: { selector: TEXTS, text } });
    },
  };
};

/** Compares a chatroom of 2,000 messages with one of 20. */
export const measureChatroom = async (): Promise<Figure[]> => {
  const [long, short] = await Promise.all([studentWith(2000), studentWith(20)]);
  const both = (name: string, step: 'opening' | 'typing' | 'arrival', limit: number, rounds: number) =>
    compare({ name: `Chatroom 2,000 / 20: ${name}`, limit, warmUps: 2, rounds }, long[step], short[step]);
  const opening = await both('opening', 'opening', 2, 9);
  await Promise.all([long.beginToWrite(), short.beginToWrite()]);
  const typing = await both('a character', 'typing', 1.2, 61);
  const arrival = await both('a message', 'arrival', 1.2, 43);
  await Promise.all([long.close(), short.close()]);
  return [...opening, ...typing, ...arrival];
};
