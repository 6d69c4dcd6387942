import type { Sex } from '@/components/sheets/ModalSexSelector';
import { ask, type Outcome } from '@/net/ask';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';

const SIGN_UP_FINISHED = 6;

/** Saves a new tutor's gender and nickname, then marks the sign-up as finished. Ends with the first failure. */
export const saveTutorBasics = async (Sex: Sex, Nickname: string): Promise<Outcome<unknown>> => {
  const answers = await Promise.all([
    ask(requests.updateTutorInfo({ Sex })),
    ask(requests.updateAccountInfo({ Nickname })),
  ]);
  const failure = answers.find(({ kind }) => kind !== 'done');
  if (failure) return failure;
  AppStatusManager.setNickName(Nickname);
  return ask(requests.updateAccountInfo({ Status: SIGN_UP_FINISHED }));
};
