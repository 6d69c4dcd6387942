/*
 * Compares the sums that the letters and the payment page promise with those that the server
 * books, for one kind of case after another. Both letters are read from the same case, by letting
 * each side propose in turn while the other opens the letter. The case is then paid, aged and
 * signed, so that all its bookings exist when they are compared.
 */
import { expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import type { CaseDraft } from '@/net/records';
import { enter, phoneIn } from '../chatroom/rooms';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { dialog, row, tap } from '../support/steps';

const journey = startJourneys();

/**
 * The pattern needs the g flag, without which matchAll throws, and one group for the digits. The
 * text "總計: $600" read with TUTORS_SUMS gives [600].
 */
const numbersIn = (text: string, pattern: RegExp): number[] =>
  [...text.matchAll(pattern)].map(([, dollars]) => Number(dollars));

/** Finds the platform's fee in a letter or, for a course, what the tutor earns with each lesson. */
const TUTORS_SUMS = /(?:總計: \$|堂\n|^\$)(\d+)\s*$/gm;

const PIANO = { Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3', SalaryBase: 0.75, Price: 240 };

it.each<[string, Partial<CaseDraft>]>([
  ['an ordinary case', { CaseType: CaseType.ordinary }],
  ['a course', { CaseType: CaseType.shortTermCourse }],
  ['an older fixed charge', { CaseType: CaseType.olderFixedCharge }],
  ['a quick match', { CaseType: CaseType.quickMatch }],
  ['a fixed charge', { CaseType: CaseType.fixedCharge }],
  ['a case that staff match', { CaseType: CaseType.manual }],
  ['lessons priced by 45 minutes', { ...PIANO, HourPerLesson: 2 }],
  ['a group of three', { TutorialMode2: 1, TutorialMode3: 3, Price: 150 }],
])('letters and payment page name the sums that are booked: %s', async (_, draft) => {
  const { scene } = journey;
  scene.staff.grant({ ID: 2005, money: 1000 });
  const room = scene.roomAt('talking', { SID: 1002, TID: 2005, ...draft });
  const booked = (side: 'student' | 'tutor', Action: string) =>
    room[side]
      .wallet()
      .rows.filter((entry) => entry.CID === room.ids.CID && entry.Action === Action)
      .map(({ Amount }) => Amount);

  room.student.proposes();
  const tutor = await enter(journey, 'TUTOR', room);
  await tutor.getByRole('button', { name: '接受' }).click();
  const letterOfTutor = await dialog(tutor, '接受補習安排').innerText();
  const sumsOfTutor = numbersIn(letterOfTutor, TUTORS_SUMS);

  // The tutor has only read the letter, not confirmed it. This proposal turns the roles round, so
  // the student now gets a letter to accept.
  room.tutor.proposes();
  const student = await enter(journey, 'STUDENT', room);
  await student.getByRole('button', { name: '接受' }).click();
  const letter = dialog(student, '接受補習安排');
  const [tuition = 0] = numbersIn(await letter.innerText(), /學費\$(\d+)/g);
  const prepaid = numbersIn(letterOfTutor, /首2堂學費: \$([\d.]+)/g);
  // If the tutor's letter speaks of the first two lessons, it must name the same tuition as the
  // student's letter; otherwise it must name none.
  expect(prepaid).toEqual(letterOfTutor.includes('首2堂') ? [tuition] : []);
  await button(letter, '確定').click();
  // An ordinary case has no payment page and is matched by the acceptance alone.
  if (draft.CaseType !== CaseType.ordinary) {
    await row(student, /^繳交/).last().click();
    const amount = student.getByText(`$${tuition}`, { exact: true });
    await student.getByText(/^應付金額/).waitFor();
    await amount.waitFor();
    room.student.pays({ Amount: tuition });
    expect(booked('student', 'CM')).toEqual([tuition]);
  }
  await expect.poll(() => room.record().Status).toBe(99);

  scene.staff.age({ CID: room.ids.CID, hours: 30 * 24 });
  room.tutor.signs();
  const salaries = journey.server.world.salaries.filter(({ CID }) => CID === room.ids.CID);
  const isCourse = draft.CaseType === CaseType.shortTermCourse;
  // What a course earns is booked as a salary, while for other kinds the platform's fee is a row
  // in the tutor's wallet.
  const taken = isCourse ? salaries.map(({ Amount }) => Amount) : booked('tutor', 'CM');
  // One booking must cover all sums in the letter: four lessons at 300, for example, make a single
  // 1200.
  expect(taken).toEqual([sumsOfTutor.reduce((sum, dollars) => sum + dollars, 0)]);
  const isPaidThrough = !isCourse && draft.CaseType !== CaseType.ordinary;
  expect(booked('tutor', 'CE')).toEqual(isPaidThrough ? [tuition] : []);
  // The student paid in exactly what was asked, so nothing may be left over.
  expect(room.student.wallet().balance).toBe(0);
});

it('the details of a case name no fee to a premium tutor, who gets a salary', async () => {
  const room = journey.scene.roomAt('matched');
  // Goes through phoneIn each time, so the second call shows the case as staff have changed it.
  const openDetails = async () => {
    const tutor = await phoneIn(journey, 'TUTOR', room);
    await tap(tutor, '其他功能', '個案詳情');
    return dialog(tutor, '個案詳情');
  };
  await (await openDetails()).getByText('配對成功後的平台費用：$600').waitFor();
  journey.scene.staff.case({ CID: room.ids.CID, fields: { CaseType: CaseType.premiumTutor } });
  const details = await openDetails();
  // Waits for another detail first, as an empty dialog would also name no fee.
  await details.getByText('首堂時間').waitFor();
  expect(await details.getByText(/平台費用/).count()).toBe(0);
});
