/*
 * Draws the coloured square at the left of a case row, split evenly among the case's subjects.
 * Each cell takes its name from the same position in the list of names and its ground from the
 * subject's type. A case without subjects gets one blank cell, so the square keeps its place in
 * the row.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { SomeCase } from '@/marketplace/case/caseRules';
import { subjectNames } from '@/marketplace/case/caseTexts';

/**
 * Longer names get the smaller type: "Art" stays large, "Music" does not.
 */
const SHORT_NAME = 3;
/**
 * Used when a subject has no type or its type is not a key of GROUNDS.
 */
const DEFAULT_GROUND = '#7C8FD9';
const GROUNDS: Record<string, string> = {
  core: Colors.Logo,
  arts: Colors.Logo,
  science: '#4496E8',
  business: '#F5A043',
};

const Cell = ({ subject, name = '', lines = 2 }: { subject?: string; name?: string; lines?: number }) => (
  <View
    style={[
      styles.cell,
      { backgroundColor: GROUNDS[PreLoadDataManager.getSubjectType(subject) ?? ''] ?? DEFAULT_GROUND },
    ]}
  >
    <View style={styles.shine} />
    <Text numberOfLines={lines} style={[styles.name, name.length > SHORT_NAME && styles.long]}>
      {name}
    </Text>
  </View>
);

/** A square that a case's subjects share, each on the colour of its field. */
export const SubjectColumn = ({ data }: { data: SomeCase }) => {
  // A missing list counts as empty. Names are matched by position, so subjectNames must keep the
  // order of Subject.
  const { Subject = [] } = data;
  const names = subjectNames(data);
  return (
    <View style={styles.column}>
      {Subject.length === 0 && <Cell />}
      {Subject.map((subject, place) => (
        <Cell key={subject} subject={subject} name={names[place]} lines={Subject.length === 1 ? 3 : 2} />
      ))}
    </View>
  );
};

/**
 * Two subjects get (60 - 1) / 2 = 29.5 of height each, just enough for two long lines of 14.
 */
const styles = StyleSheet.create({
  column: { width: 60, height: 60, gap: 1, borderRadius: 10, overflow: 'hidden' },
  cell: { flex: 1, paddingHorizontal: 2, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  shine: {
    position: 'absolute',
    top: -26,
    right: -18,
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: '#FFFFFF26',
  },
  name: {
    maxWidth: '100%',
    fontSize: Sizes.T3,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.white,
  },
  long: { fontSize: Sizes.T8, lineHeight: 14 },
});
