import { showToast } from '@/components/dialogs/showToast';
import { t } from '@/i18n/Translations';
import { onReconnect } from '@/managers/keepLine';
import { ask, type Outcome } from '@/net/ask';
import type { ServerRequest } from '@/net/envelope';
import { type Failure, failureText } from '@/net/failureText';
import { isReplyLost, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * A save is given up after this many lost replies. Else one that the server never answers would hold up all others,
 * and every load.
 */
const MOST_LOSSES = 3;
/** How long a save may take before its user reads that it waits. */
const PATIENCE = 3000;

interface Save {
  /** May be sent twice. */
  send: () => Promise<Result<unknown>>;
  onSaved?: () => void;
  /** Called when nothing more is to be tried. */
  onEnd?: (isSaved: boolean) => void;
  /** The text of a failure. It must name what wasn't saved, as the page is closed by then. */
  failureWords?: (failure: Failure) => string;
}

interface UnsentSave extends Save {
  owner: ReturnType<typeof AppStatusManager.getId>;
  /** How often it was sent and got no reply. */
  losses: number;
  /** Whether the user has read that it waits. */
  isTold?: boolean;
}

/**
 * Saves still to be sent, the oldest first. Without a connection they stay, and are sent on the next line, or before
 * the next save or load.
 */
const unsent: UnsentSave[] = [];
let sending: Promise<boolean> | undefined;

const notSaved = (failure: Failure): string =>
  t('Tab4_Tutor.TutorProfileHistoryEditPage.notSaved', { reason: failureText(failure) });

const isOwners = ({ owner }: UnsentSave): boolean => owner === AppStatusManager.getId();

/** The page is closed and the app may be next, so the user must know that the save still needs it. */
const tellThatItWaits = (save: UnsentSave): void => {
  if (save.isTold || !isOwners(save)) return;
  save.isTold = true;
  showToast(t('General.savedOnceOnline'));
};

/**
 * True when the save needs no further try: it succeeded, was refused, lost its reply too often, or its user has
 * left.
 */
const finish = async (next: UnsentSave): Promise<boolean> => {
  if (!isOwners(next)) return true;
  const outcome = await next.send();
  if (!isOwners(next)) return true;
  if (isReplyLost(outcome)) next.losses += 1;
  if (outcome.kind === 'noConnection' && next.losses < MOST_LOSSES) {
    tellThatItWaits(next);
    return false;
  }
  if (outcome.kind !== 'done') {
    showToast((next.failureWords ?? notSaved)(outcome));
    next.onEnd?.(false);
    return true;
  }
  if (next.isTold) showToast(t('General.autosave'));
  next.onSaved?.();
  next.onEnd?.(true);
  return true;
};

const sendInOrder = async (): Promise<boolean> => {
  while (unsent[0] && (await finish(unsent[0]))) unsent.shift();
  sending = undefined;
  return unsent.length === 0;
};

/** Sends the waiting saves. False if some are left for lack of a connection. Calls during a try share its result. */
const sendSaves = async (): Promise<boolean> => {
  if (unsent.length === 0) return true;
  sending ??= sendInOrder();
  return sending;
};

onReconnect(sendSaves);

/** Saves what was entered on a page that is being left. Nobody waits for the result. */
export const saveInTurn = (save: Save): void => {
  const entry = { ...save, owner: AppStatusManager.getId(), losses: 0 };
  unsent.push(entry);
  sendSaves();
  setTimeout(() => unsent.includes(entry) && tellThatItWaits(entry), PATIENCE);
};

export const hasUnsentSaves = (): boolean => unsent.some(isOwners);

/** Ends when all saves given to `beforeLoads` have ended. */
let awaited: Promise<unknown> = Promise.resolve();

/** Waits until all saves have ended. False if some are left for lack of a connection. */
export const savesEnded = async (): Promise<boolean> => {
  await awaited;
  return sendSaves();
};

/**
 * For a save whose result its page waits for. It goes on if the page is left, and later loads wait for it. Earlier saves
 * go first: one whose reply was lost is sent again, and would undo this one.
 */
export const beforeLoads = <Saved>(send: () => Promise<Result<Saved>>): Promise<Result<Saved>> => {
  const save = savesEnded().then((haveEnded) => (haveEnded ? send() : { kind: 'noConnection' as const }));
  awaited = Promise.allSettled([awaited, save]);
  return save;
};

/** Sends a load after all saves have ended. An older record, loaded before them, could later be saved over them. */
export const afterSaves = async <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> =>
  (await savesEnded()) ? ask(request) : { kind: 'noConnection' };
