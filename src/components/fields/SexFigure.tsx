/*
 * Draws a round frame with a portrait cut to a circle inside it. The tick is a sibling of the
 * clipping view, so the cut can't reach it.
 */
import { StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Portrait } from '@/img/Portrait';

/**
 * Space kept on each side of the portrait: the border's 2 and a gap of 3. At size 80 the portrait
 * is asked for at 70.
 */
const RING = 5;

/** The picture of a man or a woman in a ring, with a tick if chosen. */
export const SexFigure = ({ sex, size, isChosen }: { sex: 'M' | 'F'; size: number; isChosen: boolean }) => (
  <View
    style={[styles.ring, { width: size, height: size, borderRadius: size / 2 }, isChosen && styles.chosen]}
  >
    <View style={[styles.portrait, { borderRadius: size / 2 }]}>
      <Portrait sex={sex} size={size - 2 * RING} />
    </View>
    {isChosen && (
      <View style={styles.tick}>
        <Icon name="icon_green_tick" size={24} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  ring: { borderWidth: 2, borderColor: '#D9F2EF', alignItems: 'center', justifyContent: 'center' },
  chosen: { borderColor: BRAND },
  portrait: { overflow: 'hidden', backgroundColor: Colors.LogoLight },
  tick: { position: 'absolute', right: 0, bottom: 0 },
});
