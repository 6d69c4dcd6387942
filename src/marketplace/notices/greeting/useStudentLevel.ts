import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useAsk } from '@/components/page/useAsk';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';

/** The level that the next case is offered with, unless an earlier case has set one. */
const proposeForNextCase = async (grade: string) => {
  if (!(await ownValues.get(StorageKeys.studentLevel))) await ownValues.save(StorageKeys.studentLevel, grade);
};

/** Makes sure that the session knows the student's grade, from the server or else from the student. */
export const useStudentLevel = (onSettled: () => void) => {
  const ask = useAsk();
  const isFocused = useIsFocused();
  const [isMissing, setIsMissing] = useState(false);

  const checkStudentLevel = async () => {
    setIsMissing(false);
    if (!AppStatusManager.isUserLogin() || AppStatusManager.getStudentLevel()) return onSettled();
    const outcome = await ask(requests.getStudentInfo());
    const record = outcome.kind === 'done' ? outcome.value[0] : undefined;
    // The next focus asks again; what waits for the grade does without it.
    if (!record) return onSettled();
    const grades = [record.Year ?? []].flat().filter(Boolean);
    AppStatusManager.setStudentLevel(grades);
    if (grades[0]) await proposeForNextCase(grades[0]);
    else if (record.Year !== undefined) return setIsMissing(true);
    onSettled();
  };

  /** A grade that the server did not take still holds for this run, so that the question cannot trap the student. */
  const updateStudentLevel = async (grade: string) => {
    setIsMissing(false);
    AppStatusManager.setStudentLevel(grade);
    const outcome = await askRepeatable(requests.updateStudentInfo({ Year: [grade] }));
    if (outcome.kind === 'done') await proposeForNextCase(grade);
    else showToast(failureText(outcome));
    onSettled();
  };

  return { isAsking: isMissing && isFocused, checkStudentLevel, updateStudentLevel };
};
