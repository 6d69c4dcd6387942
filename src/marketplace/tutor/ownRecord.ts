import type { Outcome } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import type { AccountChanges, AccountField, TutorChanges, TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { noteNewEmail } from '@/session/newEmail';
import { afterSaves, saveInTurn } from '../account/ownSaves';

const NO_RECORD = -1;

export const updateTutorInfo = (changes: TutorChanges, onEnd?: (isSaved: boolean) => void): void => {
  if (Object.keys(changes).length === 0) onEnd?.(true);
  else saveInTurn({ send: () => askRepeatable(requests.updateTutorInfo(changes)), onEnd });
};

export const updateAccountInfo = (changes: AccountChanges, onEnd?: (isSaved: boolean) => void): void => {
  if (Object.keys(changes).length === 0) {
    onEnd?.(true);
    return;
  }
  saveInTurn({
    send: () => askRepeatable(requests.updateAccountInfo(changes)),
    onSaved() {
      if (changes.Nickname) AppStatusManager.setNickName(changes.Nickname);
      if (changes.Email) noteNewEmail(changes.Email);
    },
    onEnd,
  });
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
  recordIn(await afterSaves(request));

export const loadTutorFields = (fields: readonly TutorField[]) => load(requests.getTutorInfo(fields));

export const loadAccountFields = (fields: readonly AccountField[]) => load(requests.getAccountInfo(fields));
