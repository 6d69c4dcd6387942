/*
 * Draws the strip in the tutor's chat list that leads to the page of closed rooms, with a red dot
 * when the caller reports unseen messages there.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { navigate } from '@/managers/navigation';

/**
 * The strip is just 25 high, so `hitSlop` extends the touch area to 8 + 25 + 12 = 45.
 */
export const ClosedRoomsRow = ({ hasUnseen }: { hasUnseen: boolean }) => (
  <Buttons
    hitSlop={{ top: 8, bottom: 12 }}
    style={styles.strip}
    onPress={() => navigate('TutorChatRoomHistoryPage')}
  >
    <ButtonsRow bold size={Sizes.T8} color={Colors.ContentGray} tx="Tab3_Tutor.MyClass.deleted" />
    <View style={styles.turned}>
      <Icon name="icon_trianglearrow_gray" size={12} />
    </View>
    {hasUnseen && <NamedPicture aria-label={t('Tab3_Tutor.MyClass.unseen')} style={styles.dot} />}
  </Buttons>
);

/**
 * The automatic left margin of `dot` takes up the free space and pushes it to the right edge,
 * while the label and the arrow stay together on the left.
 */
const styles = StyleSheet.create({
  strip: {
    height: 25,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    backgroundColor: Colors.horizontalDivider,
  },
  turned: { transform: [{ rotate: '-90deg' }] },
  dot: { marginLeft: 'auto', width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.NotificationRed },
});
