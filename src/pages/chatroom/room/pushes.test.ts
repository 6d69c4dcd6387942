/*
 * Runs pushes, replies and readings against a small imitation of the platform, in different
 * orders. A test changes `platform.record` to what the server would know, sends a push or starts a
 * reading, and then looks at the room's record, draft and boxes. The order matters: a push is
 * applied as a step only if the record read after it shows that step.
 */
import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import {
  CaseStatus,
  type CaseStatusPush,
  type MatchCaseRecord,
  type SystemMessageRecord,
} from '@/net/records';
import { done } from '@/net/results';
import { now } from '@/platform/clock';
import { HOUR } from '@/tools/durations';
import { STUDENT, sampleRecord, TUTOR } from '../model/samples';
import { checkRealTimeSystemMessage, takeMatch } from './pushes';
import type { Room } from './Room';
import { readRoom, refreshRecord } from './reading';
import { createRoomStore } from './roomStore';

// These modules are replaced by empty ones, so a test must keep to paths that use nothing from
// them.
vi.mock('react-native', () => ({}));
vi.mock('@/marketplace/account/banDialog', () => ({}));
vi.mock('./exits', () => ({}));
vi.mock('@/components/layers/openLayers', () => ({}));

/** An open room, and the record that the platform has of it. Replies to `getMatchCase` wait while `held` is set. */
const openRoom = (isTutor: boolean, fields: Partial<MatchCaseRecord>) => {
  const platform = {
    record: sampleRecord(fields),
    boxes: [] as Partial<SystemMessageRecord>[],
    held: undefined as Promise<void> | undefined,
    reads: 0,
  };
  const ask = async ({ MID }: ServerRequest) => {
    if (MID.service === 'getChatMessage') return done([{ MessageDetail: [], SystemMessage: platform.boxes }]);
    if (MID.service !== 'getMatchCase') return done([{ ID: isTutor ? STUDENT : TUTOR, Phone: 91234567 }]);
    platform.reads += 1;
    // The record is taken before the wait, so a held reply carries the state at the time of
    // asking, even if `platform.record` is replaced meanwhile.
    const { record } = platform;
    await platform.held;
    return done([record]);
  };
  const store = createRoomStore(isTutor, platform.record);
  // Without this, a push would merely start a reading, and the first reading would call
  // `inputs()`, which this room lacks.
  store.set({ isLoaded: true });
  const ids = { CID: 1, SID: STUDENT, TID: TUTOR };
  const room = { ...store, ...{ isTutor, ids, ask, userID: isTutor ? TUTOR : STUDENT } };
  return { room: room as unknown as Room, platform };
};

const push = (room: Room, news: Partial<CaseStatusPush>) =>
  checkRealTimeSystemMessage(room, { CID: 1, Status: 0, ...news });

const kinds = ({ get }: Room) => get().messages.map((item) => item.system && item.type);

const offer = { Price: 300, FirstLessonTime: 1 };

it('a push about another tutor of the case changes nothing, nor what the user has chosen', async () => {
  const draftTerms = { Price: 200 };
  const agreed = [CaseStatus.awaitingPayment, CaseStatus.matched, CaseStatus.cancelledByTutor];
  for (const news of [
    { Status: CaseStatus.tutorProposed, ...offer },
    ...agreed.map((Status) => ({ Status })),
  ]) {
    // The platform's record stays at `talking`, so it confirms none of these pushes, and the room
    // is read again instead.
    const { room } = openRoom(true, { Status: CaseStatus.talking });
    room.set({ draftTerms });
    await push(room, news);
    expect(room.get()).toMatchObject({
      caseDetail: { Status: CaseStatus.talking },
      draftTerms,
      messages: [],
    });
  }
});

it('a refusal that is faster than the reply to the proposal overtakes it', async () => {
  const { room } = openRoom(false, { Status: CaseStatus.talking });
  const { steps } = room.reading;
  // The room is at `talking` already, so the push applies nothing. The counter must rise all the
  // same, which is why it is raised before that check.
  await push(room, { Status: CaseStatus.talking });
  expect(room.reading.steps).toBeGreaterThan(steps);
});

