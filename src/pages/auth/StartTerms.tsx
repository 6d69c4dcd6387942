/*
 * Shows a sentence whose linked words open the students' terms, the tutors' terms or the privacy
 * rules. The three windows stay mounted, and a single state says which of them is visible.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { getRelativelyHeight } from '@/tools/layout';
import { Rules, StudentTerms, TutorTerms } from './terms';
import { LinkWord } from './terms/LinkWord';

/** The terms to which users agree by going on, with links to the texts. */
export const StartTerms = () => {
  // One value instead of three flags, so two windows can't be open at once; undefined means that
  // all are closed.
  const [visible, setVisible] = useState<'student' | 'tutor' | 'privacy'>();
  // Fits all three windows, because closing the open one just empties the shared state.
  const cancel = () => setVisible(undefined);
  return (
    <View style={styles.line}>
      <ButtonsRow size={Sizes.T8} color={Colors.gray} tx="StartPage.consent" />
      <LinkWord tx="StartPage.studentTerms" onPress={() => setVisible('student')} />
      <Text style={styles.comma}>,</Text>
      <LinkWord tx="StartPage.tutorTerms" onPress={() => setVisible('tutor')} />
      <ButtonsRow size={Sizes.T8} color={Colors.gray} tx="StartPage.and" />
      <LinkWord tx="RegistrationDetailPage.privacy" onPress={() => setVisible('privacy')} />
      <StudentTerms modalVisible={visible === 'student'} cancel={cancel} />
      <TutorTerms modalVisible={visible === 'tutor'} cancel={cancel} />
      <Rules modalVisible={visible === 'privacy'} cancel={cancel} />
    </View>
  );
};

/**
 * The sentence is a row of separate pieces, so it needs flexWrap to go on in a second line when a
 * translation is too long for one.
 */
const styles = StyleSheet.create({
  comma: { fontSize: Sizes.T8, color: Colors.gray },
  line: {
    marginBottom: getRelativelyHeight(20),
    paddingHorizontal: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
