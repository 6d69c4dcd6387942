/*
 * Draws one comment as a row, with the writer and the lessons in a title line and the optional
 * note and message below. `isCompact` chooses between two layouts of the scores: a column beside
 * the texts, or a line between note and message. Both take their scores from `commentScores`, so
 * they differ in form and rounding but not in what is scored. The row keeps no state; what it
 * shows follows from its props.
 */
import { StyleSheet, View } from 'react-native';
import { Stars } from '@/components/fields/Stars';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { commentLessons, commentScores, commentWriter, type ShownComment } from './comments';

export interface CommentRowProps {
  comment: ShownComment;
  /**
   * On a profile: scores at the right, rounded up to whole stars. Otherwise they are above the message, with one
   * decimal.
   */
  isCompact?: boolean;
  /** A text instead of the comment's level and subject. */
  lessons?: string;
  /** A small line under the name. */
  note?: string;
  /** Hides the line below. */
  isLast?: boolean;
}

/** A student's comment on a tutor. It needs side margins around it. */
export const CommentRow = ({ comment, isCompact, lessons, note, isLast }: CommentRowProps) => (
  <View style={[styles.row, !isLast && styles.ruled]}>
    <View style={styles.texts}>
      <View style={[styles.title, isCompact && styles.wrapping]}>
        <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray} numberLines={1} viewStyles={styles.writer}>
          {commentWriter(comment)}
        </ButtonsRow>
        <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} numberLines={1} viewStyles={styles.lessons}>
          {lessons ?? commentLessons(comment)}
        </ButtonsRow>
      </View>
      {note ? (
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
          {note}
        </ButtonsRow>
      ) : null}
      {!isCompact && <WideScores {...comment} />}
      {comment.Message ? (
        <ButtonsRow size={Sizes.T6} color={Colors.Matterhorn}>
          {comment.Message}
        </ButtonsRow>
      ) : null}
    </View>
    {isCompact && <CompactScores {...comment} />}
  </View>
);

/**
 * A single score stands for the whole comment, so it has no label and gets bigger stars, 14
 * instead of 11. With several scores each needs its label to be told apart. The labels are also
 * the keys, so they must differ within a comment.
 */
const WideScores = (comment: ShownComment) => {
  const scores = commentScores(comment);
  return (
    <View style={styles.wide}>
      {scores.map(({ label, stars }) => (
        <View key={label} style={styles.aspect}>
          {scores.length > 1 && <Label text={label} />}
          <Stars value={stars} size={scores.length > 1 ? 11 : 14} />
        </View>
      ))}
    </View>
  );
};

/**
 * Rounds up for display alone: 4.2 is drawn as 5 stars here, while the wide layout passes 4.2 on.
 * Unlike there, a single score keeps its label.
 */
const CompactScores = (comment: ShownComment) => (
  <View style={styles.compact}>
    {commentScores(comment).map(({ label, stars }) => (
      <View key={label} style={styles.score}>
        <Label text={label} />
        <Stars value={Math.ceil(stars)} size={11} />
      </View>
    ))}
  </View>
);

const Label = ({ text }: { text: string }) => (
  <ButtonsRow size={Sizes.T9} color={Colors.RegularGray}>
    {text}
  </ButtonsRow>
);

/**
 * `texts` takes the width that the compact scores leave. There the title may wrap, so the lessons
 * go below a long name instead of squeezing it; `maxWidth` keeps that name within the line.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 14, flexDirection: 'row', gap: 12 },
  ruled: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  texts: { flex: 1, gap: 8 },
  title: { flexDirection: 'row', alignItems: 'baseline', columnGap: 6, rowGap: 2 },
  wrapping: { flexWrap: 'wrap' },
  writer: { flexShrink: 1, maxWidth: '100%' },
  lessons: { maxWidth: 130 },
  wide: { flexDirection: 'row', justifyContent: 'space-between' },
  aspect: { gap: 2 },
  compact: { gap: 4, paddingTop: 2, alignItems: 'flex-end' },
  score: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
