/*
 * Draws a dismissible banner above the tutor's chats. Whether it shows is decided by
 * `useUntilDismissed`, so the component holds no state of its own and renders nothing after the
 * cross is pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { useUntilDismissed } from '@/components/dialogs/remembered';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

/** Warns against exchanging phone numbers, until it is closed once on this phone. */
export const PhoneWarning = () => {
  // The dismissal is remembered under this key; with another key the banner would appear again for
  // those who closed it.
  const { isShown, dismiss } = useUntilDismissed('TUTOR_PHONE_NO_EXCHANGE_WARNING');
  if (!isShown) return null;
  return (
    <View style={styles.banner}>
      <Icon name="icon_alert_orange" size={18} />
      <ButtonsRow
        size={Sizes.T7}
        color={Colors.ContentGray}
        viewStyles={styles.text}
        tx="Tab3_Tutor.TutorChatRoomHistory.warmreminder"
      />
      <Buttons aria-label={t('General.close')} style={styles.cross} onPress={dismiss}>
        <Icon name="icon_cross" size={16} />
      </Buttons>
    </View>
  );
};

/**
 * The banner sets no vertical padding, so its children determine the height: the cross takes 14 +
 * 16 + 14 = 44, and longer text can make it taller.
 */
const styles = StyleSheet.create({
  banner: {
    paddingLeft: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: Colors.OrangeExtraLight,
  },
  text: { flex: 1, paddingVertical: 8 },
  cross: { padding: 14 },
});
