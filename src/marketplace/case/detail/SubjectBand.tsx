import { type ColorValue, StyleSheet, View } from 'react-native';
import { getRelativelyWidth } from '@/tools/layout';
import type { SomeCase } from '../caseRules';
import { SubjectCircle } from '../SubjectCircles';
import { subjectLabels } from './caseHeading';

const SIZE = getRelativelyWidth(130);
const SHIFT = getRelativelyWidth(55);

/**
 * The font size of a subject's label. One or two short lines have the full size; longer ones must shrink to fit into
 * the circle.
 */
const designFontSize = (label: string): number => {
  if (label.length > 18 || /[\u4e00-\u9fff]{6}/.test(label)) return 13;
  if (label.split(/\s/).some((word) => word.length > 9)) return 16;
  const lines = label.split('\n');
  return lines.length > 2 || lines.some((line) => line.length > 7) ? 19 : 26;
};

const Circle = ({ label, isSecond }: { label: string; isSecond?: boolean }) => (
  <SubjectCircle
    name={label}
    size={SIZE}
    lines={4}
    fontSize={getRelativelyWidth(designFontSize(label))}
    isSecond={isSecond}
  />
);

/** The subjects in large circles below a coloured band. */
export const SubjectBand = ({ data, color }: { data: SomeCase; color?: ColorValue }) => {
  const labels = subjectLabels(data);
  const [first = '', second = ''] = labels;
  return (
    <View style={styles.circles}>
      <View style={[styles.band, { backgroundColor: color }]} />
      {labels.length === 2 && (
        <View style={styles.second}>
          <Circle isSecond label={second} />
        </View>
      )}
      <Circle label={first} />
    </View>
  );
};

const styles = StyleSheet.create({
  circles: { flexDirection: 'row', justifyContent: 'center', paddingTop: getRelativelyWidth(25) },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: getRelativelyWidth(90) },
  second: { marginRight: 2 * SHIFT - SIZE },
});
