import { t } from '@/i18n/Translations';
import { toCents } from '@/marketplace/money/balance';
import type { CouponDefinition } from '@/net/records';

/** 0.85 reads "85折". */
export const percentText = (share: number): string => t('Payment.share', { percent: toCents(share * 100) });

/** What a coupon takes off, if anything. `shareOf` names what a percentage comes off. */
export const couponValueText = ({ Price, Discount }: CouponDefinition, shareOf = ''): string => {
  if (Number(Price) > 0) return `$${Price}`;
  return Discount && Discount > 0 ? shareOf + percentText(Discount) : '';
};
