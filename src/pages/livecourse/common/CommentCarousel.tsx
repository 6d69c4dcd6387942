/*
 * Turns a list of comments about tutors into cards in a carousel that moves on by itself. A card
 * has the writer's avatar, name and stars in a row, with the message below. The whole card is one
 * button, so a tap anywhere on it calls the same handler.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Stars } from '@/components/fields/Stars';
import { Carousel } from '@/components/lists/Carousel';
import { BRAND, Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { Avatar } from '@/marketplace/account/Avatar';
import { commentWriter } from '@/marketplace/tutor/comments';
import type { CourseTutorComment } from '@/net/records';
import { Line } from './Line';
import { layout } from './layout';
import { words } from './words';

/**
 * In milliseconds.
 */
const TURNS_AFTER = 2000;

interface CommentCarouselProps {
  comments: CourseTutorComment[];
  /**
   * Adds the student's level after the name, in the smaller note look. A comment without a level
   * passes an empty string to the lookup.
   */
  showsLevel?: boolean;
  /**
   * Receives no comment, so the caller can't tell which card was tapped. Without it the cards are
   * disabled.
   */
  onPress?: () => void;
}

export const CommentCarousel = ({ comments, showsLevel, onPress }: CommentCarouselProps) => (
  <Carousel turnsAfter={TURNS_AFTER} dots="below" dotColor={BRAND}>
    {comments.map((comment) => (
      <Buttons
        key={`${comment.Nickname}${comment.Message}`}
        style={styles.card}
        disabled={!onPress}
        onPress={onPress}
      >
        <View style={layout.row}>
          <Avatar sex={comment.Sex === 'F' ? 'F' : 'M'} size={34} />
          <Line look="strong" numberOfLines={1} style={layout.fill}>
            {commentWriter(comment)}{' '}
            {showsLevel && (
              <Line look="note">
                {words('classic.student', { level: PreLoadDataManager.getStudentLevel(comment.Level ?? '') })}
              </Line>
            )}
          </Line>
          <Stars value={comment.Rank ?? 0} size={15} color="#FFD233" />
        </View>
        <Line numberOfLines={3}>{comment.Message}</Line>
      </Buttons>
    ))}
  </Carousel>
);

const styles = StyleSheet.create({
  card: { minHeight: 110, padding: 14, gap: 8, borderRadius: 12, backgroundColor: Colors.Background1 },
});
