/*
 * Sends the application and leads the tutor on afterwards. `send` applies without a chat;
 * `specialApplyCase` first checks the profile and asks in a dialog, whose confirmation reaches the
 * same `applyCase` with the chat switched on. Success forgets the draft and moves to the next
 * page, while a failure is explained by `tellFailure`. `loadOpenChatStatus` must have found a
 * method before a chat can be offered, and that method is also sent along with the application.
 */
import { useRef, useState } from 'react';
import type { AlertsHandle } from '@/components/dialogs/Alerts';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { tellLater } from '@/components/dialogs/tellLateFailure';
import type { Load } from '@/components/loading/useLoad';
import { useAsk, useWhileOpen } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { isGroupCase, isManualCase } from '@/marketplace/case/caseRules';
import { openTutorChatroom } from '@/marketplace/case/openers';
import type { Wallet } from '@/marketplace/money/balance';
import { loadWallet } from '@/marketplace/money/loading';
import { failureCode } from '@/net/failureText';
import { type CaseRecord, OpenChatMethod } from '@/net/records';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { depositCover } from '../deposit/deposit';
import { encourageBindCard, type WalletWays } from '../deposit/depositDialogs';
import { replyOf, submissionProblem } from './application';
import { incompleteProfileDialog, passQuestion } from './passDialogs';
import { profileGaps } from './profileGaps';
import { tellFailure } from './refusedApplication';
import { sendApplication } from './sendApplication';
import { introLabelOf } from './TextRows';
import type { ApplicationForm } from './useApplication';

const EDUCATION_TAB = 1;

interface Sender {
  record: CaseRecord;
  form: ApplicationForm;
  wallet: Load<Wallet>;
  closeModal: () => void;
  onApplied: () => void;
  /** Open the wallet's pages, and the form again afterwards. */
  walletWays: (bindEvent: string) => WalletWays;
}

