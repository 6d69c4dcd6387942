/*
 * Turns an icon's name into a picture. `Icon` takes the row for the name from `icons`: a drawing
 * or letters, a colour, and a form that defaults to `line`. Letters become text on a tinted disc,
 * whatever the form. For a drawing, `Drawing` combines the path from `lines` with the style from
 * `forms`.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { type IconForm, type IconName, type IconRow, icons } from './icons';
import { type LineDrawing, lines } from './lines';

/**
 * The side of the square for which the paths in `lines` are drawn; the view box scales it to the
 * wanted size.
 */
const GRID = 24;
const CENTRE = GRID / 2;
const PEN = 1.7;
const TINT = 0.14;
const WHITE = '#FFFFFF';

/**
 * What a form leaves out falls back in `Drawing`: full scale, the normal pen, the icon's own
 * colour, no disc and no fill.
 */
interface FormStyle {
  /** Opacity of the disc behind the drawing. */
  disc?: number;
  /** Opacity of the filled shape. */
  fill?: number;
  /** Size of the drawing in its square. */
  scale?: number;
  /**
   * Stroke width before scaling. The badge's 3 shrinks to 3 × 0.62 = 1.86, close to the normal
   * 1.7.
   */
  pen?: number;
  /**
   * Colours the drawing but not the disc, so a badge is white on the icon's colour.
   */
  ink?: string;
}

const forms: Record<IconForm, FormStyle> = {
  line: {},
  tinted: { fill: TINT },
  solid: { fill: 1 },
  badge: { disc: 1, scale: 0.62, pen: 3, ink: WHITE },
  medallion: { disc: TINT, scale: 0.6, pen: 2 },
};

const Drawing = ({ drawing, form, color }: { drawing: LineDrawing; form: IconForm; color: string }) => {
  const { disc, fill, scale = 1, pen = PEN, ink = color } = forms[form];
  // Centres a scaled drawing: at 0.62 the margin is 12 × 0.38 = 4.56, and the drawing spans 4.56
  // to 19.44.
  const margin = CENTRE * (1 - scale);
  return (
    <>
      {disc && <Circle cx={CENTRE} cy={CENTRE} r={CENTRE} fill={color} fillOpacity={disc} />}
      <G transform={`translate(${margin} ${margin}) scale(${scale})`}>
        <Path
          d={lines[drawing]}
          stroke={ink}
          strokeWidth={pen}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill={fill ? ink : 'none'}
          fillOpacity={fill}
        />
      </G>
    </>
  );
};

/**
 * Font size as a share of the icon's size, indexed by the number of letters: two letters at size
 * 24 get 8.64. Longer texts get 0.
 */
const LETTER_SIZES = [0, 0.46, 0.36, 0.29];

/**
 * The disc is a view of its own behind the text, because an opacity on the outer view would fade
 * the letters too.
 */
const Letters = ({ text, size, color }: { text: string; size: number; color: string }) => (
  <View style={[styles.letters, { width: size, height: size }]}>
    <View style={[styles.disc, { backgroundColor: color, borderRadius: size / 2 }]} />
    <Text
      allowFontScaling={false}
      style={[styles.text, { color, fontSize: size * (LETTER_SIZES[text.length] ?? 0) }]}
    >
      {text}
    </Text>
  </View>
);

export interface IconProps {
  name: IconName;
  size?: number;
  /** Replaces the drawing's own colour. */
  color?: string;
}

/**
 * One of the app's icons, drawn into a square. Screen readers skip it, so the button or row around it needs the label.
 */
export const Icon = ({ name, size = GRID, color }: IconProps) => {
  const [drawing, ownColor, form = 'line']: IconRow = icons[name];
  const ink = color ?? ownColor;
  if (typeof drawing !== 'string') return <Letters text={drawing.letters} size={size} color={ink} />;
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${GRID} ${GRID}`}>
      <Drawing drawing={drawing} form={form} color={ink} />
    </Svg>
  );
};

const styles = StyleSheet.create({
  letters: { alignItems: 'center', justifyContent: 'center' },
  disc: { ...StyleSheet.absoluteFill, opacity: TINT },
  text: { fontWeight: 'bold' },
});
