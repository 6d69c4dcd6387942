import { describe, expect, it } from 'vitest';
import { systemItem } from './items';
import { type MatchEvent, matchTransition } from './matchTransitions';
import { type Match, pendingBox } from './roomState';
import { ownText, sampleMatch } from './samples';

const through = (match: Match, isTutor: boolean, ...events: MatchEvent[]) =>
  events.reduce((held, event) => matchTransition(held, event, isTutor), match);

/** Type or text of each message with its status, oldest first. */
const boxes = ({ messages }: Match) =>
  messages.map((item) => `${item.system ? item.type : item.text} ${item.status}`).reverse();

const proposal = (Price: number, byTutor = true): MatchEvent => ({
  kind: 'proposed',
  byTutor,
  terms: { Price },
});

describe('a match', () => {
  it('has one live proposal, whose terms hold once it is accepted', () => {
    const proposed = through(sampleMatch(), false, proposal(200), proposal(300), proposal(300));
    expect(boxes(proposed)).toEqual(['TutorFirstConfirm -3', 'TutorFirstConfirm 0']);
    const agreed = through(
      proposed,
      false,
      { kind: 'changed', fields: { Price: 999 } },
      { kind: 'agreed', PaymentDeadline: 7 },
    );
    expect(agreed.caseDetail).toMatchObject({
      Status: 3,
      Price: 300,
      PaymentDeadline: 7,
      ConfirmDiscount: -1,
    });
    expect(pendingBox(agreed)).toBeUndefined();
  });

  it.each([
    [true, true, -1],
    [true, false, -2],
    [false, true, -2],
    [false, false, -1],
  ])(
    'tells a withdrawal from a refusal: tutor proposed %s, tutor took back %s',
    (proposer, byTutor, status) => {
      const match = through(sampleMatch(), false, proposal(200, proposer), { kind: 'takenBack', byTutor });
      expect([match.caseDetail.Status, match.messages[0]?.status]).toEqual([0, status]);
    },
  );

  it.each([
    [0, 0],
    [3, 3],
    [undefined, -1],
  ])('keeps the discount %o of the agreement as %i', (ConfirmDiscount, kept) => {
    const agreed = through(sampleMatch(), true, proposal(200, false), { kind: 'agreed', ConfirmDiscount });
    expect(agreed.caseDetail.ConfirmDiscount).toBe(kept);
  });

  it('settles at the match only what waited for it', () => {
    const held = [
      systemItem('SecondConfirmLessonStudent', { paymentCount: 1 }),
      systemItem('ScholarshipDistribute'),
      systemItem('LessonConfirmation'),
      ownText('local-0', 'unsent', 0),
    ];
    const waiting = through(sampleMatch({ Status: 3 }, held), false, { kind: 'receiptSent' });
    expect(waiting.messages[0]).toMatchObject({ status: 2, paymentCount: 2 });
    expect(boxes(through(waiting, false, { kind: 'matched' })).slice(0, 4)).toEqual([
      'unsent 0',
      'LessonConfirmation 0',
      'ScholarshipDistribute 0',
      'SecondConfirmLessonStudent 1',
    ]);
  });

  it('congratulates once when a payment is told by its page and by a push, in either order', () => {
    const told: MatchEvent[] = [{ kind: 'paidAtOnce', scholarship: 36 }, { kind: 'matched' }];
    for (const events of [told, [...told].reverse()]) {
      const paid = through(sampleMatch({ Status: 3, CaseType: 1 }), false, ...events);
      expect(boxes(paid)).toEqual(['ScholarshipInfo 0', 'PaymentSuccessStudent 0']);
      expect(paid.messages[1]?.text).toContain('36');
    }
  });

  it.each([
    [1, 0, 0, 'SecondConfirmLessonTutorBank 0', 'PaymentSuccessTutorBank 0'],
    [1, 0, 1, 'SecondConfirmLessonTutorBank 1', 'PaymentSuccessTutor 0'],
    [1, 1, 1, 'SecondConfirmLessonTutor 0', 'PaymentSuccessTutor 0'],
    [5, 0, 0, 'SecondConfirmLessonTutor 0', 'PaymentSuccessTutorBank 0'],
  ] as const)(
    'asks the tutor of type %i with payout state %i, and %i at the match, for a bank account until there is one',
    (CaseType, before, after, waiting, paid) => {
      const match = through(
        sampleMatch({ CaseType }),
        true,
        { kind: 'agreed', MessageStatus: before },
        { kind: 'matched', MessageStatus: after },
      );
      expect(boxes(match)).toEqual([waiting, 'TutorSystemMessage 0', paid]);
    },
  );

  it('signs a lesson whose term a renewal has put away', () => {
    const lessons = { FirstLessonTime: 5, LessonDateTime: [{ Time: 5 }] };
    const course = sampleMatch({ CaseType: 1, Status: 99, ...lessons });
    expect(
      through(course, true, { kind: 'renewed', NumOfClass: 4 }, { kind: 'signed', lessonTime: 5 }).caseDetail,
    ).toMatchObject({
      Status: 0,
      FirstLessonTime: undefined,
      LessonDateTime: [],
      LessonDateTimeRecord: [{ LessonDateTime: [{ Time: 5, isTutorConfirm: true }] }],
    });
  });
});
