/*
 * Assembles the props and overlays of a tutor's chatroom on top of the shared host. When the room
 * reports its case, ownership is checked first, closed cases and failed charges stop there, and a
 * matched case goes through the opinion request and the vacancy question. The page's own
 * `introduce` comes last and receives the host extended with the tutor's rules. The dialogs and
 * the vacancy picker live in `layers`, which has to be rendered beside the room.
 */
import { StyleSheet } from 'react-native';
import { useLoad } from '@/components/loading/useLoad';
import { Sizes } from '@/components/Sizes';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import type { TutorChatroomParams } from '@/managers/routeParams/chatroom';
import { isClosed, isMatched } from '@/marketplace/case/caseRules';
import { REFUSAL_FIELDS } from '@/marketplace/case/refusalQuota';
import { ask } from '@/net/ask';
import { ChargeStatus, type MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import type { ChatroomProps } from '@/pages/chatroom/ChatroomProps';
import { TutorRuleCaseView } from '@/pages/confirmcase/guide/ChatroomRules';
import { AppStatusManager } from '@/session/AppStatusManager';
import { penalty } from '@/session/penalty';
import type { TutorNotices } from './notices';
import { type Host, type HostOptions, useHost } from './useHost';
import { useOtherParty } from './useOtherParty';
import { useVacancyPrompt } from './useVacancyPrompt';

const TutorRules = () => (
  <>
    <TutorRuleCaseView />
    <Paragraph style={styles.footnote}>{t('Tab3_Tutor.TutorChatroomPage.udpate')}</Paragraph>
  </>
);

export interface TutorHost extends Host {
  showTutorRulesOnce(): Promise<void>;
}

interface TutorHostOptions extends HostOptions {
  /**
   * Narrower than in `HostOptions`, because the vacancy prompt also needs `vacancyEvent`.
   */
  notices: TutorNotices;
  /** Shows the page's own notices, unless the room is closed. */
  introduce: (record: MatchCaseRecord, host: TutorHost) => void;
}

/** The props of a tutor's chatroom, and the `layers` that show its notices. */
export const useTutorHost = (
  params: TutorChatroomParams,
  { notices, leave, introduce }: TutorHostOptions,
) => {
  const { caseId, tutorId, studentId, studentName, studentInfo } = params;
  const host = useHost({ notices, leave });
  const vacancy = useVacancyPrompt(host, notices.vacancyEvent);
  // A name from the route saves the request: the null id disables the lookup, and `student.name`
  // is then simply `studentName`.
  const student = useOtherParty(studentName ? null : studentId, studentName);
  // The room gets these through `selfInfo` and reloads them with `onSigned`, so the lesson total
  // and the refusal fields are renewed after a signing.
  const own = useLoad(() => ask(requests.getTutorInfo(['TotalLessonNum', ...REFUSAL_FIELDS])));
  const self = own.value?.[0];

  // The student is compared as well as the tutor: a case of this tutor with someone other than the
  // route's `studentId` also ends in the error dialog.
  const updateCaseDetail = async (record: MatchCaseRecord) => {
    if (!sameId(record.TID, AppStatusManager.getId()) || !sameId(record.SID, studentId))
      return host.popupErrorDialog();
    // After a failed charge, `FeeLock` covers the room: no notice may cover it.
    if (isClosed(record) || record.ChargeStatus === ChargeStatus.failed) return;
    // Awaited one after the other, so the vacancy question doesn't start before the opinion step
    // has finished.
    if (isMatched(record)) {
      await host.askForOpinion();
      // A blocked or banned tutor can't take more students.
      if (penalty.current() === undefined && !AppStatusManager.getBanned()) await vacancy.ask(record);
    }
    // Reached by matched and unmatched cases alike. Spreading `host` works because its functions
    // rely on closures and not on `this`.
    introduce(record, { ...host, showTutorRulesOnce: () => host.showRulesOnce(<TutorRules />) });
  };

  const room: ChatroomProps = {
    caseId,
    tutorId,
    studentId,
    otherName: student.name,
    otherInfo: studentInfo,
    selfInfo: self,
    tutorTotalLessonNum: self?.TotalLessonNum,
    onSigned: own.reload,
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
