import type { Arrival, World } from '@local-server/world';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { t } from '@/i18n/Translations';
import { failureText } from '@/net/failureText';

/** When a line breaks: before a request has reached the server, or once the server has acted and before it replies. */
export type Cut = 'before' | 'after';

/** What a phone may say of a cut. Anything else of the kind is in `FAILURE_WORDS` too, and fails the walk. */
export const TOLD = {
  noLine: failureText({ kind: 'noConnection' }),
  notSent: t('Tab3_Tutor.Chatroom.notSent'),
  notRated: t('Modal.ratefail'),
  paymentUnknown: t('Kit.paymentUnknown'),
};
const FAILURE_WORDS = [
  ...Object.values(TOLD),
  t('Kit.changeUnknown'),
  t('General.sysError'),
  '未能儲存',
  '未能完成',
];

export interface Line {
  /** Puts a new phone on the line. */
  connect(phone: Page): Promise<void>;
  /** After a tap that these cuts keep from succeeding: the phone says so and stops waiting, and its user goes on. */
  ifCut(cuts: Cut | 'either', phone: Page, words: string, goOn: () => Promise<unknown>): Promise<void>;
  /** At the end of the road. */
  check(): Promise<void>;
}

export const soundLine: Line = { connect: async () => {}, ifCut: async () => {}, check: async () => {} };

/** Whatever else the road sends counts as a change, and is cut. */
const READS = /\/get(?!AWSPushRequest)|^chat\/unreadMsg|^account\/(login|requestSimpleLogin|simpleLogin)$/;

/** Any other change has to take effect exactly once. */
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
/** Counts for the statistics, better lost than doubled; and a phone's address, which each login gives anew. */
const MAY_BE_LOST = ['tutor/addTutorMultipleNumbers', 'POST /notification'];

export const spinners = (phone: Page) =>
  phone.getByRole('progressbar').and(phone.locator(':not([aria-valuenow])'));

/** The same for each try of one change. */
const nameOf = ({ service, caller, fields }: Arrival): string => {
  const lasting = (name: string, value: unknown) => (['time', 'url', 'Image'].includes(name) ? '' : value);
  return `${service} ${caller?.ID} ${JSON.stringify(fields, lasting)}`;
};

/** Reports each text of a failure that appears, however briefly. One that offers to load again is about a read. */
const watchFailures = ({ words, retry }: { words: string[]; retry: string }) => {
  const report = (node: Node) => {
    const labels = node instanceof Element ? [node, ...node.querySelectorAll('[role=img]')] : [];
    const text = [node.textContent, ...labels.map((piece) => piece.ariaLabel)].join();
    const found = words.find((word) => text.includes(word));
    if (found && !text.includes(retry)) console.info(`told ${found}`);
  };
  new MutationObserver((changes) => {
    const nodes = changes.flatMap(({ type, target, addedNodes }) =>
      type === 'childList' ? [...addedNodes] : target,
    );
    for (const node of new Set(nodes)) report(node);
  }).observe(document, { subtree: true, childList: true, characterData: true });
};

/** A line that breaks at the first try of every change, whatever the road comes to send. */
export const breakingLine = (world: World, cut: Cut): Line => {
  const changes = new Map<string, { service: string; timesActed: number }>();
  const unread = new Map<Page, string[]>();

  /** True for a first try. */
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
