/*
 * Supplies the common look of the wizard's questions: a scrolling body, headings within it, and
 * answers that behave as radio buttons. `Options` lays a list of answers out in columns and draws
 * each with `Option`, which can also be used alone when something must follow the name. None of
 * them holds state: the chosen answer comes in as a prop, and a tap only reports to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PageScroll } from '@/components/page/PageScroll';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { ReferenceItem } from '@/data/lookup';

/** The scrolling body of a question. */
export const QuestionBody = ({ children }: { children: ReactNode }) => (
  <PageScroll contentContainerStyle={styles.body}>{children}</PageScroll>
);

/** The heading of a part of a question. `children` follow it on the same line. */
export const Subheading = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={styles.subheading}>
    <ButtonsRow bold role="heading" color={Colors.DarkGray}>
      {text}
    </ButtonsRow>
    {children}
  </View>
);

interface OptionProps {
  name: string;
  isMarked: boolean;
  onPress: () => void;
  /** Shown after the name. */
  children?: ReactNode;
}

/**
 * The label for screen readers is the name alone, so whatever `children` show isn't part of it.
 * `Options` passes no children and wraps its answers in a radio group; an `Option` used by itself
 * has no such group around it.
 */
export const Option = ({ name, isMarked, onPress, children }: OptionProps) => (
  <Buttons
    role="radio"
    aria-label={name}
    aria-checked={isMarked}
    style={[styles.option, isMarked && styles.marked]}
    onPress={onPress}
  >
    <ButtonsRow
      size={Sizes.T4}
      color={isMarked ? Colors.White : Colors.Trousers}
      textAlign="center"
      viewStyles={styles.name}
    >
      {name}
    </ButtonsRow>
    {children}
  </Buttons>
);

interface OptionsProps<Id extends string | number> {
  options: readonly ReferenceItem<Id>[];
  /**
   * The id of the chosen answer. While it is undefined, no option is marked.
   */
  held?: Id;
  /**
   * Widths are rounded down to a tenth of a percent, so that a full row fits: 3 columns give 33.3%
   * each, 99.9% together. Rounding up would push the last cell onto the next line.
   */
  columns?: number;
  onPress: (id: Id) => void;
}

/** The possible answers to a question. The student taps one. */
export const Options = <Id extends string | number>({
  options,
  held,
  columns = 1,
  onPress,
}: OptionsProps<Id>) => (
  <View role="radiogroup" style={styles.options}>
    {options.map(({ id, name }) => (
      <View key={id} style={[styles.cell, { width: `${Math.floor(1000 / columns) / 10}%` }]}>
        <Option name={name} isMarked={id === held} onPress={() => onPress(id)} />
      </View>
    ))}
  </View>
);

/**
 * Every cell has half of this as padding, so two neighbours are 12 apart. The negative margin of
 * the same half on the container cancels the padding at its outer edges.
 */
const GAP = 12;

const styles = StyleSheet.create({
  body: { paddingVertical: 24, gap: GAP },
  subheading: { marginTop: 8, flexDirection: 'row', alignItems: 'center', gap: 8 },
  options: { margin: -GAP / 2, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { padding: GAP / 2 },
  option: {
    minHeight: 52,
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: Sizes.selectorRadius,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: Colors.Background1,
  },
  marked: { backgroundColor: Colors.RobinEggBlue },
  name: { flexShrink: 1 },
});
