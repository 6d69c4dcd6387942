import { Image } from 'expo-image';
import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { AlertsFull, type AlertsFullHandle } from '@/components/dialogs/AlertsFull';
import { AlertsModal } from '@/components/dialogs/AlertsModal';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { remembered } from '@/components/dialogs/remembered';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { usePage } from '@/components/page/usePage';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { hostedPicture } from '@/net/hostedPicture';
import { type GuideHandle, ModalChatroomGuide } from '@/pages/confirmcase/guide/ModalChatroomGuide';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import type { SideNotices } from './notices';
import { askForOpinion, renewOpinionPrompt } from './opinion';

const NOT_THE_OWNER = -9998;
const READING_SECONDS = 10;

export interface HostOptions {
  notices: SideNotices;
  /** Called by the phone's back button, and when the room turns out to belong to another user. */
  leave: () => void;
}

/** The dialogs and notices that every chatroom page can show. The page renders `layers` beside its room. */
export const useHost = ({ notices, leave }: HostOptions) => {
  const { dialog, openDialog } = usePage();
  const fullScreen = useRef<AlertsFullHandle>(null);
  const guide = useRef<GuideHandle>(null);
  useHardwareBack(leave);

  return {
    layers: (
      <>
        <AlertsModal ref={dialog} />
        <AlertsFull ref={fullScreen} />
        <ModalChatroomGuide ref={guide} />
      </>
    ),
    openDialog,
    closeDialog: () => dialog.current?.closeModal(),
    askForOpinion: () => askForOpinion(notices, openDialog),
    renewOpinionPrompt: () => renewOpinionPrompt(notices),

    popupErrorDialog: () =>
      openDialog({
        ...errorDialog(PreLoadDataManager.getErrorMessage(NOT_THE_OWNER), leave),
        cancelable: false,
      }),

    /** Resolves once the user has read the rules, now or on an earlier visit. */
    async showRulesOnce(rules: ReactNode): Promise<void> {
      const notice = remembered(notices.keys.rules);
      if (!(await notice.isDue())) return;
      await new Promise<void>((onRead) =>
        fullScreen.current?.openModal({
          title: t(notices.rulesTitle),
          titleRight: (
            <Image alt="" source={hostedPicture('icon_chatroom_rule_alert.png')} style={styles.sign} />
          ),
          content: rules,
          padding: false,
          cancelable: false,
          time: READING_SECONDS,
          middleWord: t('General.confirm2'),
          middleOnPress: onRead,
        }),
      );
      notice.neverAgain();
    },

    /** Explains once how a match comes about: in pictures, or in `steps` where the pictures are switched off. */
    async showMatchFlowOnce(steps: ReactNode): Promise<void> {
      const notice = remembered(notices.keys.matchFlow);
      if (!(await notice.isDue())) return;
      if (AsyncStorageManager.getFirebaseConfig(notices.illustration))
        return guide.current?.openModal({ closeAction: notice.neverAgain });
      openDialog({
        title: t(notices.matchFlowTitle),
        content: steps,
        padding: false,
        cancelable: false,
        middleWord: t(notices.matchFlowWord),
        middleOnPress: notice.neverAgain,
      });
    },
  };
};

export type Host = ReturnType<typeof useHost>;

const styles = StyleSheet.create({
  sign: { width: 17, height: 17 },
});
