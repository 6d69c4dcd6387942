/*
 * Offers two small option tables together with getters that return the table or the name for one
 * id.
 */
import { getArrayObject, item, lookup, type ReferenceItem } from './lookup';

/** Who uses a student account. */
const studentRole: readonly ReferenceItem[] = [
  item('parent', 'PreLoadDataManager.studentRole.parent'),
  item('student', 'PreLoadDataManager.studentRole.student'),
];

/** Ways to withdraw money from a wallet. */
const withdrawMethod: readonly ReferenceItem[] = [
  item('BankTransfer', 'PreLoadDataManager.withdrawMethod.BankTransfer'),
];

function getStudentRole(): readonly ReferenceItem[];
function getStudentRole(id: string): string | readonly ReferenceItem[];
function getStudentRole(id?: string) {
  // The last argument makes the whole table the fallback, so callers may get a list even for an
  // id.
  return lookup(studentRole, id, 'name', studentRole);
}

function getWithdrawMethod(id?: null): readonly ReferenceItem[];
function getWithdrawMethod(id: string): string;
function getWithdrawMethod(id?: string | null) {
  // Here the fallback is '', so a given id yields a string.
  return id === undefined || id === null ? withdrawMethod : lookup(withdrawMethod, id, 'name', '');
}

export const smallTableData = {
  studentRole,
  withdrawMethod,
  getStudentRole,
  getWithdrawMethod,
  getArrayObject,
};
