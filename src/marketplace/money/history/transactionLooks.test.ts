/*
 * Checks the looks of tutors and students by joining their main fields into one string per case.
 * Each case changes a few fields of the shared `ROW` and names the whole expected line.
 */
import { describe, expect, it } from 'vitest';
import type { Transaction } from '@/net/records';
import { studentLook, type TransactionLook, tutorLook } from './transactionLooks';

/**
 * Half past midnight in Hong Kong is still 4 March in UTC, so the expected 5-3-2021 proves the
 * time zone. The negative amount proves that the sign shown comes from the action.
 */
const ROW: Transaction = {
  Action: 'DP',
  Status: 1,
  Amount: -45.5,
  ApplyDate: Date.parse('2021-03-05T00:30+08:00'),
};

/**
 * Leaves out `textColor` and the colour of the status, so these cases do not cover them.
 */
const read = ({ title, status, subtitle, amount, amountColor }: TransactionLook) =>
  [title, status.text, subtitle, amount, amountColor].join('|');

describe('a row of the history', () => {
  // FPS has no method text and CR no entry for tutors, so the one shows the bare action and the
  // other an empty title without a sign.
  it.each<[Partial<Transaction>, string]>([
    [{ Platform: 'PayMe' }, '增值(PayMe)|成功|5-3-2021|+45.50|#3cd2be'],
    [{ Platform: 'FPS', Status: 0 }, '增值|處理中|5-3-2021|+45.50|#B7B7B7'],
    [{ Action: 'WD', Platform: 'BankTransfer', Status: 101 }, '提款|失敗|5-3-2021|-45.50|#FF8956'],
    [{ Action: 'CE' }, '配對收入|成功|5-3-2021|45.50|#FF8956'],
    [{ Action: 'CR' }, '|成功|5-3-2021|45.50|#FF8956'],
  ])('of a tutor: %j', (row, text) => {
    expect(read(tutorLook({ ...ROW, ...row }))).toBe(text);
  });

  it.each<[Partial<Transaction>, string]>([
    [{ Platform: 'CreditCard', Status: 101 }, '5-3-2021|失敗|信用卡增值|+45.50|#00A49E'],
    [{ Action: 'CM', Platform: 'TevrinWallet' }, '5-3-2021|成功|Tevrin錢包|-45.50|#FF8956'],
    [{ Action: 'WD', Platform: 'BankTransfer', Status: 0 }, '5-3-2021|核對中|提款|-45.50|#FF8956'],
    [{ Platform: 'AliPayBusiness', Status: 0 }, '5-3-2021|核對中|支付寶增值|+45.50|#00A49E'],
    [{ Action: 'CRF' }, '5-3-2021|成功||45.50|#FF8956'],
  ])('of a student: %j', (row, text) => {
    expect(read(studentLook({ ...ROW, ...row }))).toBe(text);
  });
});
