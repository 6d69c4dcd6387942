import type { PageHandle } from '@/components/page/usePage';
import type { SubmitOptions } from '@/components/page/useSubmit';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { failureCode } from '@/net/failureText';

/** The server's answer when a case no longer looks for a tutor. */
const NOT_OPEN = -1303;

/** For `page.submit`: tells the student that the case was matched or has ended since it was loaded, and closes the page. */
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
