/*
 * Draws a banner with a short text and a button that opens the form for a new case. The form is
 * told that it was opened from the search.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { requireLogin } from '@/marketplace/account/guestGate';
import { openCreateCase } from '@/marketplace/case/openers';

/**
 * The login check comes first, so a press that fails it is neither logged nor leads to the form.
 */
const switchToCreateCase = () => {
  if (!requireLogin()) return;
  AnalyticsManager.logEvent('C_Student_SearchCase_CreateCase');
  openCreateCase({ caseType: CaseType.ordinary, source: 'search_promote' });
};

/** Shown between the rows: suggests posting a case, so that tutors apply instead. */
export const NewCaseBanner = () => (
  <View style={styles.banner}>
    <View style={styles.texts}>
      <ButtonsRow bold size={Sizes.T5} color={Colors.Trousers} tx="Tab2_Student.SearchCase.writerequest" />
      <ButtonsRow size={Sizes.T8} color={Colors.ContentGray} tx="Tab2_Student.SearchCase.phrase0" />
    </View>
    <Buttons style={styles.button} hitSlop={6} onPress={switchToCreateCase}>
      <ButtonsRow bold size={Sizes.T7} color={Colors.White} tx="Tab2_Student.SearchCase.write" />
    </Buttons>
  </View>
);

/**
 * The texts take the spare width and wrap there, while the button keeps its own size. The button
 * is low, so `hitSlop` lets it react to touches up to 6 points outside its edges.
 */
const styles = StyleSheet.create({
  banner: {
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 12,
    backgroundColor: Colors.Background1,
  },
  texts: { flex: 1, gap: 4 },
  button: {
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 18,
    backgroundColor: Colors.SecondaryOrange,
  },
});
