/*
 * Gives the course rule sections their common layout and their texts. RuleSection puts a heading
 * above its children, Point sets one rule beside an optional mark and info button, and Indented
 * shifts further content to the right. They hold no state, so whatever an info button opens is up
 * to the caller's `open`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

export const ruleText = textsOf('Tab1_Tutor.TutorCourseTermsConditionPage');

export const RuleSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <ButtonsRow role="heading" bold size={Sizes.T2} color={Colors.Logo}>
      {title}
    </ButtonsRow>
    {children}
  </View>
);

interface PointProps {
  /** The point's number, or an icon in its place. */
  mark?: ReactNode;
  /** Adds an icon that opens an explanation. */
  info?: { label: string; open: () => void };
  children: ReactNode;
}

/**
 * A numeric mark of 3 is shown as "3.", while other marks are rendered as given. Without a mark
 * the words start at the left edge; null still reserves the empty column.
 */
export const Point = ({ mark, info, children }: PointProps) => (
  <View style={styles.point}>
    {mark !== undefined && (
      <View style={styles.mark}>{typeof mark === 'number' ? <Paragraph>{`${mark}.`}</Paragraph> : mark}</View>
    )}
    <Paragraph style={styles.words}>{children}</Paragraph>
    {info && (
      <Buttons aria-label={info.label} hitSlop={12} style={styles.info} onPress={info.open}>
        <Icon name="btn_info_blue_green" size={19} />
      </Buttons>
    )}
  </View>
);

/** Indents what belongs to the point above it. */
export const Indented = ({ children }: { children: ReactNode }) => (
  <View style={styles.indented}>{children}</View>
);

/**
 * The mark's width and the indentation are both 22, which lines indented content up with a marked
 * point's words. Change them together.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 20, gap: 12 },
  point: { flexDirection: 'row' },
  mark: { width: 22, height: 21, justifyContent: 'center' },
  words: { flexShrink: 1 },
  info: { marginLeft: 4, marginTop: 1 },
  indented: { paddingLeft: 22, gap: 8 },
});
