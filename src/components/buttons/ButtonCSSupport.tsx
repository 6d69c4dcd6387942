/*
 * Draws the support button with its icon, label and unread badge. The hook supplies the count for
 * the tags of the support conversations, and a tap opens those conversations and then clears the
 * count.
 */
import { StyleSheet } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { conversationOptions, openSupportConversations } from '@/managers/supportConversations';
import { deviceOS } from '@/platform/device';
import { Sizes } from '../Sizes';
import { Badge } from '../text/Badge';
import { ButtonsRow } from '../text/ButtonsRow';
import { Buttons } from './Buttons';
import { useSupportUnread } from './useSupportUnread';

export interface ButtonCSSupportProps {
  label?: string;
  /** The analytics event of a tap. */
  evenName?: string;
}

/** Opens the chats with customer support, and shows the number of unread messages in them. */
export const ButtonCSSupport = ({
  label = t('RegistrationPage.findhelp'),
  evenName,
}: ButtonCSSupportProps) => {
  const { unread, clear } = useSupportUnread(conversationOptions().tags);

  // The event is logged only if the owner named one. The chats open either way.
  const open = () => {
    if (evenName) AnalyticsManager.logEvent(evenName);
    openSupportConversations();
    clear();
  };

  // The count is compared with 0 because `unread && ...` would yield a bare 0, which React Native
  // rejects outside a text element.
  return (
    <Buttons style={styles.button} hitSlop={6} onPress={open}>
      <Icon name="support" size={20} color={BRAND} />
      <ButtonsRow size={Sizes.T8} color={Colors.PrimaryGreen} viewStyles={styles.label}>
        {label}
      </ButtonsRow>
      {unread > 0 && <Badge text={unread} style={styles.badge} />}
    </Buttons>
  );
};

/**
 * Chosen once when the module loads. Outside iOS the badge sticks out by 5 at the top and right.
 */
const badgePlace = deviceOS() === 'ios' ? { top: 0, right: 5 } : { top: -5, right: -5 };

const styles = StyleSheet.create({
  button: { alignItems: 'center' },
  label: { marginTop: 2 },
  badge: { position: 'absolute', ...badgePlace },
});
