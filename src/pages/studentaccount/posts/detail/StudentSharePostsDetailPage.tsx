/*
 * Shows one post as a scrolling page of photos, author's bar, text and comments, with a menu for
 * posts that may be edited. The outer component loads the post and hands it to the inner one along
 * with the actions on it. Scroll events decide whether a second author's bar floats at the bottom,
 * and a growth of the content after a new comment scrolls to the end. As long as there is no post,
 * a separate back button is shown over the page.
 */
import { useRef, useState } from 'react';
import { type NativeScrollEvent, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { useNicknames } from '@/marketplace/account/useNicknames';
import type { SharePost } from '@/net/records';
import { deviceOS } from '@/platform/device';
import { ScreenDimensions } from '@/platform/screen';
import { BackOverPhotos, PhotoPager } from '../PhotoPager';
import { AUTHOR_BAR_HEIGHT, AuthorBar } from './AuthorBar';
import { Comments } from './Comments';
import { ModalPostEditableList } from './ModalPostEditableList';
import { usePost } from './usePost';

/** How many pixels earlier the floating bar appears when scrolling up than it disappears when scrolling down. */
const UPWARD_LEAD = 100;

/** One shared post with its likes and comments. Guests can open it by a link. */
export const StudentSharePostsDetailPage = () => {
  const page = usePage('S_Student_PostDetail');
  const { load, ...actions } = usePost(page);
  return (
    <Page page={page} header={false}>
      <Loaded load={load}>
        {(post) => post && <Post key={post.PID} post={post} page={page} {...actions} />}
      </Loaded>
      {!load.value && <BackOverPhotos />}
    </Page>
  );
};

/** Shows a copy of the author's bar at the bottom while tall photos push the bar itself out of sight. */
const useFloatingBar = (photoHeight: number) => {
  // Decides before the first scroll event whether the bar below the photos fits on the screen.
  // With a screen 800 high and a bar of 60, photos 760 high exceed 740, so the copy shows from the
  // start.
  const [isShown, setIsShown] = useState(photoHeight > ScreenDimensions.height - AUTHOR_BAR_HEIGHT);
  // A ref, since remembering the last offset needs no new render.
  const lastOffset = useRef(0);
  const follow = ({ contentOffset: { y }, layoutMeasurement }: NativeScrollEvent) => {
    if (y <= 0) return;
    const barAppearsAt = photoHeight - layoutMeasurement.height;
    // A greater offset than the last one means scrolling down. With photos 900 high in a view of
    // 700, `barAppearsAt` is 200: on the way down the copy hides from 200 on, and on the way up it
    // returns from 300.
    setIsShown(y > lastOffset.current ? y < barAppearsAt : y <= barAppearsAt + UPWARD_LEAD);
    lastOffset.current = y;
  };
  return { isShown, follow };
};

interface PostProps extends Omit<ReturnType<typeof usePost>, 'load'> {
  post: SharePost;
  page: PageHandle;
}

const Post = ({ post, page, like, edit, remove }: PostProps) => {
  const { isEditable } = useParams<'StudentSharePostsDetail'>();
  const { ImageList = [], Content = '' } = post;
  // The first photo sets the height for all of them. At a width of 400, a ratio of 0.5 gives 800.
  // A missing ratio, or one of 0, falls back to 4:3 and gives 300, which also avoids a division by
  // zero.
  const photoHeight = ScreenDimensions.width / (ImageList[0]?.aspectRatio || 4 / 3);
  const scroller = useRef<ScrollViewInstance>(null);
  const showsEnd = useRef(false);
  const floatingBar = useFloatingBar(photoHeight);
  const nicknameOf = useNicknames([post.UID]);
  const [isMenuOpen, setIsMenuOpen] = useState(false);

  // One element used in two places, so the bar in the page and its floating copy show the same
  // likes and name. In the scroll view it must remain the second child, because
  // `stickyHeaderIndices` names index 1.
  const authorBar = (
    <AuthorBar
      post={post}
      nickname={nicknameOf(post.UID)?.Nickname}
      onLike={like}
      onMore={isEditable ? () => setIsMenuOpen(true) : undefined}
    />
  );
  // Scrolling waits for the size change, since the end lies too high until the new comment is laid
  // out. Clearing the flag keeps other size changes, such as the comments' first load, from moving
  // the reader.
  const followNewComment = () => {
    if (showsEnd.current) scroller.current?.scrollToEnd();
    showsEnd.current = false;
  };

  return (
    <>
      <PageScroll
        ref={scroller}
        hasMargins={false}
        bounces={false}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => floatingBar.follow(nativeEvent)}
        onContentSizeChange={followNewComment}
      >
        <View>
          <PhotoPager
            photos={ImageList.map(({ URL }) => ({ address: URL }))}
            height={photoHeight}
            viewsAll={deviceOS() === 'ios'}
            onOpen={() => AnalyticsManager.logEvent('C_Student_PostDetail_Image')}
          />
          <BackOverPhotos />
        </View>
        {authorBar}
        <ButtonsRow size={Sizes.T5} color={Colors.DarkGray} viewStyles={styles.text}>
          {Content}
        </ButtonsRow>
        <Comments
          PID={post.PID}
          page={page}
          onAdded={() => {
            showsEnd.current = true;
          }}
        />
      </PageScroll>
      {floatingBar.isShown && authorBar}
      <ModalPostEditableList
        visible={isMenuOpen}
        content={Content}
        onRequestClose={() => setIsMenuOpen(false)}
        onEdit={edit}
        onDelete={remove}
      />
    </>
  );
};

const styles = StyleSheet.create({ text: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 18 } });
