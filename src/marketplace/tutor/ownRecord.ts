import { showToast } from '@/components/dialogs/showToast';
import { t } from '@/i18n/Translations';
import { onReconnect } from '@/managers/keepLine';
import { ask, type Outcome } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import type { AccountChanges, AccountField, TutorChanges, TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

const NO_RECORD = -1;
/** A save that the server never answers must not hold up the others, and every load, for ever. */
const MOST_LOSSES = 3;

interface Save {
  owner: ReturnType<typeof AppStatusManager.getId>;
  request: ServerRequest<unknown>;
  onSaved?: () => void;
  /** How often it went out and stayed without a reply. */
  losses: number;
}

/** Oldest first. One that found no line stays, and goes out on the next line, or before the next save or load. */
const unsent: Save[] = [];
let sending: Promise<boolean> | undefined;

/** True when the save is over, for good or ill. Its page has gone by then, so a failure is told in a toast. */
const send = async (next: Save): Promise<boolean> => {
  const isOwners = () => next.owner === AppStatusManager.getId();
  if (!isOwners()) return true;
  const outcome = await askRepeatable(next.request);
  if (!isOwners()) return true;
  if (outcome.kind === 'done') next.onSaved?.();
  else showToast(t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(outcome) }));
  if (isReplyLost(outcome)) next.losses += 1;
  return outcome.kind !== 'noConnection' || next.losses === MOST_LOSSES;
};

const sendInOrder = async (): Promise<boolean> => {
  while (unsent[0] && (await send(unsent[0]))) unsent.shift();
  sending = undefined;
  return unsent.length === 0;
};

/** False without a line. All who wait meanwhile share the one try. */
const sendSaves = async (): Promise<boolean> => {
  if (unsent.length === 0) return true;
  sending ??= sendInOrder();
  return sending;
};

onReconnect(sendSaves);

const save = (request: Save['request'], onSaved?: () => void): void => {
  unsent.push({ owner: AppStatusManager.getId(), request, onSaved, losses: 0 });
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

/** Reads only once the saves are through: what was read before them would later be saved over them. */
export const afterSaves = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> =>
  (await sendSaves()) ? ask(request) : { kind: 'noConnection' };

/** A reply without a record is a failure: taken for an empty record, it would be saved over the real one. */
const load = async <Row>(request: ServerRequest<Row[]>): Promise<Result<Row>> => {
  const outcome = await afterSaves(request);
  if (outcome.kind !== 'done') return outcome;
  const [record] = outcome.value;
  return record ? done(record) : { ...outcome, kind: 'refused', code: NO_RECORD };
};

export const loadTutorFields = (fields: readonly TutorField[]) => load(requests.getTutorInfo(fields));

export const loadAccountFields = (fields: readonly AccountField[]) => load(requests.getAccountInfo(fields));
