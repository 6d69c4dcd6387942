import type { Sex } from '@/components/sheets/ModalSexSelector';
import { SIGN_UP_FINISHED } from '@/managers/registrationProgress';
import { askRepeatable } from '@/net/askRepeatable';
import type { Failure } from '@/net/failureText';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * Saves a new tutor's gender and nickname, then marks the sign-up as finished. Returns the first failure, if any. If
 * the server refuses the mark, the tutor goes on all the same.
 */
export const saveTutorBasics = async (Sex: Sex, Nickname: string): Promise<Failure | undefined> => {
  const answers = await Promise.all([
    askRepeatable(requests.updateTutorInfo({ Sex })),
    askRepeatable(requests.updateAccountInfo({ Nickname })),
  ]);
  const failure = answers.find((answer) => answer.kind !== 'done');
  if (failure) return failure;
  AppStatusManager.setNickName(Nickname);
  const mark = await askRepeatable(requests.updateAccountInfo({ Status: SIGN_UP_FINISHED }));
  return mark.kind === 'noConnection' ? mark : undefined;
};
