import { StyleSheet } from 'react-native';
import { remembered } from '@/components/dialogs/remembered';
import { useLoad } from '@/components/loading/useLoad';
import { useWhileOpen } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { goBack, navigate } from '@/managers/navigation';
import type { TutorChatroomParams } from '@/managers/routeParams/chatroom';
import { usePageKey } from '@/managers/useParams';
import { isClosed, isFixedCharge, isMatched, isShortTermCourse } from '@/marketplace/case/caseRules';
import { REFUSAL_FIELDS } from '@/marketplace/case/refusalQuota';
import { ask } from '@/net/ask';
import { CaseType, type MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import type { ChatroomProps } from '@/pages/chatroom/ChatroomProps';
import { TutorRuleCaseView } from '@/pages/confirmcase/guide/ChatroomRules';
import { AppStatusManager } from '@/session/AppStatusManager';
import { TutorMatchFlow } from './MatchFlow';
import { TUTOR_NOTICES } from './notices';
import { useHost } from './useHost';
import { useOtherParty } from './useOtherParty';
import { useVacancyPrompt } from './useVacancyPrompt';

const TutorRules = () => (
  <>
    <TutorRuleCaseView />
    <Paragraph style={styles.footnote}>{t('Tab3_Tutor.TutorChatroomPage.udpate')}</Paragraph>
  </>
);

/** What surrounds a tutor's room: the `room`'s props, and the `layers` of its notices. */
export const useTutorHost = (params: TutorChatroomParams) => {
  const { caseId, tutorId, studentId, studentName, studentInfo, caseDetail, isSkipTnC } = params;
  const host = useHost({ notices: TUTOR_NOTICES, leave: goBack });
  const vacancy = useVacancyPrompt(host);
  const student = useOtherParty(studentName ? null : studentId, studentName);
  const self = useLoad(() => ask(requests.getTutorInfo(['TotalLessonNum', ...REFUSAL_FIELDS]))).value?.[0];
  const pageKey = usePageKey();
  const whileOpen = useWhileOpen();

  const remindOfCourseTerms = async (record: MatchCaseRecord) => {
    if (record.isContinuedCase || isSkipTnC || record.isTutorSideLocked !== false) return;
    const checkbox_key = `TUTOR_CHATROOM_REMIND_${caseId}`;
    if (await whileOpen(remembered(checkbox_key).isDue()))
      navigate('TutorCourseTermsConditionPage', {
        isShowChatroomRemind: true,
        defaultTag: 2,
        checkbox_key,
        go_back_key: pageKey,
      });
  };
  const introduce = async (record: MatchCaseRecord) => {
    await host.showRulesOnce(<TutorRules />);
    await host.showMatchFlowOnce(<TutorMatchFlow record={record} />);
  };
  const updateCaseDetail = async (record: MatchCaseRecord) => {
    if (!sameId(record.TID, AppStatusManager.getId())) return host.popupErrorDialog();
    if (isClosed(record)) return;
    if (isMatched(record)) {
      await host.askForOpinion();
      await vacancy.ask(record);
    }
    host.renewOpinionPrompt();
    if (isShortTermCourse(record)) await remindOfCourseTerms(record);
    else if (isFixedCharge(record) || record.CaseType === CaseType.ordinary) await introduce(record);
  };

  const room: ChatroomProps = {
    caseId,
    tutorId,
    studentId,
    otherName: student.name,
    otherInfo: studentInfo,
    caseDetail,
    selfInfo: self,
    tutorTotalLessonNum: self?.TotalLessonNum,
    updateCaseDetail,
    onNotOwner: host.popupErrorDialog,
  };
  const layers = (
    <>
      {host.layers}
      {vacancy.layer}
    </>
  );
  return { room, layers };
};

const styles = StyleSheet.create({
  footnote: { marginTop: 20, fontSize: Sizes.T8, textAlign: 'right', color: Colors.RegularGray },
});
