/*
 * Reads the stored draft once, completes it with withFirstArea, shows it through CaseDetail and
 * hands it to usePosting when the student confirms.
 */
import { useState } from 'react';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { loggedBack } from '@/managers/loggedBack';
import { useParams } from '@/managers/useParams';
import { CaseDetail } from '@/marketplace/case/detail/CaseDetail';
import { CaseDataManager } from '@/session/CaseDataManager';
import { ReviewPage } from './review/ReviewPage';
import { withFirstArea, withoutUnneededHome } from './review/reviewRules';
import { usePosting } from './review/usePosting';

/** The review of the one-page form. It only shows the case. */
export const ConfirmCase = () => {
  const { specialCase, source, go_back_key } = useParams<'ConfirmCase'>();
  const page = usePage('S_Student_ConfirmCase');
  const [draft] = useState(() => withFirstArea(CaseDataManager.getData()));
  // What is shown and posted as the record has been through withoutUnneededHome, while the
  // posting's address still gets the whole draft.
  const data = withoutUnneededHome(draft);
  const { post, isPosted } = usePosting(page, go_back_key);
  // Any other value, such as "copy" or null, is reported as a normal case.
  const kind = specialCase === 'online' || specialCase === 'group' ? specialCase : 'normal';

  const sendCase = () =>
    post({
      record: data,
      address: draft,
      funnel: { createEvents: ['C_Student_ConfirmCase_Create'], source, kind },
    });
  const back = loggedBack('C_Student_ConfirmCase_Back');
  return (
    <ReviewPage page={page} isPosted={isPosted} onBack={back} onConfirm={sendCase}>
      <CaseDetail data={data} topBackgroundColor={Colors.LogoLight} />
    </ReviewPage>
  );
};
