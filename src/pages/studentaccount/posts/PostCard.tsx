/*
 * Draws one post in the two-column list: its cover and one line of its text, with a heart over the
 * cover's lower right corner. The heart is a sibling of the card's button, not its child, so
 * liking and opening stay separate actions. Both are left to the parent, and the heart's look
 * follows `post.isLiked`.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { SharePost } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { coverOf, coverRatio } from './columns';

/**
 * The 34 matches the list's style: 12 of padding on both sides and a gap of 10. A screen of 375
 * gives columns of 170.5. Change both together.
 */
const COLUMN = (ScreenDimensions.width - 34) / 2;
const HIGHEST_COVER = 200;
const HEART = 35;

interface PostCardProps {
  post: SharePost;
  onPress: () => void;
  onLike: () => void;
}

export const PostCard = ({ post, onPress, onLike }: PostCardProps) => {
  // The ratio is width divided by height. In a column of 170.5, a ratio of 1 gives a height of
  // 170.5, while 0.5625 would give about 303 and is cut to 200. The heart's position is worked out
  // from this height.
  const height = Math.min(HIGHEST_COVER, COLUMN / coverRatio(post));
  return (
    <View>
      <Buttons aria-label={post.Content || t('SharedPosts.open')} style={styles.card} onPress={onPress}>
        <Image source={coverOf(post)?.URL} alt="" contentFit="contain" style={[styles.cover, { height }]} />
        <ButtonsRow size={Sizes.T6} color={Colors.DarkGray} numberLines={1}>
          {post.Content}
        </ButtonsRow>
      </Buttons>
      <Buttons
        role="checkbox"
        aria-label={t('SharedPosts.like')}
        aria-checked={Boolean(post.isLiked)}
        viewStyles={[styles.heartPlace, { top: height - HEART - 6 }]}
        style={styles.heart}
        hitSlop={5}
        onPress={onLike}
      >
        <Icon name={post.isLiked ? 'icon_heart_blue_green_filled' : 'icon_heart_grey'} size={20} />
      </Buttons>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { gap: 6 },
  cover: { borderRadius: Sizes.selectorRadius, backgroundColor: Colors.Background1 },
  heartPlace: { position: 'absolute', right: 6 },
  heart: {
    width: HEART,
    height: HEART,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEART / 2,
    backgroundColor: Colors.white,
  },
});
