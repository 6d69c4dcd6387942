/*
 * Turns a list of tags into one clipped line of pills, with a hosted picture in place of the pill
 * for the best tutor. An empty list gives `false`, which React renders as nothing.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { hostedPicture } from '@/net/hostedPicture';
import type { ShownTag } from './tags';

/**
 * Height of the line and of a pill. The picture matches it with 20 plus a margin of 1 above and
 * below.
 */
const HEIGHT = 22;

/** One line of tags. Tags that don't fit into it are hidden. */
export const TutorTags = ({ tags }: { tags: readonly ShownTag[] }) =>
  tags.length > 0 && (
    <View style={styles.line}>
      {tags.map((tag, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two tags can read alike, and they never move
        <Tag key={place} {...tag} />
      ))}
    </View>
  );

const Tag = ({ text, color = Colors.Logo, isBestTutor }: ShownTag) =>
  isBestTutor ? (
    <Image
      source={hostedPicture('icon_premium_tutor_best_tutor.png')}
      alt={text}
      contentFit="contain"
      style={styles.picture}
    />
  ) : (
    <ButtonsRow
      size={Sizes.T7}
      color={color}
      numberLines={1}
      viewStyles={[styles.pill, { borderColor: color }]}
    >
      {text}
    </ButtonsRow>
  );

/**
 * Tags that don't fit wrap to a second row. That row starts at 26, the height of 22 plus the gap
 * of 4, so `overflow` cuts it off entirely.
 */
const styles = StyleSheet.create({
  line: { height: HEIGHT, flexDirection: 'row', flexWrap: 'wrap', gap: 4, overflow: 'hidden' },
  pill: {
    height: HEIGHT,
    maxWidth: '100%',
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 13,
    justifyContent: 'center',
  },
  picture: { width: 70, height: 20, marginVertical: 1 },
});
