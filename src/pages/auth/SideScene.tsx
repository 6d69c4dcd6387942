/*
 * Draws the scene that fits the current role, with the title given by the caller below it; both
 * sizes and spacing are fixed here.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { StudentScene } from '@/img/scenes/StudentScene';
import { TutorScene } from '@/img/scenes/TutorScene';
import { isTutor } from '@/session/role';
import { getRelativelyHeight } from '@/tools/layout';

/** A picture of the chosen role, student or tutor, above the page's title. */
export const SideScene = ({ title }: { title: string }) => {
  // The capital letter is needed: JSX takes a lowercase tag for a built-in element, not for a
  // variable holding a component.
  const Scene = isTutor() ? TutorScene : StudentScene;
  return (
    <View style={styles.block}>
      <Scene height={getRelativelyHeight(190)} />
      <ButtonsRow bold size={28} color={Colors.DarkGray} textAlign="center">
        {title}
      </ButtonsRow>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12, marginBottom: 20 },
});
