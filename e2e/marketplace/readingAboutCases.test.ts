/*
 * Opens gallery sections without logging in and checks what a tutor or student can read about a
 * case before acting on it. Each test opens its own page and follows one chain of taps, where a
 * text or dialog must appear before the next step.
 */
import { expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';

const journey = startJourneys();

it('a tutor reads what customer-service matching is without entering the chatroom', async () => {
  const phone = await journey.open({ path: '?gallery=caseRows' });
  await button(phone, '客服配對').click();
  expect(await phone.getByRole('tooltip').textContent()).toContain('兩堂學費');
  await phone
    .getByTestId('backdrop')
    .last()
    .click({ position: { x: 5, y: 5 } });
  await phone.getByRole('tooltip').waitFor({ state: 'hidden' });
  // The dashes mean that no row has been opened. Neither the tap on the label nor the one that
  // closed the tooltip may count as a tap on the row.
  expect(await phone.getByText('已開啟').textContent()).toBe('已開啟：--');

  await phone.getByText('阿明').click();
  await phone.getByText('已開啟：阿明').waitFor();
});

it('a tutor is asked for the reason of a refusal only after the note on the quota', async () => {
  const phone = await journey.open({ path: '?gallery=caseSheets' });
  await button(phone, '拒絕請求').click();
  await phone.getByText('可拒絕請求次數：2').waitFor();
  await button(phone, '拒絕補習').click();
  await phone.getByRole('dialog', { name: '拒絕原因' }).waitFor();
});

it('a student pages through the guide to a request, and finds it at its start again', async () => {
  const phone = await journey.open({ path: '?gallery=caseSheets' });
  await button(phone, '配對流程').click();
  // Three taps lead from page 1 to page 4. The values only name the pages reached.
  for (const _ of [2, 3, 4]) await button(phone, '下一頁').click();
  await button(phone, '返回').click();
  await button(phone, '配對流程').click();
  await button(phone, '下一頁').waitFor();
});
