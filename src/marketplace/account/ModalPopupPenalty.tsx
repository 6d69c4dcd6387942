/*
 * Shows blocked tutors a notice from which they can ask to be unblocked and can either close it or
 * leave the app. The block lives in the `penalty` store, to which the notice subscribes, so an
 * accepted request switches the open notice to its second text. The caller decides whether it can
 * be closed. `PenaltyNotice` wraps it in a closable form that opens by itself on news from the
 * store.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { DialogButton, type DialogButtonProps } from '@/components/dialogs/DialogButton';
import { DialogTitle } from '@/components/dialogs/DialogParts';
import { Modals } from '@/components/layers/Modals';
import { BusyLayer } from '@/components/page/BusyLayer';
import { useSubmit } from '@/components/page/useSubmit';
import { AlertBoxStyles } from '@/components/sharedStyles';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { LoginManager } from '@/managers/LoginManager';
import { startOver } from '@/managers/navigation';
import { pushToken } from '@/managers/pushToken';
import { requests } from '@/net/requests';
import { WebSocketManager } from '@/net/WebSocketManager';
import { deviceOS } from '@/platform/device';
import { exitApp } from '@/platform/hardwareBack';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AccountBlock, penalty } from '@/session/penalty';

/**
 * Logs out on an iPhone, where an app can't close itself. The server isn't told, and notifications still come for the
 * tutor.
 */
const logout = (): void => {
  AnalyticsManager.logEvent('C_Tutor_Penalty_Leave');
  // Read first, because the id belongs to the login that the next line resets. It is still needed
  // to register the push token.
  const tutorId = AppStatusManager.getId();
  LoginManager.resetLoginInfo();
  if (tutorId) pushToken.addToken(tutorId);
  WebSocketManager.disconnectWebSocket();
  startOver('StartPage');
};

/** Android only moves the app to the back: without its page, the notice isn't there when the tutor returns. */
const leave = (closePage: () => void): void => {
  // Platforms other than Android take the `logout` path, which ends on the start page and doesn't
  // call `closePage`.
  if (deviceOS() === 'android') {
    closePage();
    exitApp();
  } else logout();
};

/**
 * `kind` stands before the spread, so a caller can make the button primary. Each choice takes an
 * equal share of the row: one fills it, two get half each.
 */
const Choice = (button: DialogButtonProps) => (
  <View style={styles.button}>
    <DialogButton kind="secondary" {...button} />
  </View>
);

interface ModalPopupPenaltyProps {
  /**
   * Not enough on its own: without a block in the store the notice stays hidden.
   */
  showPenalty: boolean;
  /** If false, the tutor can only leave the app. */
  isClosable: boolean;
  /**
   * Called by the close button, by cancelling a closable notice, and on Android before the app is
   * left.
   */
  onClose: () => void;
}

/** Tells a tutor of the block for sending a phone number, and covers the page. */
export const ModalPopupPenalty = ({ showPenalty, isClosable, onClose }: ModalPopupPenaltyProps) => {
  // Undefined means that there is no block. The subscription renders the notice again when the
  // store changes, even if the change comes from elsewhere.
  const block = useSyncExternalStore(penalty.subscribe, penalty.current);
  const hasAsked = block === AccountBlock.unblockRequested;
  const dialog = useRef<AlertsModalHandle>(null);
  const { submit, waiting } = useSubmit(dialog);
  const sendUnblockRequest = async () => {
    const Block = AccountBlock.unblockRequested;
    // The store changes only after `submit` reports success. Then `hasAsked` becomes true, the
    // text changes and the request button disappears. After a failure the button stays for another
    // try.
    if (await submit(requests.updateAccountInfo({ Block }))) penalty.set(AppStatusManager.getId(), Block);
  };
  const title = t(hasAsked ? 'Modal.unblocking' : 'Modal.tempblock');
  return (
    <Modals
      isVisible={showPenalty && block !== undefined}
      label={title}
      cancel={isClosable ? onClose : undefined}
      justifyContent="center"
    >
      <View style={[AlertBoxStyles.alertBox, styles.card]}>
        <DialogTitle title={title} titleRight={<Icon name="icon_alert_orange" size={20} />} />
        {hasAsked ? (
          <Paragraph style={styles.centred}>{t('Modal.unblockcontent')}</Paragraph>
        ) : (
          <>
            <Paragraph>{t('Modal.unblockcontent2')}</Paragraph>
            <Paragraph style={styles.heading}>{t('Modal.note')}</Paragraph>
            <Paragraph>{t('Modal.notecontent')}</Paragraph>
          </>
        )}
        <View style={styles.buttons}>
          {!hasAsked && <Choice kind="primary" word={t('Modal.unblock')} onPress={sendUnblockRequest} />}
          {isClosable ? (
            <Choice word={t('General.close')} onPress={onClose} />
          ) : (
            <Choice word={t('Modal.leave')} onPress={() => leave(onClose)} />
          )}
        </View>
        <BusyLayer waiting={waiting} />
      </View>
      <AlertsModal ref={dialog} />
    </Modals>
  );
};

/** The same for a tutor who has left the chatroom, or has just logged in. */
export const PenaltyNotice = () => {
  // Kept apart from the store, since the tutor may close the notice while the block lasts.
  const [isOpen, setIsOpen] = useState(false);
  // News opens the notice if there is a block at that moment and closes it if there is none, so a
  // notice that was closed can come back. What `onNews` returns becomes the effect's cleanup.
  useEffect(() => penalty.onNews(() => setIsOpen(penalty.current() !== undefined)), []);
  return <ModalPopupPenalty showPenalty={isOpen} isClosable onClose={() => setIsOpen(false)} />;
};

const styles = StyleSheet.create({
  card: { padding: 20, gap: 6, alignItems: 'stretch' },
  centred: { textAlign: 'center' },
  heading: { marginTop: 6, fontWeight: 'bold', color: Colors.DarkGray },
  buttons: { marginTop: 8, marginHorizontal: -5, flexDirection: 'row' },
  button: { flex: 1 },
});
