/*
 * Holds an editable copy of the stored draft and shows it as a head and rows. Changes come from
 * the sex selector, the edit page's callback and the student's profile, and all of them are merged
 * through change. Confirming checks for a missing answer before posting, and going back hands the
 * edited data to the page that opened the review.
 */
import { useRef, useState } from 'react';
import { usePage } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import type { EditableRow } from '@/managers/routeParams/createcase';
import { useParams } from '@/managers/useParams';
import type { CaseDraft } from '@/net/records';
import { CaseDataManager } from '@/session/CaseDataManager';
import { noteDialog } from './explanations';
import { ReviewHead } from './review/ReviewHead';
import { ReviewPage } from './review/ReviewPage';
import { ReviewRows } from './review/ReviewRows';
import { missingAnswer, withoutUnneededHome } from './review/reviewRules';
import { usePosting } from './review/usePosting';
import { useOwnProfile } from './useOwnProfile';

const CREATE_EVENTS = ['C_Student_ConfirmCase_Create', 'C_Student_ConfirmCaseV2_Create'];

/** The wizard's review, where the student can still change every answer. */
export const ConfirmCaseV2 = () => {
  const { specialCase, source, go_back_key, callback } = useParams<'ConfirmCaseV2'>();
  const page = usePage('S_Student_ConfirmCaseV2');
  const isCopy = specialCase === 'copy';
  // The copy keeps changes on this page from replacing fields of the object that CaseDataManager
  // holds.
  const [data, setData] = useState(() => ({ ...CaseDataManager.getData() }));
  const { post, isPosted } = usePosting(page, go_back_key);
  /** False while the profile still sets the student's sex, which the wizard or an earlier case has left open. */
  const isSexSettled = useRef(data.StudentSex !== '');

  // Merges into the latest state and not into the rendered data, because the profile and the edit
  // page can call this long after the render that created it.
  const change = (changes: Partial<CaseDraft>) => setData((held) => ({ ...held, ...changes }));
  useOwnProfile('once', ({ Sex }) => {
    if (!isSexSettled.current) change({ StudentSex: Sex ?? '' });
  });
  // Clearing the choice to an empty string lets a profile that arrives later fill it in again.
  const onStudentSexClicked = (StudentSex: string) => {
    isSexSettled.current = StudentSex !== '';
    change({ StudentSex });
  };
  const onRowItemClick = (type: EditableRow) => {
    AnalyticsManager.logEvent(`C_Student_ConfirmCaseV2_Edit_${type}`);
    // Leave out the student's sex, which the profile may have set while the edit was open.
    const takeEdit = ({ StudentSex, ...edited }: CaseDraft) => change(edited);
    navigate('ConfirmCaseEdit', { type, data, from: 'ConfirmCase', callback: takeEdit });
  };
  const sendCase = () => {
    // A missing answer opens a dialog that names it, and nothing is posted.
    const missing = missingAnswer(data);
    if (missing) return page.openDialog(noteDialog('Modal.err', missing));
    // From here on a late profile can no longer change the sex on the page, which would then
    // differ from the posted case.
    isSexSettled.current = true;
    post({
      record: withoutUnneededHome(data),
      address: data,
      funnel: { createEvents: CREATE_EVENTS, source, kind: 'normal' },
    });
  };
  // The callback gets the data as edited here, so the wizard can continue with the same answers.
  // It is optional, as a copied case is opened without one.
  const back = () => {
    AnalyticsManager.logEvent('C_Student_ConfirmCaseV2_Back');
    goBack();
    callback?.(data);
  };
  // The price appears once: in the rows for a copied case, in the head for the others.
  return (
    <ReviewPage page={page} isPosted={isPosted} onBack={back} onConfirm={sendCase}>
      <ReviewHead data={data} showsPrice={!isCopy} />
      <ReviewRows data={data} showsPrice={isCopy} onEdit={onRowItemClick} onSex={onStudentSexClicked} />
    </ReviewPage>
  );
};