/** The two ways to send an application, and what follows from the server's answer. */
export const useSending = ({
  record,
  form: { application, profile, complete, forgetDraft },
  wallet,
  closeModal,
  onApplied,
  walletWays,
}: Sender) => {
  const ask = useAsk();
  const whileOpen = useWhileOpen();
  const pageKey = usePageKey();
  // If the route brought no key, this page's own is used. It is handed on to the chatroom.
  const { go_back_key = pageKey } = useParams<'CaseInfo'>();
  const [isSending, whileSending] = useBusy();
  const [openChatMethod, setOpenChatMethod] = useState<number>(OpenChatMethod.none);
  const dialog = useRef<AlertsModalHandle>(null);
  const toast = useRef<AlertsHandle>(null);

  // The ref is null once the form is unmounted. The text then goes through `tellLater` with the
  // case's ID, as the tutor may be looking at something else by then.
  const tell = (text: string) =>
    toast.current
      ? toast.current.startAlert(text)
      : tellLater(t('Tab2_Tutor.TutorApplyCase.late', { caseId: record.ID, text }));
  const leaveFor = (event: string, open: () => void) => () => {
    AnalyticsManager.logEvent(event);
    closeModal();
    open();
  };

  const loadOpenChatStatus = async () => {
    // Reset before asking, so `mayChatNow` is false while the request runs and stays false after
    // any failure other than the one handled below.
    setOpenChatMethod(OpenChatMethod.none);
    const outcome = await ask(requests.getTutorOpenChatStatus(record.ID, isGroupCase(record)));
    // Success stands for the priority pass, while the tutor's own pass is reported as a failure
    // with its code. A failed outcome can therefore still allow a chat.
    if (outcome.kind === 'done') setOpenChatMethod(OpenChatMethod.priorityPass);
    else if (failureCode(outcome) === OpenChatMethod.pass) setOpenChatMethod(OpenChatMethod.pass);
  };

  /** The introduction may be missing only because the profile hasn't loaded: say that instead. */
  const tellProfileMissing = () => {
    tell(t(`Tab2_Tutor.TutorApplyCase.${profile.failed ? 'profileFailed' : 'profileLoading'}`));
    if (profile.failed) profile.reload();
  };
  const isValidSubmission = () => {
    // Judges the application as the form shows it now. `complete` may read the profile again
    // later, but the check isn't repeated on that.
    const problem = submissionProblem(record, replyOf(application));
    // A value of null is a finished load without a tutor, so it gets the ordinary message.
    if (problem === 'fillPersonal' && (profile.value === undefined || profile.pending)) tellProfileMissing();
    else if (problem) tell(t(`Tab2_Tutor.TutorApplyCase.${problem}`, { label: introLabelOf(record) }));
    return !problem;
  };

  const currentWallet = async () => {
    // A wallet that is loading or has failed is loaded again. If that doesn't work, the older
    // value serves, and it may be undefined.
    if (wallet.value && !wallet.pending && !wallet.failed) return wallet.value;
    const loaded = await loadWallet();
    return loaded.kind === 'done' ? loaded.value : wallet.value;
  };

  // `openChat` is the outcome and not the wish: if a chat was asked for but the case shows none,
  // it is false and the plain success page follows.
  const goOn = async (openChat: boolean) => {
    AnalyticsManager.logEvent('Funnel_Tutor_Step_3');
    AnalyticsManager.logEvent('fb_mobile_add_to_wishlist');
    const means = await whileOpen(currentWallet());
    // An unknown wallet or a manual case counts as nothing missing, which skips the reminder.
    const missingBalance = means && !isManualCase(record) ? depositCover(means, record).missingBalance : 0;
    closeModal();
    onApplied();
    // A missing balance goes first, even if the chat has been opened.
    if (missingBalance > 0) return navigate('TutorApplyCaseSuccessRemind', { missingBalance });
    if (!openChat) return navigate('TutorApplyCaseSuccess');
    const tutorId = Number(AppStatusManager.getId());
    openTutorChatroom(record, {
      caseId: record.ID,
      studentId: record.SID,
      tutorId,
      go_back_key,
      from: 'fromTutorApplyCase',
    });
  };

  const applyCase = (openChat: boolean) => {
    AnalyticsManager.logEvent('C_Tutor_Case_Apply_Submit_NoCheck');
    // With a chat, this check has already run in `specialApplyCase`, before the tutor was asked.
    if (!openChat && !isValidSubmission()) return;
    whileSending(async () => {
      const { reply, saveToProfile } = await complete();
      const { Provide_exes, Provide_pp, Provide_note } = reply;
      // Keeps the places of the case's first two subjects in the log. For subjects a and b with
      // only b chosen, this gives [undefined, 'b'], logged as ",b".
      const chosen = [0, 1].map((place) =>
        reply.Subject_chosen?.find((id) => id === record.Subject?.[place]),
      );
      AnalyticsManager.logEvent('C_Tutor_Case_Apply_Submit', {
        Provide_exes,
        Provide_pp,
        Provide_note,
        Subject_chosen: chosen.join(),
      });
      const sent = sendApplication(record.ID, reply, openChat, openChatMethod);
      // Gets the promise before it has settled, so the profile's texts are saved alongside the
      // application and don't delay it.
      saveToProfile(sent);
      const outcome = await sent;
      // A tutor who has left the case meanwhile still learns of a failure, but is not led anywhere.
      if (outcome.kind !== 'done')
        return tellFailure(outcome, { dialog: dialog.current, tell, leaveFor, loadOpenChatStatus });
      // Reached only after success; a refused application keeps its draft for another try.
      forgetDraft();
      await goOn(outcome.value.hasOpenedChat);
    });
  };

  const editProfile = () => {
    closeModal();
    navigate('TutorEditProfilePage', { type: EDUCATION_TAB, completedProfile: true });
  };
  const spendPass = () => {
    const isOwnPass = openChatMethod === OpenChatMethod.pass;
    // Only the tutor's own pass is held back for the deposit here. If the wallet is unknown, the
    // application goes on, and the server may still answer that a deposit is needed.
    if (isOwnPass && wallet.value && !depositCover(wallet.value, record).isCovered)
      return dialog.current?.openModal(encourageBindCard(walletWays('Fast-chat-bindcard')));
    AnalyticsManager.logEvent(isOwnPass ? 'Fast_chat' : 'Fast-chat');
    applyCase(true);
  };
  const specialApplyCase = () => {
    AnalyticsManager.logEvent('Fast_chat_popup');
    if (!isValidSubmission()) return;
    whileSending(async () => {
      const { value } = await profile.settled();
      // Only `undefined` stops here. A null profile goes on as an empty one, so the tutor is sent
      // to fill it in.
      if (value === undefined) return tellProfileMissing();
      const gaps = profileGaps(value ?? {}, record);
      const passes = value?.SignInInfo?.tevrinPass ?? 0;
      dialog.current?.openModal(
        gaps.length > 0
          ? incompleteProfileDialog(gaps, editProfile)
          : passQuestion(openChatMethod, passes, () => dialog.current?.closeModal(), spendPass),
      );
    });
  };

  return {
    dialog,
    toast,
    isSending,
    mayChatNow: openChatMethod !== OpenChatMethod.none,
    loadOpenChatStatus,
    send: () => applyCase(false),
    specialApplyCase,
  };
};
