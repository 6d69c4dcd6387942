/*
 * Assembles what a student's chatroom needs: the props for the room and the overlays shown beside
 * it. Data flows in from the route params and two lookups, and the room reports its case through
 * `updateCaseDetail`, which picks the dialog to show. A ban on the tutor can surface from that
 * callback, from the lookup's arrival or from a failed cancellation, and all three go through
 * `warnOfBan`. The warning, the sheet of reasons and the room work together through refs, so
 * `layers` must be rendered for any of the dialogs to open.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { useLoad } from '@/components/loading/useLoad';
import { CaseType } from '@/data/caseKinds';
import { sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { goBack, goBackTo } from '@/managers/navigation';
import type { StudentChatroomParams } from '@/managers/routeParams/chatroom';
import {
  isBeingArranged,
  isClosed,
  isMatched,
  isShortTermCourse,
  isTeaching,
} from '@/marketplace/case/caseRules';
import { ask } from '@/net/ask';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import type { ChatroomHandle, ChatroomProps } from '@/pages/chatroom/ChatroomProps';
import { StudentRuleCaseView } from '@/pages/confirmcase/guide/ChatroomRules';
import { CancelReasons } from '@/pages/confirmcase/more/CancelReasons';
import { AppStatusManager } from '@/session/AppStatusManager';
import { StudentMatchFlow } from './MatchFlow';
import { STUDENT_NOTICES } from './notices';
import { useHost } from './useHost';
import { useOtherParty } from './useOtherParty';

const TUTOR_FIELDS = [
  'Major',
  'expected_salary',
  'University',
  'University_Other',
  'Sex',
  'Education_level',
] as const;

/** The props of a student's chatroom, and the `layers` that show its notices. */
export const useStudentHost = (params: StudentChatroomParams) => {
  const { caseId, TID, nickName, tutorInfo, go_back_key } = params;
  const host = useHost({ notices: STUDENT_NOTICES, leave: () => goBackTo(go_back_key) });
  const tutor = useOtherParty(TID, nickName);
  const profile = useLoad(() => ask(requests.getTutorInfoList({ TID: [TID], FieldID: [...TUTOR_FIELDS] })), {
    // The list of chats doesn't know the name of a school that isn't on the list of universities.
    enabled: !tutorInfo || tutorInfo.University === 'Other',
  });
  // Used in both directions: `warnOfBan` reads the current case from it, and the chosen reasons
  // are sent to it as a command.
  const chatroom = useRef<ChatroomHandle>(null);
  const reasons = useRef<ModalHandle>(null);
  /** True once the student cancels the case from the ban's warning. Closing the warning otherwise leaves the room. */
  const isCancelling = useRef(false);

  /** The student would wait for this tutor in vain. */
  const offerToCancel = () => {
    // Reset for each warning. After a failed cancellation the flag is still true, and closing the
    // new warning would then not leave the room.
    isCancelling.current = false;
    host.openDialog({
      title: t('Modal.tip'),
      content: t('Tab3_Student.StudentChatRoomPage.Tutorbanned_desp'),
      cancelable: false,
      disabledCloseModal: true,
      // With the flag set, the `||` stops before `goBack()`, so the room stays mounted to carry
      // out the cancellation.
      cancel: () => isCancelling.current || goBack(),
      leftWord: t('General.confirm'),
      leftOnPress: host.closeDialog,
      rightWord: t('Modal.canceltuition'),
      // The warning isn't closed here: that happens in `setValue`, once a reason has been chosen.
      rightOnPress: () => reasons.current?.openModal(),
    });
  };
  /** True if the tutor is banned and no lessons are agreed on yet. Closed rooms can be read as ever. */
  const warnOfBan = (record = chatroom.current?.record()): boolean => {
    // While the ban lookup is pending `isBanned` is false, and without a record nothing can be
    // judged, so both cases give false.
    const isWarned = tutor.isBanned && record !== undefined && !isClosed(record) && !isTeaching(record);
    if (isWarned) offerToCancel();
    return isWarned;
  };
  // `warnOfBan` is new on each render. As a dependency of the effect it would reopen the warning
  // on every render while the tutor is banned; as an effect event it runs when `isBanned` changes
  // and still sees current values.
  const onBan = useEffectEvent(() => warnOfBan());
  useEffect(() => {
    if (tutor.isBanned) onBan();
  }, [tutor.isBanned]);

  // The match flow waits for the rules to be read, so the two notices don't cover each other.
  const introduce = async (record: MatchCaseRecord) => {
    const isCourse = isShortTermCourse(record);
    host.renewOpinionPrompt();
    await host.showRulesOnce(<StudentRuleCaseView kind={isCourse ? 'course' : 'other'} />);
    if (isCourse || record.CaseType === CaseType.olderFixedCharge)
      await host.showMatchFlowOnce(<StudentMatchFlow record={record} />);
  };
  // The order matters: a foreign case ends with the error, a ban hides the other notices, and then
  // the status decides. A case that is neither matched nor being arranged shows nothing.
  const updateCaseDetail = (record: MatchCaseRecord) => {
    if (!sameId(record.SID, AppStatusManager.getId())) return host.popupErrorDialog();
    if (warnOfBan(record)) return;
    if (isMatched(record)) host.askForOpinion();
    else if (isBeingArranged(record)) introduce(record);
  };

  const room: ChatroomProps = {
    ref: chatroom,
    caseId,
    tutorId: TID,
    studentId: Number(AppStatusManager.getId()),
    otherName: tutor.name,
    otherInfo: profile.value?.[0] ?? tutorInfo,
    updateCaseDetail,
    onNotOwner: host.popupErrorDialog,
    // The wrapper passes no argument, so `warnOfBan` falls back to the record that the room holds.
    onCancelFailed: () => warnOfBan(),
  };
  const layers = (
    <>
      {host.layers}
      <CancelReasons
        ref={reasons}
        withoutTimeClash
        isNotAllowToClose
        setValue={(chosen) => {
          // Must be set before `closeDialog()`, because closing runs the warning's `cancel`, which
          // would otherwise leave the room before the command is sent.
          isCancelling.current = true;
          host.closeDialog();
          chatroom.current?.chatroomMore({ action: 'cancelCase', reasons: chosen });
        }}
      />
    </>
  );
  return { room, layers };
};
