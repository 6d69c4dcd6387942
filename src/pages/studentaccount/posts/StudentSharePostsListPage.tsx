/*
 * Shows posts in two columns, loads more as the user nears the end, and lets the user refresh,
 * open and like. `usePosts` supplies the list and its actions, while this component chooses what
 * stands below the posts: a full view while nothing has loaded, or a strip that leaves the loaded
 * posts in place. The user's own list has the profile on top, the other one the floating add
 * button.
 */
import { useRef } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { FailedStrip, FailedView, LoadingView, Spinner } from '@/components/loading/LoadViews';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { ScreenDimensions } from '@/platform/screen';
import { ButtonAddNewPost } from './ButtonAddNewPost';
import { inTwoColumns } from './columns';
import { PostCard } from './PostCard';
import { PostsProfile } from './PostsProfile';
import { usePosts } from './usePosts';

const NEAR_END = 20;

interface ListPageProps {
  page: PageHandle;
  /** True for the user's own posts, which have the profile above them; false for everybody's. */
  isOwn: boolean;
  isShown: boolean;
}

export const StudentSharePostsListPage = ({ page, isOwn, isShown }: ListPageProps) => {
  const { list, userLikePost, open } = usePosts(isOwn, isShown);
  // Stays null in the user's own list, which has no add button; hence the `?.` in the drag
  // handlers.
  const addButton = useRef<FloatingButtonHandle>(null);
  // Compares the bottom edge of the visible area with the end of the content. With a view of 600
  // and content of 2000, loading starts at an offset of 1380, because 600 + 1380 reaches 2000 -
  // 20. It can hold for several scroll events in a row.
  const loadNearEnd = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) => {
    if (layoutMeasurement.height + contentOffset.y >= contentSize.height - NEAR_END) list.loadMore();
  };
  // `failed.reason` decides what a retry repeats: the next portion after a failed `more`,
  // otherwise the whole list. The foot keeps its height while more posts exist, so the spinner
  // comes and goes without moving the content.
  const { value, failed, pending } = list;

  return (
    <>
      <PageScroll
        hasMargins={false}
        refreshes={list}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => loadNearEnd(nativeEvent)}
        onScrollBeginDrag={() => addButton.current?.moveRight()}
        onScrollEndDrag={() => addButton.current?.moveLeft()}
      >
        {isOwn && <PostsProfile page={page} isShown={isShown} />}
        <View style={styles.columns}>
          {Object.entries(inTwoColumns(list.rows, ScreenDimensions.width)).map(([side, posts]) => (
            <View key={side} style={styles.column}>
              {posts.map((post) => (
                <PostCard
                  key={post.PID}
                  post={post}
                  onPress={() => open(post)}
                  onLike={() => userLikePost(post)}
                />
              ))}
            </View>
          ))}
        </View>
        {!value && (failed ? <FailedView failure={failed.failure} onRetry={list.reload} /> : <LoadingView />)}
        {value && failed && (
          <FailedStrip
            text={t('Kit.loadFailed')}
            onRetry={failed.reason === 'more' ? list.loadMore : list.reload}
          />
        )}
        {value?.hasMore && <View style={styles.foot}>{pending === 'more' && <Spinner />}</View>}
      </PageScroll>
      {!isOwn && <ButtonAddNewPost ref={addButton} page={page} />}
    </>
  );
};

/**
 * `PostCard` derives its column width from this padding and gap.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 10, padding: 12 },
  column: { flex: 1, gap: 14 },
  foot: { height: 44, justifyContent: 'center' },
});
