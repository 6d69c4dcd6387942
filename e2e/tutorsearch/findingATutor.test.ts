/*
 * Follows a student from the tutor search to contacting a tutor, and checks the requests that
 * leave the phone as well as the list on the screen. `searches` grows throughout a test, so the
 * tests note its length before a step and look only at what was added, or take the last entry.
 * Held replies put a test in the moment before the child's data or an earlier result has come. The
 * filter lives in the phone's `localStorage` under `StudentFilter`, with one entry for each user
 * ID, and can be planted there before the page opens.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { dialog, drag, openRoute, paramsOf, select, tap } from '../support/steps';
import { openOn } from './steps';

const journey = startJourneys();
const { sent, cutLine } = journey;

/**
 * Finds the results by the price text in their names, so no tutor's name has to be known.
 */
const rows = (phone: Page) => phone.getByRole('button', { name: /起\/小時/ });
/**
 * The home page asks the same service for its top tutors; a `sorter` marks the requests that come
 * from the search.
 */
const searches = () => sent('getTutorList').filter(({ sorter }) => sorter);

/** Drags the slider in front to a fifth of its length, and returns its value. */
const slideAFifth = async (phone: Page) => {
  const slider = phone.getByRole('slider');
  // From 10 to 10 plus a fifth of the width: on a slider 300 wide, from 10 to 70. The value is
  // read back afterwards, so callers needn't know the range or the step.
  await drag(slider, (width) => [10, 10 + width / 5]);
  return Number(await slider.getAttribute('aria-valuenow'));
};

/** Opens the search on a phone that has stored this user's last filter (mathematics, Primary 4), and one of user 7. */
const resumeSearch = (ID: number) =>
  openOn(journey, 'STUDENT', ID, 'SearchCase', undefined, {
    StudentFilter: { key: [7, ID], 7: { price: 90 }, [ID]: { subject: ['math'], level: ['P4'] } },
  });

it('a student searches, and contacts a tutor for a group: through a new case, or a recent one', async () => {
  // Makes the student's cases too old to count as recent, so the first contact has to lead to a
  // new case. The case posted further down is fresh, and the same button then leads to the recent
  // ones.
  for (const { ID } of journey.server.world.cases.filter(({ SID }) => SID === 1002))
    journey.scene.staff.age({ CID: ID, hours: 80 });
  const phone = await resumeSearch(1002);
  await button(phone, '科目').click();
  await button(phone, '學生級別 小四').click();
  await select(phone, '中四');
  await button(phone, '確認').click();
  await expect
    .poll(() => searches().at(-1))
    .toMatchObject({ studentLevel: ['F4'], Expected_Teach_Subject: ['math'] });
  await rows(phone).nth(1).click();
  await phone.getByRole('tab', { name: '補習' }).waitFor();
  await button(phone, '聯絡導師').click();
  await phone.getByRole('dialog').getByText('小組').click();
  await slideAFifth(phone);
  await button(phone, '確認').click();
  await button(phone, '小組人數 3人小組').waitFor();
  // The page behind the dialog has a button of the same name, so the search for it is limited to
  // the dialog.
  await button(phone.getByRole('dialog'), '聯絡導師').click();
  await journey.waitForRoute(phone, 'CreateCaseV2');
  // The choices travel on to the new case: level F4 and a group of 3. Which tutor stands second in
  // the list is left open, hence any number.
  expect(await paramsOf(phone)).toMatchObject({
    subject: ['math'],
    studentLevel: 'F4',
    tutorialMode2: 1,
    tutorialMode3: 3,
    TID: expect.any(Number),
  });

  journey.scene.post({}, 1002);
  await phone.evaluate(() => tevrin.back());
  await button(phone, '聯絡導師').click();
  await button(phone.getByRole('dialog'), '聯絡導師').click();
  await journey.waitForRoute(phone, 'CurrentRequestInvitation');
});

