import { showToast } from '@/components/dialogs/showToast';
import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { addCoupon, isBroughtBy } from './addCoupon';

const KEY = 'COUPON_OF_NEW_USER';

let isEntering = false;

const enterKept = async (): Promise<void> => {
  const userId = AppStatusManager.getId();
  const code = await ownValues.get<string>(KEY);
  if (!code) return;
  // An earlier try may have brought the coupon without an answer.
  const account = await ask(requests.getAccountInfo(['Coupon']));
  const isHeld = mapResult(account, ([own]) => own?.Coupon?.some((held) => isBroughtBy(held, code)) ?? false);
  if (isHeld.kind !== 'done') return;
  const outcome = isHeld.value ? isHeld : await addCoupon(code);
  if (outcome.kind === 'noConnection' || AppStatusManager.getId() !== userId) return;
  await ownValues.save(KEY, '');
  if (outcome.kind === 'refused') showToast(t('RegistrationDetailPage.couponNotAdded'));
};

/** The coupon code with which a user has signed up. It is kept until the server has answered, even past a restart. */
export const newUserCoupon = {
  keep: (code: string): Promise<void> => ownValues.save(KEY, code),
  /** Enters the kept code, if there is one. */
  async enter(): Promise<void> {
    if (isEntering || !AppStatusManager.isUserLogin()) return;
    isEntering = true;
    await enterKept();
    isEntering = false;
  },
};