it('a new proposal clears what the user has chosen, and counts once; a withdrawal clears nothing', async () => {
  const { room, platform } = openRoom(false, { Status: CaseStatus.talking });
  platform.record = { ...platform.record, ...offer, Status: CaseStatus.tutorProposed };
  room.set({ draftTerms: { Price: 200 } });
  await push(room, { Status: CaseStatus.tutorProposed, ...offer });
  expect(room.get()).toMatchObject({ caseDetail: platform.record, draftTerms: undefined });
  room.set({ draftTerms: { Price: 250 } });
  // The room's record shows this offer by now, so the push ends early and leaves the new draft of
  // 250 alone.
  await push(room, { Status: CaseStatus.tutorProposed, ...offer });
  expect(room.get().draftTerms).toEqual({ Price: 250 });
  expect(kinds(room)).toEqual(['TutorFirstConfirm']);
  platform.record = { ...platform.record, Status: CaseStatus.talking };
  await push(room, { Status: CaseStatus.talking });
  expect(room.get()).toMatchObject({
    caseDetail: { Status: CaseStatus.talking },
    draftTerms: { Price: 250 },
  });
});

it('a step that the record tells of before its push shows its box, and only once', async () => {
  const { room, platform } = openRoom(false, { Status: CaseStatus.talking });
  platform.record = { ...platform.record, ...offer, Status: CaseStatus.tutorProposed };
  platform.boxes = [{ Type: 'TutorFirstConfirm', Status: 0, ...offer }];
  // The changed status makes `refreshRecord` read the whole room, so the box comes from the
  // history rather than from the push.
  await refreshRecord(room);
  expect(kinds(room)).toEqual(['TutorFirstConfirm']);
  await push(room, { Status: CaseStatus.tutorProposed, ...offer });
  expect(kinds(room)).toEqual(['TutorFirstConfirm']);
});

it.each(['the reply', 'the push'])(
  'a payment that %s tells of first is followed by its notes once, and no reading takes it back',
  async (first) => {
    // The lesson began an hour ago, so the phone number may show at once; with a later time there
    // would be no `TutorPhone` box to count.
    const FirstLessonTime = now() - HOUR;
    const { room, platform } = openRoom(false, { Status: CaseStatus.awaitingPayment, FirstLessonTime });
    const paidFrom = now();
    let release = () => {};
    platform.held = new Promise((resolve) => {
      release = resolve;
    });
    // This reading asks before the payment is recorded, so its reply will still say
    // `awaitingPayment`.
    const reading = readRoom(room);
    platform.record = { ...platform.record, Status: CaseStatus.matched, StudentPaymentTime: paidFrom };
    const pushed = first === 'the push' && push(room, { Status: CaseStatus.matched });
    if (pushed) {
      release();
      await pushed;
    }
    await takeMatch(room, { kind: 'paidAtOnce' });
    expect(room.get().caseDetail).toMatchObject({ Status: CaseStatus.matched });
    // If the reply comes first, the reading is still held, so this time can't come from a record
    // that was read: the step has to set it.
    expect(room.get().caseDetail?.StudentPaymentTime).toBeGreaterThanOrEqual(paidFrom);
    const { reads } = platform;
    await push(room, { Status: CaseStatus.matched });
    // A push for a step already taken must end before it asks for the record again.
    expect(platform.reads).toBe(reads);
    expect(kinds(room).filter((kind) => kind === 'TutorPhone')).toHaveLength(1);

    const seen = vi.fn();
    // Collects the status at each change of the store while the old reading ends. A brief return
    // to `awaitingPayment` would show up here, though the final state might hide it.
    room.subscribe(() => seen(room.get().caseDetail?.Status));
    release();
    await reading;
    expect(new Set(seen.mock.calls.flat())).toEqual(new Set([CaseStatus.matched]));
  },
);