it('a student hides one applicant and picks another, once, though the replies are lost, unless the day is used up', async () => {
  const applicant = (ID: number) => ({ ID, CID: 3003, caseSelection: true, caseType: 5 });
  const phone = await openOn(journey, 'STUDENT', 1001, 'TutorInfo', applicant(2006));
  // The first round ends in 取消 and must send nothing, as the single request counted below
  // confirms.
  await button(phone, '隱藏').click();
  await button(phone, '取消').click();
  await button(phone, '隱藏').click();
  // The server carries out the rejection, but its reply is lost. The student must still be told of
  // the success.
  journey.scene.next('case/studentRejectTutor').actThenCut();
  await doubleTap(button(phone, '確認'));
  await phone.getByText('已成功取消導師').waitFor();
  await button(phone, '確認').click();
  await journey.waitForRoute(phone, 'ChatRoomHistory');
  // Comparing arrays also compares their length, so this means one request in spite of the double
  // tap and the lost reply.
  expect(sent('studentRejectTutor')).toMatchObject([{ CID: 3003, TID: 2006 }]);

  const matches = journey.account('TUTOR', 2001).profile.TotalMatched ?? 0;
  await openRoute(phone, 'TutorInfo', applicant(2001));
  // This answer means that the day's limit is used up. It has to stop the flow before `caseMatch`
  // is sent.
  journey.scene.next('case/getCanCreateChatroom').answer(-1323);
  await button(phone, '聯絡導師').click();
  await phone.getByText('已超過今日新個案限制').waitFor();
  await button(phone.getByRole('dialog'), '返回').click();
  expect(sent('caseMatch')).toEqual([]);
  journey.scene.next('case/caseMatch').actThenCut();
  await doubleTap(button(phone, '聯絡導師'));
  await journey.waitForRoute(phone, 'Chatroom');
  expect(sent('caseMatch')).toHaveLength(1);
  // Exactly one more than before: a repeated match would show here as 2.
  await expect.poll(() => journey.account('TUTOR', 2001).profile.TotalMatched).toBe(matches + 1);
});

it('the list follows the last of many changes, outlives a broken line, and is back at the next visit', async () => {
  const phone = await resumeSearch(1001);
  await rows(phone).first().waitFor();
  // Wait for the home behind this page, which uses the same service for its top tutors.
  await journey.untilAnswered(phone);
  // Opening the filter sheet starts a search. It is held while price and time are changed, and
  // `before` is taken after its arrival, so it isn't counted. Once the line is cut, a single
  // search with both changes must follow, not one for each.
  const slow = journey.scene.next('tutor/getTutorList').hold();
  await button(phone, '篩選').click();
  await slow.arrived;
  const before = searches().length;
  const price = await slideAFifth(phone);
  await button(phone, '導師可補習時間 選擇').click();
  await phone.getByRole('checkbox', { name: '星期一上午' }).click();
  await button(phone, '確認').click();
  await button(phone, '確認').click();
  cutLine();
  await phone.getByText('沒有更多導師了').waitFor();
  expect(searches().slice(before)).toMatchObject([
    { expected_salary_end: price, TimeSlot: { 1: [[1000, 1130]] } },
  ]);
  const found = await rows(phone).allInnerTexts();
  // Takes the first number after a dollar sign: '$120起/小時' gives 120. A row without a price gives
  // NaN and fails the comparison.
  for (const row of found) expect(Number(/\$(\d+)/.exec(row)?.[1])).toBeLessThanOrEqual(price);

  await button(phone, '返回').click();
  await openRoute(phone, 'SearchCase');
  await button(phone, `移除≦$${price}`).waitFor();
  // The same filter after reopening must bring the same rows in the same order.
  await expect.poll(() => rows(phone).allInnerTexts()).toEqual(found);
  await button(phone, '篩選').click();
  await button(phone, '重設').click();
  // A reset clears this user's entry but keeps its place in `key`, and user 7 still has the price
  // of 90.
  await expect
    .poll(() => phone.evaluate(() => JSON.parse(localStorage.StudentFilter)))
    .toMatchObject({ 7: { price: 90 }, key: [7, 1001], 1001: { subject: [], examType: null, price: 0 } });
});

it("an order chosen before the child's area has come doesn't search without it", async () => {
  // Held before the page opens, so that the order is chosen while the child's area is unknown. The
  // one search expected at the end carries both the area and the order.
  const student = journey.scene.next('student/getStudentInfo').hold();
  const phone = await openOn(journey, 'STUDENT', 1001, 'SearchCase', { passSubjectId: 'math' });
  await student.arrived;
  await button(phone, '預設排序').click();
  await phone.getByRole('radio', { name: '學費最低' }).click();
  student.release();
  await rows(phone).first().waitFor();
  expect(searches()).toMatchObject([
    { studentLevel: ['F4'], Expected_teach_area: ['mong_kok'], sorter: [{ order: 'ASC' }] },
  ]);
});

