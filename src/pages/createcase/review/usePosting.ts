import { useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { push } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';
import { failureText } from '@/net/failureText';
import { goToRequests } from '../leaving';
import { EARLIER_TRY_POSTED } from './createOnce';
import { type Posted, type Posting, postCase } from './postCase';

/** What the confirm button of a review page does. Once the case is posted, it only opens the next page again. */
export const usePosting = (page: PageHandle, go_back_key?: PageKey) => {
  const [posted, setPosted] = useState<Posted>();

  const openNextPage = ({ data, similarTutor }: Posted) =>
    similarTutor
      ? push('RecomendTutor', { data, go_back_key, similarTutor })
      : push('CreateCaseSuccess', { data, go_back_key });

  const askToPostAnother = (posting: Posting) =>
    page.openDialog({
      title: t('General.reminder'),
      content: t('Tab2_Student.ConfirmCase.earlierPosted'),
      leftWord: t('Tab2_Student.ConfirmCase.postAnother'),
      leftOnPress: () => post(posting),
      rightWord: t('Tab2_Student.StudentCreateCaseSuccessPage.look'),
      rightOnPress: goToRequests,
    });

  const post = async (posting: Posting): Promise<void> => {
    if (posted) return openNextPage(posted);
    const result = await page.submit(() => postCase(posting), {
      // Keeps the student on the page until the outcome is known: from the page below, the case could be sent again.
      pays: true,
      onFailure(failure) {
        showToast(failureText(failure));
        return true;
      },
    });
    if (!result) return;
    if (result.value === EARLIER_TRY_POSTED) return askToPostAnother(posting);
    setPosted(result.value);
    openNextPage(result.value);
  };
  return { post, isPosted: posted !== undefined };
};
