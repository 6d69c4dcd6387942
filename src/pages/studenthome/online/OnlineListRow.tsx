import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Avatar } from '@/marketplace/account/Avatar';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { unbroken } from '@/tools/texts';
import { HOME_GROUND } from '../home/HomeSection';
import { HourlyPrice } from './HourlyPrice';
import { studyLine, subjectHashtags } from './onlineTutors';
import type { OnlineTutorProps } from './RowItemOnlineTutorInfo';

interface OnlineListRowProps extends OnlineTutorProps {
  /** With these subjects the tutor's profile opens. They count for the price. */
  subject: readonly string[];
  isTinted: boolean;
  onPress: () => void;
}

export const OnlineListRow = ({ item, name, LastLogin, subject, isTinted, onPress }: OnlineListRowProps) => (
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
    <HourlyPrice
      price={getTutorPrice(item, { level: AppStatusManager.getStudentLevel(), subject })}
      size={Sizes.T3}
    />
  </Buttons>
);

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
