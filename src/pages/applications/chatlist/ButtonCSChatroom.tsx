/*
 * Shows a row with the agent's picture, title and unread count, and opens WhatsApp when pressed.
 * The count comes from the support conversations for students, while the press leaves the app, so
 * the row itself changes no state.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { useSupportUnread } from '@/components/buttons/useSupportUnread';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { agentTitle } from '@/managers/supportConversations';
import { Avatar } from '@/marketplace/account/Avatar';
import { UnreadBadge } from '@/marketplace/case/chat/UnreadBadge';
import { hostedPicture } from '@/net/hostedPicture';
import { redirectTo } from '@/platform/links';

const writeToAgent = () => {
  // Logged before the redirect, because the app may go to the background after it.
  AnalyticsManager.logEvent('C_Student_CaseMatched_CSChat');
  // The number is read at the press, so a setting that arrives after start-up is still used.
  redirectTo(`whatsapp://send?phone=${setting('CS_WHATSAPP_NUMBER')}`);
};

/** Opens WhatsApp with the agent of a student whom customer service matches by hand. */
export const ButtonCSChatroom = () => {
  const { unread } = useSupportUnread(['student']);
  return (
    <Buttons style={styles.row} onPress={writeToAgent}>
      <Avatar uri={hostedPicture('icon_user4.png')} size={40} />
      <ButtonsRow bold color={Colors.TitleGreen} viewStyles={styles.name}>
        {agentTitle()}
      </ButtonsRow>
      <UnreadBadge count={unread} />
    </Buttons>
  );
};

/**
 * `flex: 1` on the name pushes the badge to the right edge.
 */
const styles = StyleSheet.create({
  row: { paddingTop: 12, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
