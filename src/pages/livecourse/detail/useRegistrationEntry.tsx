/*
 * Takes a tap on the register button through its checks to the order form. A single course goes
 * straight on, while a master course first has the reader pick an open option. Then the survey, if
 * it is due, holds the chosen course in state until its callback leads on; otherwise the form
 * opens at once. The page has to render the returned layers, because the picker's ref and the
 * survey live in them.
 */
import { useRef, useState } from 'react';
import { ModalSurveyQuestion } from '@/components/dialogs/ModalSurveyQuestion';
import { useBusy } from '@/components/page/useBusy';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { Text } from '@/components/text/Text';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { subCourseChoice } from '@/marketplace/course/courseTimes';
import { isOpenForRegistration } from '@/marketplace/course/registration';
import type { CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { funnelOf } from '../common/coursePrice';
import type { CourseOnOffer } from '../common/loading';
import { pickOption } from '../common/pickOption';
import { words } from '../common/words';
import { admitsNewcomer } from '../order/paying';
import { QuotaHint } from './TopSection';

/** Stores the key of the last survey that this phone has shown. */
const LIVE_COURSE_QUESTION = 'LIVE_COURSE_QUESTION';

/** Whether to show the survey now. True only once for each survey. */
const takeSurveyTurn = async (): Promise<boolean> => {
  const Key = AppStatusManager.getLiveCourseQuestion()?.Key;
  // No survey, or one whose key is already stored, takes no turn, and the order form opens
  // directly.
  if (!Key || (await AsyncStorageManager.get(LIVE_COURSE_QUESTION)) === Key) return false;
  // Saved before the survey opens, so closing it without an answer still uses up the turn.
  await AsyncStorageManager.save(LIVE_COURSE_QUESTION, Key);
  return true;
};

/** Leads from the register button to the order form, past the choice of an option and the survey. */
export const useRegistrationEntry = (page: PageHandle, offer?: CourseOnOffer | null) => {
  const pageKey = usePageKey();
  // A page opened from another course's page gets that page's key and passes it on; otherwise this
  // page's own key is used.
  const { go_back_key = pageKey } = useParams<'StudentLiveTutorialDetailPageV2'>();
  const picker = useRef<ModalBottomSelectorHandle>(null);
  const [, whileBusy] = useBusy();
  /** The course to order once the survey is closed. */
  const [surveyed, setSurveyed] = useState<CourseRecord>();

  const switchToRegisterPage = (chosen: CourseRecord) => {
    AnalyticsManager.logEvent('C_Student_LiveTutorial_Register');
    // The funnel comes from the course on offer and not from the chosen option, so this step lines
    // up with the first step, which was logged for that course. The code is the option's.
    AnalyticsManager.logEvent(`${funnelOf(offer?.course ?? chosen)}_S2`, { Code: chosen.Code });
    push('StudentTutorialRegisterPage', { courseInfo: chosen, CourseCode: chosen.Code, go_back_key });
  };

  // Reading and writing the stored key takes time, so this runs under whileBusy. Setting the
  // course is what opens the survey.
  const checkLiveCourseQuestion = (chosen: CourseRecord) =>
    whileBusy(async () => ((await takeSurveyTurn()) ? setSurveyed(chosen) : switchToRegisterPage(chosen)));

  const onClickRegisterTutorial = () => {
    if (!offer || !admitsNewcomer(page, offer.course)) return;
    const { course, options } = offer;
    // A missing deadline counts as 0 and so as past. A deadline equal to the current time has
    // passed too.
    if ((course.RegisterDeadline ?? 0) <= serverTime()) return page.showError(words('full'));
    if (!course.isMasterCourse) return checkLiveCourseQuestion(course);
    // Options are filtered at the moment of the tap, so one that has closed since the page loaded
    // is not offered.
    pickOption(picker.current, {
      options: options.filter((option) => isOpenForRegistration(option, serverTime())),
      // Both names carry the same words; the styled one adds the quota hint.
      nameOf: (option) => ({
        name: subCourseChoice(option),
        styledName: (
          <Text style={{ fontSize: Sizes.T7 }}>
            {subCourseChoice(option)}
            <QuotaHint course={option} />
          </Text>
        ),
      }),
      onPick: checkLiveCourseQuestion,
    });
  };

  const layers = (
    <>
      <ModalBottomSelector ref={picker} />
      <ModalSurveyQuestion
        visible={Boolean(surveyed)}
        config={AppStatusManager.getLiveCourseQuestion() ?? undefined}
        onRequestClose={() => setSurveyed(undefined)}
        callback={() => surveyed && switchToRegisterPage(surveyed)}
      />
    </>
  );
  return { onClickRegisterTutorial, layers };
};
