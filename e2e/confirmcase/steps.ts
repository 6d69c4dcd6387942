/*
 * Shared steps for tests that act as the student or the tutor of a seeded room. `enter` logs a
 * phone in as one party through `phoneOf` and then brings it into the room with `openRoom`. The
 * other steps find or tap controls on that phone by their accessible names, and `sent` looks at
 * what reached the local server.
 */
import type { RoomScene } from '@local-server/scene';
import type { Locator, Page } from 'playwright-core';
import { t } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';
import type { startJourneys } from '../support/journey';
import { button, type PhoneOptions } from '../support/phone';

type Journey = ReturnType<typeof startJourneys>;

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

/** The phone of a user who is logged in and stands on the first tab. */
export const phoneOf = async (
  journey: Journey,
  role: 'STUDENT' | 'TUTOR',
  ID: number,
  options: PhoneOptions = {},
) => {
  // `storage` must come after `...options`, or the caller's storage would replace the remembered
  // login instead of being merged over it.
  const phone = await journey.open({
    ...options,
    storage: { ...journey.rememberedLogin(role, ID), ...options.storage },
  });
  // While `tevrin` doesn't exist yet, the optional chain gives undefined, which counts as still
  // loading.
  await phone.waitForFunction(() => ![undefined, 'LoadingPage'].includes(globalThis.tevrin?.currentRoute()));
  return phone;
};

export const openRoom = (phone: Page, role: 'STUDENT' | 'TUTOR', { CID, SID, TID }: RoomScene['ids']) =>
  phone.evaluate(
    ([route, params]) => tevrin.open(route, params),
    role === 'TUTOR'
      ? (['HistoryChatroom', { caseId: CID, tutorId: TID, studentId: SID, isSkipTnC: true }] as const)
      : (['Chatroom', { caseId: CID, TID }] as const),
  );

/** The phone of one of a room's two parties, inside that room. */
export const enter = async (
  journey: Journey,
  role: 'STUDENT' | 'TUTOR',
  { ids }: RoomScene,
  options?: PhoneOptions,
) => {
  const phone = await phoneOf(journey, role, role === 'TUTOR' ? ids.TID : ids.SID, options);
  await openRoom(phone, role, ids);
  return phone;
};

/** The sheet or dialog on top, by its title. */
export const layer = (phone: Page, name: string): Locator => phone.getByRole('dialog', { name, exact: true });

/**
 * Only the start of the name is fixed, so a row is found whatever value follows its label.
 */
export const row = (phone: Page, label: string): Locator =>
  phone.getByRole('button', { name: new RegExp(`^${label}`) });

export const choose = async (phone: Page, name: string): Promise<void> => {
  await phone.getByRole('radio', { name, exact: true }).click();
  await button(phone, '確認').click();
};

export const tapDay = (phone: Page, time: number): Promise<void> =>
  phone
    .getByRole('checkbox', { name: inHongKong(time).format(t('ModalCalendarInput.dayPattern')), exact: true })
    .click();

/**
 * Repeats are kept, in the order of arrival, so the length tells how often a service was called.
 */
export const sent = (journey: Journey, service: string) =>
  journey.server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields);
