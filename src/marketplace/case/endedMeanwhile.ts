import type { PageHandle } from '@/components/page/usePage';
import type { SubmitOptions } from '@/components/page/useSubmit';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { failureCode } from '@/net/failureText';

/** The case looks for no tutor any more. */
const NOT_OPEN = -1303;

/** For `page.submit`: a case that was matched or ended since it was read is told as such, and the page closes. */
export const tellingEnd = (page: PageHandle, otherwise: SubmitOptions = {}): SubmitOptions => ({
  onFailure: (failure) => {
    if (failureCode(failure) !== NOT_OPEN) return otherwise.onFailure?.(failure);
    page.openDialog({
      title: t('General.reminder'),
      content: t('Case.endedMeanwhile'),
      middleWord: t('General.confirm2'),
      cancel: goBack,
    });
    return true;
  },
});
