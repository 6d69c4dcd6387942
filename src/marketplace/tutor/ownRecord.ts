import { tellLater } from '@/components/dialogs/tellLateFailure';
import { t } from '@/i18n/Translations';
import { ask, type Outcome } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import type { AccountChanges, AccountField, TutorChanges, TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { noteNewEmail } from '@/session/newEmail';
import { afterSaves, saveInTurn } from '../account/ownSaves';

const NO_RECORD = -1;

export type Tell = (text: string) => void;

/**
 * Saves what was changed on a page that is perhaps closed by now, so `tell` shows a failure once no layer hides it. A
 * page that waits gives another one. Returns whether it is saved.
 */
const save = async (change: ServerRequest<unknown>, tell: Tell = tellLater): Promise<boolean> => {
  const userId = AppStatusManager.getId();
  const saved = await saveInTurn(() => askRepeatable(change));
  // A form that closes at a logout would tell the phone's next user.
  if (saved.kind !== 'done' && userId !== null && AppStatusManager.getId() === userId)
    tell(t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(saved) }));
  return saved.kind === 'done';
};

const isEmpty = (changes: object): boolean => Object.keys(changes).length === 0;

export const updateTutorInfo = async (changes: TutorChanges, tell?: Tell): Promise<boolean> =>
  isEmpty(changes) || save(requests.updateTutorInfo(changes), tell);

export const updateAccountInfo = async (changes: AccountChanges, tell?: Tell): Promise<boolean> => {
  if (isEmpty(changes)) return true;
  const isSaved = await save(requests.updateAccountInfo(changes), tell);
  if (isSaved && changes.Nickname) AppStatusManager.setNickName(changes.Nickname);
  if (isSaved && changes.Email) noteNewEmail(changes.Email);
  return isSaved;
};

/**
 * A reply without a record counts as a failure. If it passed for an empty record, the next save could overwrite the
 * real one with it.
 */
export const recordIn = <Row>(outcome: Outcome<Row[]>): Result<Row> => {
  if (outcome.kind !== 'done') return outcome;
  const [record] = outcome.value;
  return record ? done(record) : { ...outcome, kind: 'refused', code: NO_RECORD };
};

const load = async <Row>(request: ServerRequest<Row[]>): Promise<Result<Row>> =>
  recordIn(await afterSaves(() => ask(request)));

export const loadTutorFields = (fields: readonly TutorField[]) => load(requests.getTutorInfo(fields));

export const loadAccountFields = (fields: readonly AccountField[]) => load(requests.getAccountInfo(fields));
