import { useEffect, useRef, useSyncExternalStore } from 'react';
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
import { currentRoute, navigationRef, showTabStart, startOver } from '@/managers/navigation';
import type { Route } from '@/managers/routeParams';
import { openSupportConversations } from '@/managers/supportConversations';
import { requests } from '@/net/requests';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onForeground } from '@/platform/appState';
import { deviceOS } from '@/platform/device';
import { exitApp } from '@/platform/hardwareBack';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AccountBlock, penalty } from '@/session/penalty';

/** Logs out on an iPhone, where an app can't close itself. The server isn't told. */
const logout = (): void => {
  AnalyticsManager.logEvent('C_Tutor_Penalty_Leave');
  LoginManager.resetLoginInfo();
  WebSocketManager.disconnectWebSocket();
  startOver('StartPage');
};

const showChats = () => showTabStart('AfterLoginTutorMain', 'ChatHistory');

const Choice = (button: DialogButtonProps) => (
  <View style={styles.button}>
    <DialogButton kind="secondary" {...button} />
  </View>
);

/** Students have paid for lessons with a blocked tutor, who can still reach them. A chatroom covers itself, or not. */
const PAGES_FOR_LESSONS: (Route | undefined)[] = [
  'ChatHistory',
  'TutorChatRoomHistoryPage',
  'HistoryChatroom',
  'HistoryChatroomManual',
  'TutorCourseTermsConditionPage',
  'TutorBankAccountStatus',
  'FAQMain',
  'TutorCSSupportPage',
  'BeforeLoginCSSupportPage',
];

/** Staff may have lifted the block while the app was in the back, which the reply to a login tells. */
const readBlock = () => {
  if (penalty.current() !== undefined) WebSocketManager.renewLogin();
};

const onPageChange = (listener: () => void) => navigationRef.addListener('state', listener);

/** Covers whatever page a blocked tutor opens, but for those that serve the lessons. */
export const PenaltyOverPages = () => {
  const route = useSyncExternalStore(onPageChange, currentRoute) as Route | undefined;
  useEffect(() => onForeground(readBlock), []);
  return <ModalPopupPenalty showPenalty={!PAGES_FOR_LESSONS.includes(route)} />;
};

/** Tells a tutor who was blocked for sending a phone number, and covers the page. */
export const ModalPopupPenalty = ({ showPenalty }: { showPenalty: boolean }) => {
  const block = useSyncExternalStore(penalty.subscribe, penalty.current);
  const hasAsked = block === AccountBlock.unblockRequested;
  const dialog = useRef<AlertsModalHandle>(null);
  const { submit, waiting } = useSubmit(dialog);
  const sendUnblockRequest = async () => {
    const Block = AccountBlock.unblockRequested;
    if (await submit(requests.updateAccountInfo({ Block }))) penalty.set(AppStatusManager.getId(), Block);
  };
  const leave = () => (deviceOS() === 'android' ? exitApp() : logout());
  const title = t(hasAsked ? 'Modal.unblocking' : 'Modal.tempblock');
  return (
    <Modals
      isVisible={showPenalty && block !== undefined}
      label={title}
      cancelable={false}
      disableBack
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
        <Paragraph>{t('Modal.lessonsGoOn')}</Paragraph>
        <View style={styles.buttons}>
          {!hasAsked && <Choice kind="primary" word={t('Modal.unblock')} onPress={sendUnblockRequest} />}
          <Choice word={t('Modal.toChats')} onPress={showChats} />
          <Choice word={t('TopHeaderView.contact')} onPress={openSupportConversations} />
          <Choice word={t('Modal.leave')} onPress={leave} />
        </View>
        <BusyLayer waiting={waiting} />
      </View>
      <AlertsModal ref={dialog} />
    </Modals>
  );
};

const styles = StyleSheet.create({
  card: { padding: 20, gap: 6, alignItems: 'stretch' },
  centred: { textAlign: 'center' },
  heading: { marginTop: 6, fontWeight: 'bold', color: Colors.DarkGray },
  buttons: { marginTop: 8, marginHorizontal: -5, flexDirection: 'row', flexWrap: 'wrap' },
  button: { flexGrow: 1, flexBasis: '50%' },
});
