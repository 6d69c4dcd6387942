/*
 * Shows all questions of a new case as rows of one form. useForm holds the answers, and its result
 * is spread into each row, so the rows read and change the same form. Sending first looks for a
 * refusal, then starts a draft from the form and the route's parameters, and finally pushes a
 * review page.
 */
import { useState } from 'react';
import { ButtonText } from '@/components/buttons/ButtonText';
import { showToast } from '@/components/dialogs/showToast';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { CaseType, LessonMode } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { goBack, push } from '@/managers/navigation';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { usePageKey, useParams } from '@/managers/useParams';
import { ModalStudentApplyCaseInstruction } from '@/marketplace/case/guides/ModalStudentApplyCaseInstruction';
import { HighlightMessage } from '@/marketplace/notices/HighlightMessage';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { DailyLimitCheck } from './DailyLimitCheck';
import { listOf, startDraft } from './draft';
import { draftOf, missingAnswer, refusalOf } from './form/formState';
import { Benefits, InvitedTutors } from './form/introduction';
import { HoursRow, LessonsRow, RequestsRow, TimeRow } from './form/lessonRows';
import { PriceRow } from './form/PriceRow';
import { AreaRow, MethodRow, ModeRow, StreetRow } from './form/placeRows';
import { LanguageRow, LevelRow, SexRow, SubjectRow } from './form/subjectRows';
import { logTap, useForm } from './form/useForm';
import { goHome, leavesToHome } from './leaving';
import { OpenerPicture } from './OpenerPicture';

/**
 * specialCase wins over caseType: an online short-term course gets the online title.
 */
const titleOf = ({ specialCase, caseType }: NewCaseParams): string => {
  if (specialCase === 'online') return t('Tab2_Student.CreateCase.titleOnlineCourse');
  if (specialCase === 'group') return t('Tab2_Student.CreateCase.titleGroupTutoring');
  return t(
    `Tab2_Student.CreateCase.${caseType === CaseType.shortTermCourse ? 'setRequest' : 'courseSetting'}`,
  );
};

/** Creates a case on a single page. */
export const CreateCase = () => {
  const params = useParams<'CreateCase'>();
  const { specialCase, source = '' } = params;
  const page = usePage('S_Student_CreateCase');
  // The key of this page travels with the review, which passes it on to usePosting.
  const go_back_key = usePageKey();
  const row = useForm(page, params);
  // Tutors named by the route take precedence, and an absent or empty TID falls back to the list
  // in SearchCaseManager. The list is read once, so later changes there don't alter the
  // invitations of an open form.
  const [tutorList] = useState(() => listOf(params.TID || SearchCaseManager.getTutorList()));
  const [showInstruction, setShowInstruction] = useState(false);
  const hasTutors = tutorList.length > 0;
  const isOnline = specialCase === 'online';

  const sendCase = () => {
    // A refusal is a translation key. It is shown as a toast and the student stays on the form,
    // with no draft started.
    const refusal = refusalOf(row.form);
    if (refusal) return showToast(t(refusal));
    // The draft has to be started before the push, since the route carries only the key, the kind
    // and the source, not the case itself. TutorIDList comes after the spread so that it overrides
    // any such field from draftOf.
    startDraft({ ...draftOf(row.form, params), TutorIDList: tutorList });
    logTap('Preview');
    push(isOnline ? 'ConfirmCaseOld' : 'ConfirmCase', {
      go_back_key,
      specialCase: specialCase ?? null,
      source,
    });
  };
  // Goes home when leavesToHome says so or when the promotion page opened the form, and otherwise
  // returns to the previous page.
  const back = () => {
    logTap('Back');
    if (leavesToHome(params) || params.from === 'StudentPromotePage') goHome();
    else goBack();
  };
  const explain = () => setShowInstruction(true);

  // The send button turns grey while an answer is missing but can still be pressed, because the
  // press is what tells the student the reason. An online case has no rows for method, area and
  // street. A price range is offered only if defaultPrice is absent or negative: undefined becomes
  // -1 and offers it, while 0 or 200 does not.
  return (
    <Page
      isForm
      page={page}
      title={titleOf(params)}
      header={{
        headerRight: <HeaderWord isUnderlined tx="Tab2_Student.CreateCase.instruction" onPress={explain} />,
      }}
      onBack={back}
      footer={
        <ButtonText
          text={t(hasTutors ? 'Case.contact' : 'Case.send')}
          style={{ backgroundColor: missingAnswer(row.form) ? Colors.LightGray : Colors.SecondaryOrange }}
          onPress={sendCase}
        />
      }
    >
      <HighlightMessage id="createCase" />
      <PageScroll>
        {params.caseType === CaseType.shortTermCourse && <Benefits />}
        {hasTutors && <InvitedTutors tutorList={tutorList} />}
        <SubjectRow {...row} />
        <LanguageRow {...row} />
        <LevelRow {...row} />
        <SexRow {...row} />
        <ModeRow
          {...row}
          isGroupOnly={specialCase === 'group'}
          isForGroup={params.tutorialMode2 === LessonMode.group}
        />
        {!isOnline && <MethodRow {...row} />}
        {!isOnline && <AreaRow {...row} />}
        {!isOnline && <StreetRow {...row} />}
        <LessonsRow {...row} />
        <HoursRow {...row} />
        <PriceRow {...row} offersRange={(params.defaultPrice ?? -1) < 0} hasTutors={hasTutors} />
        <TimeRow {...row} />
        <RequestsRow {...row} />
      </PageScroll>
      <ModalStudentApplyCaseInstruction
        source="CreateCase"
        needShow={showInstruction}
        showStudentApplyCaseInstrcution={setShowInstruction}
      />
      <OpenerPicture imageUrl={params.imageUrl} />
      <DailyLimitCheck />
    </Page>
  );
};
