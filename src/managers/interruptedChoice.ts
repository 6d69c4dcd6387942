import { t } from '@/i18n/Translations';
import type { ReceiptPlatform } from '@/net/records';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { now } from '@/platform/clock';
import { mediaPicker } from '@/platform/mediaPicker';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { HOUR } from '@/tools/durations';
import { navigate } from './navigation';
import type { ReceiptPageParams } from './routeParams/studentwallet';

/** A page on which a receipt is uploaded. */
export interface ReceiptPlace {
  route: `AccountDeposit${ReceiptPlatform}`;
  params: ReceiptPageParams;
}

interface Choice {
  userId: number | null;
  /** Another number for each start of the app. */
  start: number;
  time: number;
  receiptPlace?: ReceiptPlace;
}

const KEY = 'choiceOfFile';
const START = Math.random();

/**
 * A phone with little memory may close the app while its camera or photo library is open. So this keeps on the phone
 * that something is being chosen, until `choose` has ended; for a receipt also the page that needs it.
 */
export const whileChoosing = async <Result>(
  choose: () => Promise<Result>,
  receiptPlace?: ReceiptPlace,
): Promise<Result> => {
  const choice: Choice = { userId: AppStatusManager.getId(), start: START, time: now(), receiptPlace };
  await AsyncStorageManager.save(KEY, choice);
  try {
    return await choose();
  } finally {
    await AsyncStorageManager.delete(KEY);
  }
};

/**
 * Goes on where the phone has closed the app: opens the page for the receipt again, with the picture if the phone has
 * kept it, since its user has paid already. For any other file, tells that it must be chosen again.
 */
export const resumeChoice = async (): Promise<void> => {
  const choice = await AsyncStorageManager.get<Choice>(KEY);
  if (!choice || choice.start === START || choice.userId !== AppStatusManager.getId()) return;
  await AsyncStorageManager.delete(KEY);
  if (choice.receiptPlace) {
    const { route, params } = choice.receiptPlace;
    navigate(route, { ...params, resumed: { picture: await mediaPicker.takeInterrupted() } });
  } else if (now() - choice.time < HOUR)
    WebSocketManager.getReduxStore().dispatch(
      StoreActions.showSystemMessage(t('General.reminder'), t('Kit.choiceLost'), -1),
    );
};
