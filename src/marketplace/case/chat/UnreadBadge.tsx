/*
 * Draws a red badge with the unread count, and nothing for 0 or undefined. The count is also put
 * into the label for screen readers.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { NamedPicture } from '@/img/NamedPicture';

/**
 * Height and least width at once, with half of it as the radius: a short count gives a circle, and
 * a longer one widens it to a pill.
 */
const SIZE = 25;

/** The number of unread messages in a chatroom; hidden if there are none. */
export const UnreadBadge = ({ count, style }: { count?: number; style?: StyleProp<ViewStyle> }) =>
  count ? (
    <NamedPicture aria-label={t('Tab3_Tutor.MyClass.unread', { value: count })} style={[styles.badge, style]}>
      <Text style={styles.count}>{count}</Text>
    </NamedPicture>
  ) : null;

const styles = StyleSheet.create({
  badge: {
    minWidth: SIZE,
    height: SIZE,
    paddingHorizontal: 4,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.NotificationRed,
  },
  count: { fontSize: Sizes.T7, fontWeight: 'bold', color: Colors.white },
});
