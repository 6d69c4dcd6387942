/*
 * A full-width banner that urges the tutor to finish the profile; a press logs its own event and
 * reopens the editor where the tutor left off.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { continueProfile } from './useTutorProfile';

export const CompleteProfileBanner = () => (
  <Buttons style={styles.banner} onPress={() => continueProfile('C_Tutor_CaseList_Step')}>
    <View style={styles.disc}>
      <Icon name="certificate" size={40} color={Colors.Trousers} />
    </View>
    <View style={styles.words}>
      <ButtonsRow bold size={Sizes.T1} color={Colors.white} tx="Tab1_Tutor.CaseListPage.completeProfile" />
      <ButtonsRow size={Sizes.T7} color={Colors.white} tx="Tab1_Tutor.CaseListPage.completeProfileWhy" />
    </View>
    <Icon name="icon_circle_white_arrow_right_transaparent" size={28} />
  </Buttons>
);

/**
 * The height follows from the width: 375 wide gives 375 × 23 / 75 = 115. The disc is round because
 * its radius of 34 is half of the 40 icon plus 14 padding on both sides.
 */
const styles = StyleSheet.create({
  banner: {
    width: '100%',
    aspectRatio: 75 / 23,
    marginTop: 6,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    backgroundColor: Colors.Trousers,
  },
  disc: { padding: 14, borderRadius: 34, backgroundColor: Colors.LogoLight },
  words: { flex: 1, gap: 4 },
});
