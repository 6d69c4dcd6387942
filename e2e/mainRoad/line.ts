import type { Arrival, World } from '@local-server/world';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { t } from '@/i18n/Translations';
import { failureText } from '@/net/failureText';

/**
 * When the line breaks: before a request has reached the server, or after the server has done what is asked and before
 * it replies.
 */
export type Cut = 'before' | 'after';

/** The messages that a phone may show when the line breaks. Any other text in `FAILURE_WORDS` fails the test. */
export const TOLD = {
  noLine: failureText({ kind: 'noConnection' }),
  notSent: t('Tab3_Tutor.Chatroom.notSent'),
  notRated: t('Modal.ratefail'),
  paymentUnknown: t('Kit.paymentUnknown'),
  changeUnknown: t('Kit.changeUnknown'),
};
const FAILURE_WORDS = [
  ...Object.values(TOLD),
  t('General.sysError'),
  t('Kit.lateUnknown'),
  '未能儲存',
  '未能完成',
];

export interface Line {
  /** Connects a new phone to this line. */
  connect(phone: Page): Promise<void>;
  /**
   * Follows a tap that fails if the line breaks like this: waits until the phone shows `words` and has stopped
   * waiting, then calls `goOn`.
   */
  ifCut(cuts: Cut | 'either', phone: Page, words: string, goOn: () => Promise<unknown>): Promise<void>;
  /** Checks at the end that each change was made once. */
  check(): Promise<void>;
}

export const soundLine: Line = { connect: async () => {}, ifCut: async () => {}, check: async () => {} };

/** Requests that only read. All others count as changes, and the line breaks at them. */
const READS = /\/get(?!AWSPushRequest)|^chat\/unreadMsg|^account\/(login|requestSimpleLogin|simpleLogin)$/;

/** Changes that may be made twice. Any other must be made exactly once. */
const HARMLESS_TWICE = [
  'sms/generateOTP',
  'sms/verifyOTP',
  'account/updateAccount',
  'student/updateStudent',
  'tutor/updateTutor',
  'case/updateApplyLastSeen',
  'case/updateMatchCase',
  'chat/updateLastSeenMsg',
  'chat/getAWSPushRequest',
  'POST /notification',
  'PUT /objects',
];
/**
 * Requests that may get lost: numbers for statistics, where a loss does less harm than a double, and the phone's push
 * address, which is sent again at each login.
 */
const MAY_BE_LOST = ['tutor/addTutorMultipleNumbers', 'POST /notification'];

export const spinners = (phone: Page) =>
  phone.getByRole('progressbar').and(phone.locator(':not([aria-valuenow])'));

/** The name of a change. Each try of the same change has the same name. */
const nameOf = ({ service, caller, fields }: Arrival): string => {
  const lasting = (name: string, value: unknown) => (['time', 'url', 'Image'].includes(name) ? '' : value);
  return `${service} ${caller?.ID} ${JSON.stringify(fields, lasting)}`;
};

/**
 * Reports all texts about failures that appear, even for a moment. Those with a button to load again are about reads,
 * and don't count.
 */
const watchFailures = ({ words, retry }: { words: string[]; retry: string }) => {
  const report = (node: Node) => {
    const labels = node instanceof Element ? [node, ...node.querySelectorAll('[role=img]')] : [];
    const text = [node.textContent, ...labels.map((piece) => piece.ariaLabel)].join();
    const found = words.find((word) => text.includes(word));
    if (found && !text.replaceAll(found, '').includes(retry)) console.info(`told ${found}`);
  };
  new MutationObserver((changes) => {
    const nodes = changes.flatMap(({ type, target, addedNodes }) =>
      type === 'childList' ? [...addedNodes] : target,
    );
    for (const node of new Set(nodes)) report(node);
  }).observe(document, { subtree: true, childList: true, characterData: true });
};

/** A line that breaks at the first try of each change. */
export const breakingLine = (world: World, cut: Cut): Line => {
  const changes = new Map<string, { service: string; timesActed: number }>();
  const unread = new Map<Page, string[]>();

  /** Notes the request. True if it is the first try. */
  const meets = (request: Arrival): boolean => {
    const name = nameOf(request);
    const isFirst = !changes.has(name);
    const timesActed = (changes.get(name)?.timesActed ?? 0) + Number(!isFirst || cut === 'after');
    changes.set(name, { service: request.service, timesActed });
    return isFirst;
  };
  world.standingOrder = (request) => {
    if (READS.test(request.service) || !meets(request)) return undefined;
    return cut === 'before' ? 'cut' : 'actThenCut';
  };

  const stopsWaiting = (phone: Page) => expect.poll(() => spinners(phone).count()).toBe(0);

  return {
    async connect(phone) {
      const told: string[] = [];
      unread.set(phone, told);
      phone.on('console', (message) => {
        if (message.text().startsWith('told ')) told.push(message.text().slice('told '.length));
      });
      await phone.evaluate(watchFailures, { words: FAILURE_WORDS, retry: t('Kit.retry') });
      // No line holds here, so the pauses before new ones would grow, and only take time.
      await phone.evaluate(() => void setInterval(() => globalThis.tevrin?.send.openLine(), 500));
      await phone.route(`${world.host}/**`, async (route) => {
        const request = route.request();
        if (request.method() === 'GET') return route.continue();
        const service = `${request.method()} /${new URL(request.url()).pathname.split('/')[1]}`;
        const type = request.headers()['content-type'];
        const body = type === 'application/json' ? request.postData() : undefined;
        if (!meets({ service, fields: { type, body } })) return route.continue();
        if (cut === 'after') await route.fetch();
        return route.abort('connectionreset');
      });
    },

    async ifCut(cuts, phone, words, goOn) {
      if (cuts !== cut && cuts !== 'either') return;
      const told = unread.get(phone) ?? [];
      await expect.poll(() => told).toEqual([words]);
      told.length = 0;
      await stopsWaiting(phone);
      await goOn();
    },

    async check() {
      expect([...unread.values()].flat(), 'failures that were told of what succeeded').toEqual([]);
      for (const phone of unread.keys()) await stopsWaiting(phone);
      const wrong = [...changes].filter(({ 1: { service, timesActed } }) =>
        timesActed === 0
          ? !MAY_BE_LOST.includes(service)
          : timesActed > 1 && !HARMLESS_TWICE.includes(service),
      );
      expect(wrong, 'changes that were lost or doubled').toEqual([]);
    },
  };
};
