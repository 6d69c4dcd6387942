import { t } from '@/i18n/Translations';
import { toCents } from '@/marketplace/money/balance';
import type { CouponDefinition } from '@/net/records';

/** For example, 0.85 becomes "85折". */
export const percentText = (share: number): string => t('Payment.share', { percent: toCents(share * 100) });

/** The discount that a coupon gives, if any. `shareOf` says what a percentage applies to. */
export const couponValueText = ({ Price, Discount }: CouponDefinition, shareOf = ''): string => {
  if (Number(Price) > 0) return `$${Price}`;
  return Discount && Discount > 0 ? shareOf + percentText(Discount) : '';
};
