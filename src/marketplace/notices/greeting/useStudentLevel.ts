import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { useAsk } from '@/components/page/useAsk';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { whileSameUser } from '@/session/whileSameUser';

/** Stores the grade as the level proposed for the next case, unless an earlier case has stored one. */
const proposeForNextCase = async (grade: string) => {
  if (!(await ownValues.get(StorageKeys.studentLevel))) await ownValues.save(StorageKeys.studentLevel, grade);
};

/**
 * Finds out the student's grade: asks the server, and if it has none the student. `onSettled` is called in any case,
 * but not before the student has answered.
 */
export const useStudentLevel = (onSettled: () => void) => {
  const ask = useAsk();
  const isFocused = useIsFocused();
  const [isMissing, setIsMissing] = useState(false);

  const checkStudentLevel = async () => {
    setIsMissing(false);
    if (!AppStatusManager.isUserLogin() || AppStatusManager.getStudentLevel()) return onSettled();
    const outcome = await ask(requests.getStudentInfo());
    const record = outcome.kind === 'done' ? outcome.value[0] : undefined;
    // The grade couldn't be loaded. What waits for it goes on without; the page asks again the next time it comes to
    // the front.
    if (!record) return onSettled();
    const grades = [record.Year ?? []].flat().filter(Boolean);
    AppStatusManager.setStudentLevel(grades);
    if (grades[0]) await proposeForNextCase(grades[0]);
    else if (record.Year !== undefined) return setIsMissing(true);
    onSettled();
  };

  /**
   * Saves the student's answer. If that fails, the grade still counts until the next start, so that the question isn't
   * asked for ever.
   */
  const updateStudentLevel = async (grade: string) => {
    setIsMissing(false);
    AppStatusManager.setStudentLevel(grade);
    const outcome = await whileSameUser(askRepeatable(requests.updateStudentInfo({ Year: [grade] })));
    if (outcome.kind === 'done') await proposeForNextCase(grade);
    else tellLateFailure(failureText(outcome));
    onSettled();
  };

  return { isAsking: isMissing && isFocused, checkStudentLevel, updateStudentLevel };
};
