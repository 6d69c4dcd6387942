import { showToast } from '@/components/dialogs/showToast';
import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import type { ServerRequest } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import type { AccountChanges, AccountField, TutorChanges, TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

const NO_RECORD = -1;

/** Ends when every save so far has. */
let saves: Promise<unknown> = Promise.resolve();

/** The page that saves has gone by the time of the reply, so a failure is told in a toast. */
const save = async <Value>(request: ServerRequest<Value>): Promise<boolean> => {
  const asked = ask(request);
  saves = saves.then(() => asked);
  const outcome = await asked;
  if (outcome.kind !== 'done')
    showToast(t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(outcome) }));
  return outcome.kind === 'done';
};

export const updateTutorInfo = (changes: TutorChanges): void => {
  if (Object.keys(changes).length > 0) save(requests.updateTutorInfo(changes));
};

export const updateAccountInfo = async (changes: AccountChanges): Promise<void> => {
  if (Object.keys(changes).length === 0 || !(await save(requests.updateAccountInfo(changes)))) return;
  if (changes.Nickname) AppStatusManager.setNickName(changes.Nickname);
  if (changes.Email) AppStatusManager.setEmail(changes.Email);
};

/**
 * Waits for the saves, since two tabs write the same fields. A reply without a record is a failure: taken for an empty
 * record, it would be saved over the real one.
 */
const load = async <Row>(request: ServerRequest<Row[]>): Promise<Result<Row>> => {
  await saves;
  const outcome = await ask(request);
  if (outcome.kind !== 'done') return outcome;
  const [record] = outcome.value;
  return record ? done(record) : { ...outcome, kind: 'refused', code: NO_RECORD };
};

export const loadTutorFields = (fields: readonly TutorField[]) => load(requests.getTutorInfo(fields));

export const loadAccountFields = (fields: readonly AccountField[]) => load(requests.getAccountInfo(fields));
