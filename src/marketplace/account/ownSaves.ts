import { showToast } from '@/components/dialogs/showToast';
import { t } from '@/i18n/Translations';
import { onReconnect } from '@/managers/keepLine';
import { ask, type Outcome } from '@/net/ask';
import type { ServerRequest } from '@/net/envelope';
import { type Failure, failureText } from '@/net/failureText';
import { isReplyLost, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

/** A save that the server never answers must not hold up the others, and every load, for ever. */
const MOST_LOSSES = 3;

interface Save {
  /** Does no harm twice. */
  send: () => Promise<Result<unknown>>;
  onSaved?: () => void;
  /** What the user reads of a failure, for the page has gone by then. */
  failureWords?: (failure: Failure) => string;
}

interface UnsentSave extends Save {
  owner: ReturnType<typeof AppStatusManager.getId>;
  /** How often it went out and stayed without a reply. */
  losses: number;
}

/** Oldest first. One that found no line stays, and goes out on the next line, or before the next save or load. */
const unsent: UnsentSave[] = [];
let sending: Promise<boolean> | undefined;

const notSaved = (failure: Failure): string =>
  t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(failure) });

/**
 * True when the save needs no further try: it succeeded, was refused, lost its reply too often, or its user has
 * left.
 */
const finish = async (next: UnsentSave): Promise<boolean> => {
  const isOwners = () => next.owner === AppStatusManager.getId();
  if (!isOwners()) return true;
  const outcome = await next.send();
  if (!isOwners()) return true;
  if (outcome.kind === 'done') next.onSaved?.();
  else showToast((next.failureWords ?? notSaved)(outcome));
  if (isReplyLost(outcome)) next.losses += 1;
  return outcome.kind !== 'noConnection' || next.losses === MOST_LOSSES;
};

const sendInOrder = async (): Promise<boolean> => {
  while (unsent[0] && (await finish(unsent[0]))) unsent.shift();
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

/** Saves what its user has left behind: nobody waits for it. */
export const saveInTurn = (save: Save): void => {
  unsent.push({ ...save, owner: AppStatusManager.getId(), losses: 0 });
  sendSaves();
};

let awaited: Promise<unknown> = Promise.resolve();

/** For a save that its page waits for. It goes on when the page is left, and loads wait for it too. */
export const beforeLoads = <Saved>(save: Promise<Saved>): Promise<Saved> => {
  awaited = save;
  return save;
};

/** Reads only once the saves are through: what was read before them would later be saved over them. */
export const afterSaves = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> => {
  await awaited;
  return (await sendSaves()) ? ask(request) : { kind: 'noConnection' };
};
