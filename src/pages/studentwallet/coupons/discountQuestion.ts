import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';

/** Asks before the scholarship or a coupon is used for a payment. */
export const discountQuestion = (
  what: 'Scholarship' | 'Coupon',
  onConfirm: () => void,
): AlertsModalOptions => ({
  title: t(`Tab3_Student.StudentDiscountTopUpPage.confirmUse${what}`),
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm2'),
  rightOnPress: onConfirm,
});
