import { showToast } from '@/components/dialogs/showToast';
import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import type { AccountChanges, AccountField, TutorChanges, TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { createQueue } from '@/tools/oneAtATime';

const NO_RECORD = -1;

interface Save {
  owner: ReturnType<typeof AppStatusManager.getId>;
  request: ServerRequest<unknown>;
  onSaved?: () => void;
}

/** Oldest first. One that found no line stays, and goes out before the next save or load. */
const unsent: Save[] = [];
const inTurn = createQueue();

/** The page that saves has gone by the time of the reply, so a failure is told in a toast. False without a line. */
const sendSaves = (): Promise<boolean> =>
  inTurn(async () => {
    for (let next = unsent[0]; next; next = unsent[0]) {
      const outcome = next.owner === AppStatusManager.getId() ? await askRepeatable(next.request) : undefined;
      if (outcome?.kind === 'done') next.onSaved?.();
      else if (outcome)
        showToast(t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(outcome) }));
      if (outcome?.kind === 'noConnection') return false;
      unsent.shift();
    }
    return true;
  });

const save = (request: Save['request'], onSaved?: () => void): void => {
  unsent.push({ owner: AppStatusManager.getId(), request, onSaved });
  sendSaves();
};

export const updateTutorInfo = (changes: TutorChanges): void => {
  if (Object.keys(changes).length > 0) save(requests.updateTutorInfo(changes));
};

export const updateAccountInfo = (changes: AccountChanges): void => {
  if (Object.keys(changes).length === 0) return;
  save(requests.updateAccountInfo(changes), () => {
    if (changes.Nickname) AppStatusManager.setNickName(changes.Nickname);
    if (changes.Email) AppStatusManager.setEmail(changes.Email);
  });
};

/**
 * Waits for the saves, since two tabs write the same fields. A reply without a record is a failure: taken for an empty
 * record, it would be saved over the real one.
 */
const load = async <Row>(request: ServerRequest<Row[]>): Promise<Result<Row>> => {
  if (!(await sendSaves())) return { kind: 'noConnection' };
  const outcome = await ask(request);
  if (outcome.kind !== 'done') return outcome;
  const [record] = outcome.value;
  return record ? done(record) : { ...outcome, kind: 'refused', code: NO_RECORD };
};

export const loadTutorFields = (fields: readonly TutorField[]) => load(requests.getTutorInfo(fields));

export const loadAccountFields = (fields: readonly AccountField[]) => load(requests.getAccountInfo(fields));
