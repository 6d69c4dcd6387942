import { useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import type { PageHandle } from '@/components/page/usePage';
import { push } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';
import { failureText } from '@/net/failureText';
import { type Posted, type Posting, postCase } from './postCase';

/** The confirm button of a review page. Once the case is posted, it only leads on again. */
export const usePosting = (page: PageHandle, go_back_key?: PageKey) => {
  const [posted, setPosted] = useState<Posted>();

  const openNextPage = ({ data, similarTutor }: Posted) =>
    similarTutor
      ? push('RecomendTutor', { data, go_back_key, similarTutor })
      : push('CreateCaseSuccess', { data, go_back_key });

  const post = async (posting: Posting) => {
    if (posted) return openNextPage(posted);
    const result = await page.submit(() => postCase(posting), {
      // Whoever left meanwhile could send the same answers again from the page below.
      pays: true,
      onFailure(failure) {
        showToast(failureText(failure));
        return true;
      },
    });
    if (!result) return;
    setPosted(result.value);
    openNextPage(result.value);
  };
  return { post, isPosted: posted !== undefined };
};