// With an area, the first search goes out without it and one more follows when it is known.
// Without an area the late reply changes nothing, so no further search may follow.
it.each([
  { areas: ['mong_kok'], further: [['mong_kok']] },
  { areas: [], further: [] },
])(
  'a filter set before the areas $areas of the child are known leads to further searches in $further',
  async ({ areas, further }) => {
    journey.account('STUDENT', 1001).profile.Location = areas;
    const phone = await openOn(journey, 'STUDENT', 1001, 'SearchCase', { passSubjectId: 'physics' });
    await rows(phone).first().waitFor();
    await journey.untilAnswered(phone);
    // Set only after all earlier requests are answered, so that it catches the one made by the
    // page opened next.
    const student = journey.scene.next('student/getStudentInfo').hold();
    await openRoute(phone, 'SearchCase', { passSubjectId: 'math' });
    await student.arrived;
    await button(phone, '篩選').click();
    await phone.getByRole('radio', { name: '女' }).click();
    await expect.poll(() => searches().at(-1)).toMatchObject({ Sex: 'F' });
    const before = searches().length;
    student.release();
    // An empty `further` would match at once, before a wrong search had time to go out; waiting
    // here makes that comparison mean something.
    await journey.untilAnswered(phone);
    const asked = () => searches().slice(before);
    await expect.poll(() => asked().map((fields) => fields.Expected_teach_area)).toEqual(further);
  },
);

it('the list brings further pages as it is scrolled, and another order starts at its top', async () => {
  journey.scene.staff.many({ tutors: 200 });
  const phone = await resumeSearch(1001);
  // The wheel acts on whatever lies under the mouse, so the mouse has to be over the list first.
  await rows(phone).first().hover();
  // Each poll scrolls on and then reports, so scrolling continues until three searches are there.
  // Each `skip` is the sum of the sizes before it: 0, then 20, then 20 + 10 = 30. Later pages are
  // cut off by `slice`.
  const scrollOn = async () => {
    await phone.mouse.wheel(0, 700);
    return searches()
      .map(({ skip, recordSize }) => [skip, recordSize])
      .slice(0, 3);
  };
  await expect.poll(scrollOn, { interval: 200 }).toEqual([
    [0, 20],
    [20, 10],
    [30, 10],
  ]);

  await button(phone, '預設排序').click();
  await phone.getByRole('radio', { name: '學費最低' }).click();
  await expect.poll(() => searches().at(-1)).toMatchObject({ sorter: [{ id: 'expected_salary' }] });
  await rows(phone).first().waitFor();
  // After scrolling, the old first row would lie above the screen with a negative y. If there is
  // no box, the value is undefined and the check fails.
  expect((await rows(phone).first().boundingBox())?.y).toBeGreaterThan(100);
});

it('a search opened from a case is for that child, whatever was searched last, and not by what the family typed', async () => {
  // Physics and F5 must not turn up in any search below; they show whether the last filter leaks
  // into a case's search.
  const storage = { StudentFilter: { key: [1002], 1002: { subject: ['physics'], level: ['F5'] } } };
  const phone = await journey.openAs('STUDENT', 1002, { storage });
  await openRoute(phone, 'StudentCaseApplications', { caseId: journey.scene.post({}, 1002) });
  // Otherwise the tip would lie over each of the pages below.
  await tap(dialog(phone, '小提示'), '不再顯示', '確定');
  const searchFor = async (record: object) => {
    const before = searches().length;
    await openRoute(phone, 'StudentCaseApplications', { caseId: journey.scene.post(record, 1002) });
    await button(phone, '立即邀請導師').click();
    await expect.poll(() => searches().length).toBe(before + 1);
    await rows(phone).first().waitFor();
    const { Expected_Teach_Subject, Expected_Teach_Instrument, ExamType, studentLevel } =
      searches().at(-1) ?? {};
    // Fields that were not sent are undefined here, and `toEqual` treats these as absent. An
    // expected object with the level alone therefore also states that no subject, instrument or
    // exam type was sent.
    return { Expected_Teach_Subject, Expected_Teach_Instrument, ExamType, studentLevel };
  };
  expect(await searchFor({ Subject: ['math'], ExamType: 'IB', Level: 'I11' })).toEqual({
    Expected_Teach_Subject: ['math'],
    ExamType: 'IB',
    studentLevel: ['I11'],
  });
  const typed = { Subject_Other: '編程' };
  // With only a typed subject the exam type is dropped as well, although the case has one; the
  // level remains.
  expect(await searchFor({ ...typed, Subject: ['other'], ExamType: 'IB', Level: 'I12' })).toEqual({
    studentLevel: ['I12'],
  });
  // Next to a listed subject, 'other' is left out and math is kept.
  expect(await searchFor({ ...typed, Subject: ['other', 'math'], Level: 'P3' })).toEqual({
    Expected_Teach_Subject: ['math'],
    studentLevel: ['P3'],
  });
  const instrument = { Expected_Teach_Subject: ['instrument'], studentLevel: ['L3'] };
  expect(await searchFor({ ...typed, Subject: ['instrument'], Level: 'L3' })).toEqual(instrument);
  // Here the extra text is the key of a known instrument and is searched for, while 編程 above is
  // ignored.
  expect(await searchFor({ Subject_Other: 'piano', Subject: ['instrument'], Level: 'L3' })).toEqual({
    ...instrument,
    Expected_Teach_Instrument: ['piano'],
  });
});

