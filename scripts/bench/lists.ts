import { settle } from '../../e2e/everyPage/visit';
import type { Figure } from './figures';
import { compare, openSide, rest, timed } from './stopwatch';

interface List {
  name: string;
  visitor: 'tutor' | 'student';
  /** Further rows for the server, so that the list is long enough. */
  many: { cases: number } | { tutors: number };
  storage?: Record<string, unknown>;
  /** A script that opens the list, run on the page. */
  open: string;
  service: 'case/getTutorCaseList' | 'tutor/getTutorList';
  row: { selector: string; text: string };
}

const SHORT = 20;
const LONG = 1000;
/** The short list is first loaded to this length, so that its code has run as often as that of the long one. */
const WARM = 150;

const readerOf = async ({ visitor, many, storage, open, service, row }: List, rowsAtFirst: number) => {
  const side = await openSide(visitor, { storage });
  const { phone, server } = side;
  server.scene.staff.many(many);
  const rows = phone.locator(row.selector).filter({ hasText: row.text });

  const scrollToEnd = () =>
    phone.evaluate(async ({ selector, text }) => {
      const last = [...document.querySelectorAll(selector)].findLast((one) => one.textContent.includes(text));
      for (let holder = last?.parentElement; holder; holder = holder.parentElement)
        if (/auto|scroll/.test(getComputedStyle(holder).overflowY)) holder.scrollTop = holder.scrollHeight;
      await new Promise((resolve) => setTimeout(resolve, 30));
    }, row);

  /** Scrolls until the list asks for its next page. The reply is held back. */
  const askForMore = async () => {
    const reply = server.scene.next(service).hold();
    const deadline = Date.now() + 60_000;
    while (!(await Promise.race([reply.arrived.then(() => true), scrollToEnd()])))
      if (Date.now() > deadline) throw new Error(`The list asks no more for ${service}`);
    return reply;
  };

  /**
   * The number of rows in the list. It only asks for more after a full page, so all that it has asked for are there.
   */
  const rowsHeld = () =>
    server.world.received
      .filter(({ MID }) => `${MID.app}/${MID.service}` === service)
      .reduce((sum, { fields }) => sum + Number(fields.recordSize), 0);

  const startAfresh = async () => {
    await phone.evaluate(`tevrin.startOver('StartPage')`);
    await rows.first().waitFor({ state: 'detached' });
    server.world.received = [];
    await phone.evaluate(open);
    await rows.first().waitFor({ state: 'attached' });
    await settle(phone);
    if (rowsHeld() !== SHORT) throw new Error(`The list begins with ${rowsHeld()} rows`);
  };

  await startAfresh();
  while (rowsHeld() < rowsAtFirst) (await askForMore()).release();
  await rest(side);
  return {
    close: side.close,
    startAfresh,
    async addPage() {
      const reply = await askForMore();
      await rest(side, { isReplyHeld: true });
      await scrollToEnd();
      await rest(side, { isReplyHeld: true });
      return timed(side, { cause: 'frame', act: reply.release, effect: row });
    },
  };
};

/**
 * Measures from the arrival of a page until it is drawn, at the end of the list: always with 20 rows, and from 1,000
 * rows on.
 */
const measureList = async (list: List): Promise<Figure[]> => {
  const [long, short] = await Promise.all([readerOf(list, LONG), readerOf(list, WARM)]);
  const figures = await compare(
    { name: `${list.name} 1,000 / 20: a page`, limit: 1.5, warmUps: 0, rounds: 12 },
    long.addPage,
    () => short.startAfresh().then(short.addPage),
  );
  await Promise.all([long.close(), short.close()]);
  return figures;
};

export const measureCaseList = () =>
  measureList({
    name: 'Case list',
    visitor: 'tutor',
    many: { cases: 1200 },
    open: `tevrin.startOver('AfterLoginTutorMain')`,
    service: 'case/getTutorCaseList',
    row: { selector: '[data-testid^="case-"]', text: '' },
  });

export const measureTutorSearch = () =>
  measureList({
    name: 'Tutor search',
    visitor: 'student',
    // Not all of them teach the level.
    many: { tutors: 3000 },
    storage: { StudentFilter: { key: [1001], 1001: { subject: [], level: ['F4'] } } },
    open: `tevrin.open('SearchCase')`,
    service: 'tutor/getTutorList',
    row: { selector: '[role="button"]', text: '起/小時' },
  });
