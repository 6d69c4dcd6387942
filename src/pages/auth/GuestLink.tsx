/*
 * Shows a link that logs an event and then opens the app for a guest. The event's name comes from
 * the page that shows the link, so guests can be counted for each page apart.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { switchToBeforeLoginMainPage } from './guest';

/** The way into the app without an account. */
export const GuestLink = ({ event }: { event: string }) => (
  <Buttons
    role="link"
    style={styles.link}
    onPress={() => {
      // Logged first, while the page that the event belongs to is still open.
      AnalyticsManager.logEvent(event);
      switchToBeforeLoginMainPage();
    }}
  >
    <ButtonsRow color={BRAND} tx="LoginSystem.guestLogin" />
    <Icon name="btn_arrow_right_grey" size={16} color={BRAND} />
  </Buttons>
);

const styles = StyleSheet.create({
  link: {
    height: 44,
    paddingHorizontal: 16,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
  },
});
