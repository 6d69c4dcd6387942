import { useRef, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import type { PageHandle } from '@/components/page/usePage';
import { navigate } from '@/managers/navigation';
import type { PageKey } from '@/managers/routeParams';
import { failureText } from '@/net/failureText';
import { now } from '@/platform/clock';
import { type Posted, type Posting, postCase } from './postCase';

/** The confirm button of a review page. Once the case is posted, it only leads on again. */
export const usePosting = (page: PageHandle, go_back_key?: PageKey) => {
  const [posted, setPosted] = useState<Posted>();
  const unansweredSince = useRef<number>(undefined);

  const openNextPage = ({ data, similarTutor }: Posted) =>
    similarTutor
      ? navigate('RecomendTutor', { data, go_back_key, similarTutor })
      : navigate('CreateCaseSuccess', { data, go_back_key });

  const post = async (posting: Posting) => {
    if (posted) return openNextPage(posted);
    const startedAt = now();
    const result = await page.submit(() => postCase(posting, unansweredSince.current), {
      // Whoever left meanwhile could send the same answers again from the page below.
      pays: true,
      onFailure(failure) {
        if (failure.kind === 'noConnection') unansweredSince.current ??= startedAt;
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
