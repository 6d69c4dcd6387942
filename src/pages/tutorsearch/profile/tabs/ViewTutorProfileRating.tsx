/*
 * Draws a tutor's rating from two sources. The average and its stars come from `Rank` in the
 * record, while the bars are worked out from the loaded comments, which also feed the list below.
 * The average can therefore show before the bars have anything to count. A comment counts for the
 * whole star at or below its rating: ratings of 5, 4.5 and 0.5 fill a third of the bars for 5 and
 * 4, and nothing at 1.
 */
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stars } from '@/components/fields/Stars';
import { Loaded } from '@/components/loading/Loaded';
import type { Load } from '@/components/loading/useLoad';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { CommentRow } from '@/marketplace/tutor/CommentRow';
import type { StudentCommentRecord } from '@/net/records';
import { type ShownTutor, shareOfStars } from '../profileRules';

interface RatingProps {
  data: ShownTutor;
  /**
   * Its value is undefined until the comments arrive; the bars then work with an empty list.
   */
  comments: Load<StudentCommentRecord[]>;
}

/** The tutor's average rating, how often each number of stars was given, and the comments. */
export const ViewTutorProfileRating = ({ data: { Rank }, comments }: RatingProps) => (
  <>
    <View style={styles.overall}>
      <View style={styles.figure}>
        <ButtonsRow bold size={44} color={Colors.DarkGray}>
          {Rank ? Rank.toFixed(1) : '--'}
        </ButtonsRow>
        <Stars value={Rank ?? 0} size={14} />
      </View>
      <View style={styles.bars}>
        {[5, 4, 3, 2, 1].map((stars) => (
          <View key={stars} style={styles.bar}>
            <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
              {stars}
            </ButtonsRow>
            <View style={styles.track}>
              <View style={[styles.fill, { width: `${100 * shareOfStars(comments.value ?? [], stars)}%` }]} />
            </View>
          </View>
        ))}
      </View>
    </View>
    <View>
      <Loaded
        load={comments}
        empty={
          <ButtonsRow size={Sizes.T6} color={Colors.LightGray} textAlign="center" tx="TutorInfo.noComments" />
        }
      >
        {(list) => <Comments comments={list} />}
      </Loaded>
    </View>
  </>
);

/**
 * Limits the first pass only: of 300 comments, 8 rows are drawn first and a deferred render brings
 * the rest. The last row is found in the full list, so the eighth of 300 is not drawn as the last
 * one.
 */
const FIRST = 8;

/** Draws the first comments at once, and the others while the page stays usable: a busy tutor has hundreds. */
const Comments = ({ comments }: { comments: readonly StudentCommentRecord[] }) =>
  useDeferredValue(comments, comments.slice(0, FIRST)).map((comment) => (
    <CommentRow
      key={`${comment.CID} ${comment.LastUpdate}`}
      isCompact
      comment={comment}
      isLast={comment === comments.at(-1)}
    />
  ));

/**
 * The fill's width is a percentage of the track, which clips it to its rounded corners.
 */
const styles = StyleSheet.create({
  overall: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  figure: { width: 100, alignItems: 'center' },
  bars: { flex: 1, gap: 3 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: {
    flex: 1,
    height: 7,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Colors.BackgroundNearlyWhite,
  },
  fill: { height: 7, borderRadius: 4, backgroundColor: BRAND },
});
