/*
 * Lets a student answer a tutor's application to a case, by contacting or by hiding the tutor.
 * Both answers change the application's type on the server through `decide`, which can check the
 * case's own list when a reply is lost. Contacting first asks whether a chatroom may be created,
 * then makes the match, then opens the chatroom; hiding asks for confirmation first. The requests
 * run through `page.submit`, and what follows depends on its result.
 */
import { useRef } from 'react';
import { failureNotice } from '@/components/dialogs/failureNotice';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { tellingDailyLimit } from '@/marketplace/case/dailyLimit';
import { openStudentChatroom } from '@/marketplace/case/openers';
import { ask, createUniqueID } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import type { ServerRequest } from '@/net/envelope';
import type { Failure } from '@/net/failureText';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Bar, BarButton, type BarProps } from './Bar';
import { mayContact } from './gates';

/** Changes an application's type. After a lost reply, the case tells whether it has changed. */
const decide = (request: ServerRequest<unknown>, CID: number, TID: number, type: number) =>
  askChecked(request, requests.getCaseListStudent({ isFullList: true, CID: [CID] }), ([record]) =>
    Boolean(record?.TutorIDList?.some((entry) => entry.TID === TID && entry.Type === type)),
  );

/**
 * If the reply is lost, the hiding counts as done once the case lists this tutor with the type
 * `hiddenByStudent`.
 */
const hide = (CID: number, TID: number) =>
  decide(
    requests.studentRejectTutor({ CID, TID, RejectReason: null }),
    CID,
    TID,
    ApplicationType.hiddenByStudent,
  );

/**
 * Asks for permission before matching, because the match changes the application. A refusal or a
 * failure at either step is returned as it is, so the caller's `page.submit` receives it.
 */
const pick = async (CID: number, TID: number) => {
  const allowed = await ask(
    requests.getCanCreateChatroom({ CID, isStudentChooseTutor: false, uniqueID: `CM-${createUniqueID()}` }),
  );
  if (allowed.kind !== 'done') return allowed;
  const match = requests.sendCaseMatchRequest({ SID: AppStatusManager.getId() ?? 0, ID: CID, TID });
  const matched = await decide(match, CID, TID, ApplicationType.chatting);
  // The events and the tutor's match total follow a confirmed match only, so a failed attempt is
  // not counted.
  if (matched.kind === 'done') {
    AnalyticsManager.logEvent('C_Student_TutorInfo_CaseMatched');
    AnalyticsManager.logEvent('Funnel_Student_Step_3');
    WebSocketManager.addTutorMultipleNumbers({ TID, type: 'TotalMatched' });
  }
  return matched;
};

/** The student opens a chatroom with an applicant, or hides the application. */
export const ApplicantBar = ({ page, params, TID, tutorName }: BarProps) => {
  const ownKey = usePageKey();
  // Without a key from the previous page, the chatroom gets this page's own key.
  const { CID = 0, caseType, go_back_key = ownKey } = params;
  // The space keeps the two numbers apart: case 1 with tutor 23 gives "1 23", case 12 with tutor 3
  // gives "12 3". Joined directly, both would be "123".
  const match = `${CID} ${TID}`;
  /** The match made last, perhaps while another page was in front: it must not be made and counted again. */
  const made = useRef<string>(undefined);

  const caseSelectTutor = async () => {
    if (!mayContact()) return;
    // After a successful match, a second press skips the request and goes straight to the
    // chatroom. A failed one leaves `made` as it was, so the next press tries again.
    if (made.current !== match && !(await page.submit(() => pick(CID, TID), tellingDailyLimit(page)))) return;
    // Noted before the check below, so that a match made while the student was on another page is
    // remembered too.
    made.current = match;
    // The student may have moved on while the request ran, and opening the chatroom now would pull
    // them away from where they are.
    if (!page.isInFront()) return;
    // The route's case type is looked up among the known ones, and an unknown value becomes
    // undefined.
    openStudentChatroom(
      { CaseType: Object.values(CaseType).find((type) => type === caseType) },
      { caseId: CID, TID, nickName: tutorName, go_back_key, from: 'FromTutorInfo' },
    );
  };

  const sendRejectTutorReuqest = async () => {
    const onFailure = (failure: Failure) => {
      page.openDialog({
        ...failureNotice(t('General.failCancel'), failure),
        middleWord: t('General.confirm'),
      });
      return true as const;
    };
    // A failure opens the dialog from `onFailure`, and the return below then skips the event and
    // the success message.
    const isHidden = await page.submit(() => hide(CID, TID), { onFailure });
    if (!isHidden) return;
    AnalyticsManager.logEvent('C_Student_TutorInfo_CaseRejected');
    page.openDialog({
      title: t('General.reminder'),
      content: t('General.cancelTutorSuccess'),
      middleWord: t('General.confirm'),
      cancel: () => navigate('ChatRoomHistory'),
    });
  };

  // Pressing hide sends nothing yet: the request starts from the dialog's right button.
  const cacelTutor = () =>
    mayContact() &&
    page.openDialog({
      title: t('TutorInfo.giveupTutor'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: sendRejectTutorReuqest,
    });

  return (
    <Bar>
      <BarButton
        flex={3}
        icon="eye_closed"
        outline={Colors.RegularGray}
        text={t('TutorInfo.hide')}
        onPress={cacelTutor}
      />
      <BarButton flex={7} text={t('TutorInfo.contactTutor')} onPress={caseSelectTutor} />
    </Bar>
  );
};
