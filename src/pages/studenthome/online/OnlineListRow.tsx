/*
 * Draws one tutor as a pressable row of the online list, with the price at the right end. It keeps
 * no state and loads nothing: the page supplies the record, the nickname, the last login and the
 * action. The study line and the hashtags come from the same helpers as on the home page's card,
 * so both places describe a tutor alike.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Avatar } from '@/marketplace/account/Avatar';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import { getRelativelyWidth } from '@/tools/layout';
import { unbroken } from '@/tools/texts';
import { HOME_GROUND } from '../home/HomeSection';
import { HourlyPrice } from './HourlyPrice';
import { studyLine, subjectHashtags } from './onlineTutors';
import type { OnlineTutorProps } from './RowItemOnlineTutorInfo';

/** The list is for no level, so it shows each tutor's lowest price. */
const ANY_LEVEL = {};

interface OnlineListRowProps extends OnlineTutorProps {
  /**
   * The page sets this on every second row, which stripes the list.
   */
  isTinted: boolean;
  onPress: () => void;
}

export const OnlineListRow = ({ item, name, LastLogin, isTinted, onPress }: OnlineListRowProps) => (
  <Buttons style={[styles.row, isTinted && styles.tinted]} onPress={onPress}>
    <Avatar id={item.ID} sex={item.Sex} lastLogin={LastLogin} />
    <View style={styles.texts}>
      <ButtonsRow bold color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
        {name}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T7} color={Colors.ContentGray} numberLines={1}>
        {studyLine(item)}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T7} color={Colors.DimBlueGreen} numberLines={2}>
        {unbroken(subjectHashtags(item))}
      </ButtonsRow>
    </View>
    <HourlyPrice price={getTutorPrice(item, ANY_LEVEL)} size={Sizes.T3} />
  </Buttons>
);

/**
 * The fixed height keeps rows equal whether the hashtags take one line or two. The minimum height
 * of the name holds its line while the nickname is still undefined, so the texts below do not jump
 * when it arrives.
 */
const styles = StyleSheet.create({
  row: {
    height: 100,
    paddingHorizontal: getRelativelyWidth(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: getRelativelyWidth(10),
    borderBottomWidth: Sizes.Line,
    borderBottomColor: Colors.horizontalDivider,
  },
  tinted: { backgroundColor: HOME_GROUND },
  texts: { flex: 1, gap: 2 },
  name: { minHeight: 23 },
});
