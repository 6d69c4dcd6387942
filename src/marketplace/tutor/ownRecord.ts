import { showToast } from '@/components/dialogs/showToast';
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

/**
 * Saves what was changed on a page that is perhaps closed by now, so a failure is told in a toast. Returns whether it is
 * saved.
 */
const save = async (change: ServerRequest<unknown>): Promise<boolean> => {
  const saved = await saveInTurn(() => askRepeatable(change));
  if (saved.kind !== 'done')
    showToast(t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(saved) }));
  return saved.kind === 'done';
};

const isEmpty = (changes: object): boolean => Object.keys(changes).length === 0;

export const updateTutorInfo = async (changes: TutorChanges): Promise<boolean> =>
  isEmpty(changes) || save(requests.updateTutorInfo(changes));

export const updateAccountInfo = async (changes: AccountChanges): Promise<boolean> => {
  if (isEmpty(changes)) return true;
  const isSaved = await save(requests.updateAccountInfo(changes));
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