it("a reset, or removing the subject, brings the student's own level back, but keeps the level of a case with a typed subject while its search is open", async () => {
  const phone = await journey.openAs('STUDENT', 1001);
  await journey.untilAnswered(phone);
  const resetFrom = async (params: object) => {
    const before = searches().length;
    await openRoute(phone, 'SearchCase', params);
    await button(phone, '篩選').click();
    await button(phone, '重設').click();
    // Choosing 女 after the reset makes a search that can be recognised; `slice(before)` keeps an
    // earlier one with the same choice from being taken for it.
    await phone.getByRole('radio', { name: '女' }).click();
    await expect.poll(() => searches().slice(before).at(-1)).toMatchObject({ Sex: 'F' });
    await button(phone, '確認').click();
    const { Expected_Teach_Subject, studentLevel } = searches().at(-1) ?? {};
    await button(phone, '返回').click();
    return { Expected_Teach_Subject, studentLevel };
  };
  const typed = { passSubjectId: ['other'], examType: 'IB', level: 'I12' };
  // A listed subject goes with the reset, and the level falls back from I12 to the student's F4.
  // With the typed subject on the next line, I12 stays.
  expect(await resetFrom({ ...typed, passSubjectId: 'math' })).toEqual({ studentLevel: ['F4'] });
  expect(await resetFrom(typed)).toEqual({ studentLevel: ['I12'] });
  await openRoute(phone, 'SearchCase');
  // On a visit without a case the kept level is gone, while the choice of 女 was stored and is used
  // again.
  await expect.poll(() => searches().at(-1)).toMatchObject({ Sex: 'F', studentLevel: ['F4'] });

  await button(phone, '返回').click();
  await openRoute(phone, 'SearchCase', { ...typed, passSubjectId: 'math' });
  await expect.poll(() => searches().at(-1)).toMatchObject({ studentLevel: ['I12'] });
  await phone.getByRole('button', { name: /^移除.*Math/ }).click();
  await expect.poll(() => searches().at(-1)).toMatchObject({ studentLevel: ['F4'] });
});

it('a language has its levels of its own, also where a tutor is contacted', async () => {
  // The level `primary` of a language appears as 初級 and not as a school year, and the contact
  // dialog must offer the same set.
  const japanese = { passSubjectId: 'language', otherValue: 'japanese', level: 'primary' };
  const phone = await openOn(journey, 'STUDENT', 1001, 'SearchCase', japanese);
  await rows(phone).first().click();
  await button(phone, '聯絡導師').click();
  await button(phone, '學生級別 初級').click();
  await select(phone, '中級');
  await button(phone, '學生級別 中級').waitFor();
});

it('a parent of a small child sees the premium tutors, although none is for that age', async () => {
  // Set before the app starts. A row must appear although no premium tutor takes this level, so
  // the level may not empty the list.
  journey.account('STUDENT', 1001).profile.Year = ['K'];
  const phone = await journey.openAs('STUDENT', 1001);
  await journey.untilAnswered(phone);
  await openRoute(phone, 'SearchCase', { tutorType: 1 });
  await rows(phone).first().waitFor();
});

it('the search for premium tutors starts with the last filter, and its filter sheet keeps that', async () => {
  const filter = { subject: ['math'], level: ['P4'], location: ['mong_kok'] };
  const phone = await openOn(
    journey,
    'STUDENT',
    1001,
    'SearchCase',
    { tutorType: 1 },
    { StudentFilter: { key: [1001], 1001: filter } },
  );
  await button(phone, '移除旺角').waitFor();
  await button(phone, '篩選').click();
  // Confirming without a change writes back what the sheet holds, so a sheet that had opened empty
  // would wipe the stored filter.
  await button(phone, '確認').click();
  expect(await phone.evaluate(() => JSON.parse(localStorage.StudentFilter)[1001])).toMatchObject(filter);
});
