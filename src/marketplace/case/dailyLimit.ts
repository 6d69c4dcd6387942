import type { PageHandle } from '@/components/page/usePage';
import type { SubmitOptions } from '@/components/page/useSubmit';
import { type TranslationKey, t } from '@/i18n/Translations';
import { failureCode } from '@/net/failureText';
import { DailyLimitCode } from '@/net/records';

const LIMITS: readonly number[] = [DailyLimitCode.chatrooms, DailyLimitCode.chatroomsOfCase];

/** Options for `page.submit`. If the daily limit of new chatrooms is reached, they show a dialog of its own. */
export const tellingDailyLimit = (
  page: PageHandle,
  tx: TranslationKey = 'Case.overLimit',
): SubmitOptions => ({
  onFailure: (failure) => {
    if (!LIMITS.includes(failureCode(failure))) return undefined;
    page.openDialog({
      title: t('General.reminder'),
      content: t(tx),
      middleWord: t('General.back'),
    });
    return true;
  },
});
