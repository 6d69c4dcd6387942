import { t } from '@/i18n/Translations';
import type { ReceiptPlatform } from '@/net/records';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { now } from '@/platform/clock';
import { mediaPicker } from '@/platform/mediaPicker';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { DAY, HOUR } from '@/tools/durations';
import { navigate } from './navigation';
import type { ReceiptPageParams } from './routeParams/studentwallet';

/** A page on which a receipt is uploaded. */
export interface ReceiptPlace {
  route: `AccountDeposit${ReceiptPlatform}`;
  params: ReceiptPageParams;
}

interface Note {
  userId: number | null;
  /** Another number for each start of the app. */
  start: number;
  time: number;
  /** Whether a file is being chosen. */
  isChoosing: boolean;
  receiptPlace?: ReceiptPlace;
}

const KEY = 'choiceOfFile';
const START = Math.random();

const keep = (isChoosing: boolean, receiptPlace?: ReceiptPlace): Promise<void> => {
  const note: Note = {
    userId: AppStatusManager.getId(),
    start: START,
    time: now(),
    isChoosing,
    receiptPlace,
  };
  return AsyncStorageManager.save(KEY, note);
};

/**
 * Keeps on the phone that a page waits for a receipt. Its user pays in another app, and a phone with little memory may
 * close this one meanwhile.
 */
export const keepReceiptPlace = (place: ReceiptPlace): Promise<void> => keep(false, place);

/** The receipt has been sent, or the user has left its page. */
export const forgetReceiptPlace = (): Promise<void> => AsyncStorageManager.delete(KEY);

/**
 * A phone with little memory may also close the app while its camera or photo library is open. So this keeps on the
 * phone that something is being chosen, until `choose` has ended; for a receipt also the page that needs it.
 */
export const whileChoosing = async <Result>(
  choose: () => Promise<Result>,
  receiptPlace?: ReceiptPlace,
): Promise<Result> => {
  await keep(true, receiptPlace);
  try {
    return await choose();
  } finally {
    await (receiptPlace ? keepReceiptPlace(receiptPlace) : AsyncStorageManager.delete(KEY));
  }
};

/**
 * Goes on where the phone has closed the app: opens the page for the receipt again, with the picture if the phone has
 * kept it, since its user may have paid already. For any other file, tells that it must be chosen again.
 */
export const resumeChoice = async (): Promise<void> => {
  const note = await AsyncStorageManager.get<Note>(KEY);
  if (!note || note.start === START || note.userId !== AppStatusManager.getId()) return;
  const age = now() - note.time;
  if (note.receiptPlace && (note.isChoosing || age < DAY)) {
    const { route, params } = note.receiptPlace;
    const picture = note.isChoosing ? await mediaPicker.takeInterrupted() : undefined;
    return navigate(route, { ...params, resumed: { picture } });
  }
  await AsyncStorageManager.delete(KEY);
  if (note.isChoosing && age < HOUR)
    WebSocketManager.getReduxStore().dispatch(
      StoreActions.showSystemMessage(t('General.reminder'), t('Kit.choiceLost'), -1),
    );
};
