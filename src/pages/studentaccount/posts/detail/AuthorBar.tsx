/*
 * Draws the bar with a post's author, its like button and count, a share button and, if `onMore`
 * is given, a menu button. Likes and the menu are handed to the parent, so the bar keeps no state
 * and shows what `post` says. Sharing is done here: it logs the event and opens the system's share
 * sheet with a short text and a link to the post.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { pageLink } from '@/components/page/invitation';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { Avatar } from '@/marketplace/account/Avatar';
import type { SharePost } from '@/net/records';
import { openShareSheet } from '@/platform/shareSheet';

/**
 * Exported so that a layout around the bar can reckon with its fixed height.
 */
export const AUTHOR_BAR_HEIGHT = 70;
const QUOTED = 20;

/**
 * Quotes at most the first 20 characters, so a text of 50 is cut and one of 12 goes in whole. A
 * post without `Content` gets an empty quote, and the link still identifies it by its `PID`.
 */
const share = ({ PID, Content = '' }: SharePost, nickname: string) => {
  AnalyticsManager.logEvent('C_Student_PostDetail_Share');
  openShareSheet(
    'title',
    `${nickname} ${Content.slice(0, QUOTED)} ${pageLink('POST', `type=postsDetail&id=${PID}`)} on #Tevrin`,
  );
};

interface AuthorBarProps {
  post: SharePost;
  nickname?: string;
  onLike: () => void;
  /** Opens the author's menu. Other readers have no button for it. */
  onMore?: () => void;
}

export const AuthorBar = ({ post, nickname = '', onLike, onMore }: AuthorBarProps) => {
  // With the third button the icons shrink from 27 to 23, which leaves the nickname more room. The
  // name takes the remaining width and is held to one line.
  const size = onMore ? 23 : 27;
  return (
    <View style={styles.bar}>
      <Avatar id={post.UID} />
      <ButtonsRow bold color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
        {nickname}
      </ButtonsRow>
      <Buttons
        role="checkbox"
        aria-label={t('SharedPosts.like')}
        aria-checked={Boolean(post.isLiked)}
        style={styles.button}
        onPress={onLike}
      >
        <ButtonsRow color={Colors.ContentGray}>{String(post.numOfLikes ?? 0)}</ButtonsRow>
        <Icon name={post.isLiked ? 'icon_heart_blue_green_filled' : 'icon_heart_grey'} size={size} />
      </Buttons>
      <Buttons
        aria-label={t('SharedPosts.detail.share')}
        style={styles.button}
        onPress={() => share(post, nickname)}
      >
        <Icon name="icon_share_green" size={size} />
      </Buttons>
      {onMore && (
        <Buttons aria-label={t('SharedPosts.detail.more')} style={styles.button} onPress={onMore}>
          <Icon name="icon_more" size={size} />
        </Buttons>
      )}
    </View>
  );
};

/**
 * The buttons are 44 high, well above their icons, so they are easy to hit without a `hitSlop`.
 */
const styles = StyleSheet.create({
  bar: {
    height: AUTHOR_BAR_HEIGHT,
    paddingLeft: 16,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.white,
  },
  name: { flex: 1, marginLeft: 10 },
  button: { height: 44, paddingHorizontal: 8, flexDirection: 'row', alignItems: 'center', gap: 5 },
});
