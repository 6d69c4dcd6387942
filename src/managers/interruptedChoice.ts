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
  /** False once it has ended, while its receipt is still to be sent. */
  isOpen: boolean;
  receiptPlace?: ReceiptPlace;
}

const KEY = 'choiceOfFile';
const START = Math.random();

const keep = (isOpen: boolean, receiptPlace?: ReceiptPlace): Promise<void> => {
  const choice: Choice = {
    userId: AppStatusManager.getId(),
    start: START,
    time: now(),
    isOpen,
    receiptPlace,
  };
  return AsyncStorageManager.save(KEY, choice);
};

/** For a receipt: it has been sent, or the user has left its page. */
export const forgetChoice = (): Promise<void> => AsyncStorageManager.delete(KEY);

/**
 * A phone with little memory may close the app while its camera or photo library is open. So this keeps on the phone
 * that something is being chosen, until `choose` has ended; for a receipt also the page that needs it, until
 * `forgetChoice` is called.
 */
export const whileChoosing = async <Result>(
  choose: () => Promise<Result>,
  receiptPlace?: ReceiptPlace,
): Promise<Result> => {
  await keep(true, receiptPlace);
  try {
    return await choose();
  } finally {
    await (receiptPlace ? keep(false, receiptPlace) : forgetChoice());
  }
};

/**
 * Goes on where the phone has closed the app: opens the page for the receipt again, with the picture if the phone has
 * kept it, since its user has paid already. For any other file, tells that it must be chosen again.
 */
export const resumeChoice = async (): Promise<void> => {
  const choice = await AsyncStorageManager.get<Choice>(KEY);
  if (!choice || choice.start === START || choice.userId !== AppStatusManager.getId()) return;
  if (choice.receiptPlace) {
    const { route, params } = choice.receiptPlace;
    // The phone may close the app once more before the receipt is sent.
    await keep(false, choice.receiptPlace);
    const picture = choice.isOpen ? await mediaPicker.takeInterrupted() : undefined;
    return navigate(route, { ...params, resumed: { picture } });
  }
  await forgetChoice();
  if (now() - choice.time < HOUR)
    WebSocketManager.getReduxStore().dispatch(
      StoreActions.showSystemMessage(t('General.reminder'), t('Kit.choiceLost'), -1),
    );
};
