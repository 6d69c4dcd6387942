/*
 * Holds a dialog that leads to the system's settings, and a prompt that decides by itself whether
 * to show it. The dialog keeps no state: its owner passes visible and must set it to false in
 * onRequestClose. The prompt is such an owner; it asks for the permission when it is mounted and
 * opens the dialog if the answer is no.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { WideButton } from '@/components/buttons/WideButton';
import { Modals } from '@/components/layers/Modals';
import { useWhileOpen } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NotificationScene } from '@/img/scenes/NotificationScene';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openAppSettings } from '@/platform/appSettings';
import { notifications } from '@/platform/notifications';
import { ScreenDimensions } from '@/platform/screen';
import { getRelativelyHeight } from '@/tools/layout';

export interface ModalEnablePushNotificationProps {
  visible: boolean;
  /**
   * Called by the cross, by the line at the bottom and after the settings were opened. Without it
   * these buttons leave the dialog as it is.
   */
  onRequestClose?: () => void;
}

/** Offers to open the system's settings, where notifications are turned on. */
export const ModalEnablePushNotification = ({
  visible,
  onRequestClose,
}: ModalEnablePushNotificationProps) => {
  // Closes the dialog without learning whether the user really turned notifications on. The
  // permission isn't read again here.
  const enable = () => {
    AnalyticsManager.logEvent('C_Tutor_ModalPushEnable_Enable');
    openAppSettings();
    onRequestClose?.();
  };
  return (
    <Modals
      label={t('Notices.enablePush.title')}
      isVisible={visible}
      cancel={onRequestClose}
      cancelable={false}
      backgroundColor={Colors.white}
      backgroundColorEdge={Colors.white}
      rise={ScreenDimensions.height}
    >
      <Buttons
        aria-label={t('General.close')}
        viewStyles={styles.corner}
        style={styles.padded}
        onPress={onRequestClose}
      >
        <Icon name="icon_cross_gray" />
      </Buttons>
      <View style={styles.body}>
        <View style={styles.title}>
          <Icon name="icon_bell" size={40} />
          <ButtonsRow
            bold
            role="heading"
            size={Sizes.textExtraLarge}
            color={Colors.DarkGray}
            tx="Notices.enablePush.title"
          />
        </View>
        <NotificationScene size={getRelativelyHeight(270)} />
        <ButtonsRow color={Colors.gray} tx="Notices.enablePush.reason" />
      </View>
      <WideButton
        buttonType="btn_rectangle_green"
        buttonText={t('Notices.enablePush.enable')}
        onClick={enable}
      />
      <Buttons style={styles.padded} onPress={onRequestClose}>
        <ButtonsRow color={Colors.gray} tx="Notices.enablePush.notNow" />
      </Buttons>
    </Modals>
  );
};

/**
 * Separate from the dialog's props, because a page that uses the prompt neither opens nor closes
 * it.
 */
interface EnablePushPromptProps {
  /** Asks also if the phone doesn't say whether the app may show notifications. */
  asksWhenUnknown?: boolean;
}

/** For pages that tell of a success: asks the user to turn notifications on, if the app may not show them. */
export const EnablePushPrompt = ({ asksWhenUnknown = false }: EnablePushPromptProps) => {
  const whileOpen = useWhileOpen();
  // False until the permission is known, so that the dialog doesn't flash up for users who already
  // allow notifications.
  const [isShowEnablePush, setIsShowEnablePush] = useState(false);
  useEffect(() => {
    // A failed check is turned into an answer. By default it becomes true, which counts as
    // permitted, and nothing is shown; with asksWhenUnknown it becomes false and the dialog opens.
    // The catch stands inside whileOpen, so the code after it deals with a plain boolean only.
    whileOpen(notifications.isPermitted().catch(() => !asksWhenUnknown)).then((isPermitted) =>
      setIsShowEnablePush(!isPermitted),
    );
  }, [whileOpen, asksWhenUnknown]);
  // Closing only changes this state. The effect doesn't run again for that, so the dialog stays
  // closed until the prompt is mounted anew or asksWhenUnknown changes.
  return (
    <ModalEnablePushNotification
      visible={isShowEnablePush}
      onRequestClose={() => setIsShowEnablePush(false)}
    />
  );
};

const styles = StyleSheet.create({
  corner: { alignSelf: 'flex-start' },
  padded: { padding: 16 },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
