import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { NamedPicture } from '@/img/NamedPicture';
import type { SomeCase } from './caseRules';
import { subjectNames } from './caseTexts';

const SECOND_COLOR = '#AED4E6';
const SHORT_NAME = 6;

/** How much of the second circle can be seen behind the first, as a share of its width. */
const PEEK = 0.22;
const USUAL_SIZE = 54.4;

export const SUBJECT_CIRCLES_WIDTH = USUAL_SIZE * (1 + PEEK);

export interface SubjectCircleProps {
  name: string;
  size: number;
  fontSize: number;
  lines: number;
  isSecond?: boolean;
}

export const SubjectCircle = ({ name, size, fontSize, lines, isSecond }: SubjectCircleProps) => (
  <View
    style={[
      styles.circle,
      { width: size, height: size, borderRadius: size / 2, padding: 0.06 * size },
      isSecond && styles.second,
    ]}
  >
    <Text numberOfLines={lines} style={[styles.name, { fontSize, lineHeight: 1.2 * fontSize }]}>
      {name}
    </Text>
  </View>
);

/**
 * A case's subjects in a list. A second subject is partly hidden behind the first. The width is always the same, so
 * that rows line up.
 */
export const SubjectCircles = ({ data, size = USUAL_SIZE }: { data: SomeCase; size?: number }) => {
  const names = subjectNames(data);
  const [first = '---', second = ''] = names;
  const isPair = names.length === 2;
  const circle = (name: string) => ({
    name,
    size,
    lines: 2,
    fontSize: size * (name.length > SHORT_NAME ? 0.19 : 0.26),
  });
  return (
    <NamedPicture
      aria-label={names.join('、')}
      style={{ width: size * (1 + PEEK), alignItems: isPair ? 'flex-start' : 'center' }}
    >
      {isPair && (
        <View style={styles.behind}>
          <SubjectCircle isSecond {...circle(second)} />
        </View>
      )}
      <SubjectCircle {...circle(first)} />
    </NamedPicture>
  );
};

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.Logo },
  second: { backgroundColor: SECOND_COLOR },
  behind: { position: 'absolute', right: 0 },
  name: { maxWidth: '100%', color: Colors.white, textAlign: 'center' },
});
