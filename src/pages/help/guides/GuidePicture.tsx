/*
 * Draws the head of a guide from one accent colour and three icons. The drawing of hills, discs
 * and road lies behind, stretched over the whole picture, and the icons are laid out in a row on
 * top of it. The sizes follow the screen's width.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { ScreenDimensions } from '@/platform/screen';

export type GuideSigns = readonly [left: IconName, middle: IconName, right: IconName];

/**
 * Read once when the module loads, so the sizes don't follow a later change of the width.
 */
const { width } = ScreenDimensions;

/** An icon on a white disc. */
const Sign = ({ icon, size, color }: { icon: IconName; size: number; color: string }) => (
  <View style={[styles.sign, { width: size, height: size, borderRadius: size / 2 }]}>
    <Icon name={icon} size={0.56 * size} color={color} />
  </View>
);

/** The picture at the top of a guide: three icons along a dotted road. */
export const GuidePicture = ({
  accent,
  signs: [left, middle, right],
}: {
  accent: string;
  signs: GuideSigns;
}) => (
  <View style={styles.picture}>
    <Svg style={StyleSheet.absoluteFill} width="100%" height="100%" viewBox="0 0 375 220">
      <Rect width={375} height={220} fill={accent} fillOpacity={0.16} />
      <Circle cx={187.5} cy={118} r={82} fill={accent} fillOpacity={0.16} />
      <Circle cx={338} cy={26} r={52} fill={accent} fillOpacity={0.12} />
      <Path d="M0 184q94-34 188 0t187-6v42H0z" fill={accent} />
      <Path
        d="M70 122q58-62 118-4t118 0"
        fill="none"
        stroke={accent}
        strokeWidth={3}
        strokeLinecap="round"
        strokeDasharray="1 8"
      />
    </Svg>
    <Sign icon={left} size={0.16 * width} color={accent} />
    <Sign icon={middle} size={0.3 * width} color={accent} />
    <Sign icon={right} size={0.16 * width} color={accent} />
  </View>
);

/**
 * The height keeps the 375 to 220 ratio of the drawing's viewBox, so the drawing fills the picture
 * without empty edges. At a width of 375 the discs are 60, 112.5 and 60 wide, and the remaining
 * 142.5 is spread evenly around them.
 */
const styles = StyleSheet.create({
  picture: {
    height: (width * 220) / 375,
    paddingTop: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  sign: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
    boxShadow: '0 4px 12px #00000018',
  },
});
