/*
 * Draws the picture and text blocks of the premium poster. The sections hold no state and take no
 * callbacks; they run through short fixed lists and build text keys and picture names from the
 * numbers in them. Adding an entry to a list therefore also calls for its texts, and for a review
 * its portrait. The page that shows the sections decides their order and does the scrolling.
 */
import { Image, type ImageProps } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { hostedPicture } from '@/net/hostedPicture';
import { getRelativelyWidth } from '@/tools/layout';
import { HOME_GROUND } from '../home/HomeSection';

/**
 * The keys in this file are written without this prefix.
 */
const text = textsOf('Tab1_Student.PremiumPoster');

/**
 * Place 2 stands for tutor2 and tagline2 in one section, and for role2, quote2 and
 * premiumtutorial_feedback_2 in another.
 */
const THREE = [1, 2, 3] as const;

/** The rows of the comparison. Their colours fade from teal to blue. */
const POINTS = [
  { row: 1, ink: '#20BDB2' },
  { row: 2, ink: '#17ADB8' },
  { row: 3, ink: '#129BBF' },
  { row: 4, ink: '#1487C5' },
  { row: 5, ink: '#1A72CB' },
] as const;

/**
 * The name comes without its extension: premiumtutorial asks for premiumtutorial.png. No size is
 * set here, so the caller's style has to give one, or a hosted picture takes up no room.
 */
export const PosterPicture = ({
  name,
  alt = '',
  style,
}: { name: string } & Pick<ImageProps, 'alt' | 'style'>) => (
  <Image source={hostedPicture(`${name}.png`)} alt={alt} style={style} />
);

export const Taglines = () => (
  <View style={styles.row}>
    {THREE.map((place) => (
      <View key={place} style={styles.column}>
        <ButtonsRow bold color={Colors.Logo}>
          {text(`tutor${place}`)}
        </ButtonsRow>
        <ButtonsRow bold size={Sizes.T6} color={Colors.DoveGray}>
          {text(`tagline${place}`)}
        </ButtonsRow>
      </View>
    ))}
  </View>
);

/**
 * The two columns are laid out apart from each other, not as shared rows. Their lines meet because
 * both run through POINTS in the same order and each cell has the fixed height of box: a head and
 * five rows make 6 × 60 = 360 on either side. A cell that grew with its text would push the rest
 * of its column out of line.
 */
export const Comparison = () => (
  <View style={[styles.row, styles.comparison]}>
    <View style={styles.column}>
      <ButtonsRow bold color={Colors.Trousers} viewStyles={[styles.box, styles.head]}>
        {text('ordinary')}
      </ButtonsRow>
      {POINTS.map(({ row }) => (
        <ButtonsRow key={row} size={Sizes.T7} color={Colors.DoveGray} viewStyles={[styles.box, styles.ruled]}>
          {text(`ordinary${row}`)}
        </ButtonsRow>
      ))}
    </View>
    <View style={styles.column}>
      <ButtonsRow bold color={Colors.white} viewStyles={[styles.box, styles.head, styles.premiumHead]}>
        {text('title')}
      </ButtonsRow>
      {POINTS.map(({ row, ink }) => (
        <View key={row} style={[styles.box, styles.ruled, styles.ticked]}>
          <Icon name="icon_green_tick" size={17} />
          <ButtonsRow bold size={Sizes.T7} color={ink}>
            {text(`premium${row}`)}
          </ButtonsRow>
        </View>
      ))}
    </View>
  </View>
);

/**
 * The second review is turned round: the row runs in reverse, which puts the portrait on the
 * right, and the tip of the bubble has to change sides with it to keep pointing at the speaker.
 */
export const Reviews = () => (
  <View style={styles.reviews}>
    <ButtonsRow role="heading" bold size={Sizes.T0} color={Colors.Logo} textAlign="center">
      {text('reviews')}
    </ButtonsRow>
    {THREE.map((place) => (
      <View key={place} style={[styles.review, place === 2 && styles.mirrored]}>
        <View style={styles.reviewer}>
          <PosterPicture name={`premiumtutorial_feedback_${place}`} style={styles.portrait} />
          <ButtonsRow bold size={Sizes.T7} color={Colors.gray}>
            {text(`role${place}`)}
          </ButtonsRow>
        </View>
        <View style={styles.bubble}>
          <View style={[styles.tip, place === 2 ? { right: -6 } : { left: -6 }]} />
          <Text style={styles.quote}>{text(`quote${place}`)}</Text>
        </View>
      </View>
    ))}
  </View>
);

/**
 * The tip is a square turned by 45 degrees that sticks out of the bubble. It needs the bubble's
 * own colour to look like part of it, and it has no top because the bubble's justifyContent
 * centres it. The portrait's radius is half its width, which makes a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  comparison: { marginTop: 32, paddingHorizontal: getRelativelyWidth(8) },
  box: { width: 150, height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  head: { borderRadius: 14, backgroundColor: Colors.LogoLight },
  premiumHead: { backgroundColor: Colors.Logo },
  ruled: { borderBottomWidth: Sizes.Line, borderBottomColor: Colors.horizontalDivider },
  ticked: { justifyContent: 'flex-start', gap: 6 },
  reviews: { marginTop: 36, paddingHorizontal: 14, gap: 20 },
  review: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  mirrored: { flexDirection: 'row-reverse' },
  reviewer: { alignItems: 'center', gap: 4 },
  portrait: { width: 60, height: 60, borderRadius: 30 },
  bubble: { flex: 1, padding: 9, borderRadius: 14, justifyContent: 'center', backgroundColor: HOME_GROUND },
  tip: {
    position: 'absolute',
    width: 14,
    height: 14,
    backgroundColor: HOME_GROUND,
    transform: [{ rotate: '45deg' }],
  },
  quote: { fontSize: getRelativelyWidth(Sizes.T7) - 0.5, lineHeight: 21, color: Colors.Matterhorn },
});
