import { type ReactElement, type Ref, useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { EmptyView, FailedStrip, FailedView, LoadingView, Spinner } from './LoadViews';
import { PullToRefresh } from './PullToRefresh';
import type { PagedRows } from './usePagedList';

/** The rows of so many screens stay drawn: the visible one, and three on each side. */
const SCREENS = 7;
const PLACEHOLDERS = [...Array(10).keys()];

/** The item in the list's data for `pinned`. */
const PINNED = Symbol('pinned');
/**
 * The item in the list's data below `pinned` while there are no rows. Without it, browsers would scroll to the end of
 * the rows when these arrive, to keep what is below them in sight.
 */
const NO_ROWS = Symbol('no rows');

type Piece = typeof PINNED | typeof NO_ROWS;

type Passed =
  | 'ItemSeparatorComponent'
  | 'contentContainerStyle'
  | 'numColumns'
  | 'onLayout'
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'stickyHeaderIndices'
  | 'onViewableItemsChanged';

interface PagedListProps<Row> extends Pick<FlatListProps<Row | Piece>, Passed> {
  ref?: Ref<FlatList>;
  list: PagedRows<Row>;
  /** The rows to show, if not all loaded ones; by default `list.rows`. */
  rows?: readonly Row[];
  /** Shown above the rows, also while there are none. It scrolls with them. */
  header?: ReactElement;
  /** Shown below `header`. It stays at the top of the screen when the header has scrolled away. */
  pinned?: ReactElement;
  empty?: ReactElement;
  /** The outline of a row, shown instead of a spinner. */
  placeholder?: ReactElement;
  /** Shown below the last row when there are no more to load. */
  endText?: string;
  /** Like `endText`, for an element. */
  end?: ReactElement;
  /** Shown below the last row when more can be loaded and nothing is loading. */
  moreText?: string;
  children: (row: Row, place: number) => ReactElement | null;
}

const Foot = <Row,>({
  list,
  endText,
  end,
  moreText,
  placeholder,
}: Pick<PagedListProps<Row>, 'list' | 'moreText' | 'endText' | 'end' | 'placeholder'>) => {
  if (list.failed?.reason === 'more')
    return <FailedStrip text={t('Kit.moreFailed')} onRetry={list.loadMore} />;
  if (list.value?.hasMore && placeholder && !list.failed) return placeholder;
  const text = list.value?.hasMore ? !list.pending && moreText : endText;
  if (list.value?.hasMore && !text) return <View style={styles.foot}>{!list.failed && <Spinner />}</View>;
  return text ? (
    <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} viewStyles={styles.foot}>
      {text}
    </ButtonsRow>
  ) : (
    end
  );
};

/** A list that loads more rows near its end, and reloads when it is pulled down. */
export const PagedList = <Row,>({
  list,
  rows = list.rows,
  header,
  pinned,
  empty = <EmptyView />,
  placeholder,
  endText,
  end,
  moreText,
  children,
  contentContainerStyle,
  ...passed
}: PagedListProps<Row>) => {
  const { value, pending, failed } = list;
  const loadMore = () => failed?.reason !== 'more' && list.loadMore();

  // `onEndReached` is called once for each length of the list. If a load has added no visible rows, it isn't called
  // again, so load more here.
  const lengthAtEnd = useRef(0);
  const goOn = useEffectEvent(() =>
    rows.length === lengthAtEnd.current || rows.length === 0 ? loadMore() : undefined,
  );
  useEffect(() => {
    if (value && !pending && !failed) goOn();
  }, [value, pending, failed]);

  const withoutRows = () => {
    if (value && !value.hasMore) return empty;
    if (failed) return <FailedView failure={failed.failure} onRetry={list.reload} />;
    if (!placeholder) return <LoadingView />;
    return (
      <View>
        {PLACEHOLDERS.map((place) => (
          <View key={place}>{placeholder}</View>
        ))}
      </View>
    );
  };
  // In a browser a covered page has the height 0. That doesn't mean that the end of its list is reached.
  const isCovered = useRef(false);
  const reachEnd = () => {
    if (isCovered.current) return;
    lengthAtEnd.current = rows.length;
    loadMore();
  };

  // If the rows don't fill the screen, the list can't be scrolled to its end. So their height is measured, for which
  // they must not be stretched.
  const height = useRef(0);
  const fillsScreen = rows.length === 0 || !value?.hasMore;
  const underPinned: readonly (Row | Piece)[] = rows.length > 0 ? rows : [NO_ROWS];
  const draw = (item: Row | Piece, index: number) => {
    if (item === PINNED) return pinned ?? null;
    return item === NO_ROWS ? withoutRows() : children(item, pinned ? index - 1 : index);
  };
  return (
    <>
      {value && failed && failed.reason !== 'more' && (
        <FailedStrip text={t('Kit.refreshFailed')} onRetry={list.reload} />
      )}
      <FlatList
        stickyHeaderIndices={pinned && [header ? 1 : 0]}
        {...passed}
        data={pinned ? [PINNED, ...underPinned] : rows}
        keyExtractor={(item) => String(typeof item === 'symbol' ? item : list.idOf(item))}
        renderItem={({ item, index }) => draw(item, index)}
        windowSize={SCREENS}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[fillsScreen && styles.content, contentContainerStyle]}
        ListHeaderComponent={header}
        ListEmptyComponent={withoutRows()}
        ListFooterComponent={
          rows.length > 0 ? (
            <Foot list={list} endText={endText} end={end} moreText={moreText} placeholder={placeholder} />
          ) : undefined
        }
        refreshControl={<PullToRefresh refreshing={pending === 'pull'} onRefresh={list.refresh} />}
        onEndReachedThreshold={1}
        onEndReached={reachEnd}
        onScroll={(event) => {
          // `FlatList` measures new rows a moment after drawing them, and only then notices its end, at the next
          // scroll. A user who is at the very end already can't scroll any further, so look here too.
          const { contentOffset, layoutMeasurement, contentSize } = event.nativeEvent;
          if (contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height >= contentSize.height - 1)
            reachEnd();
          passed.onScroll?.(event);
        }}
        onLayout={(event) => {
          height.current = event.nativeEvent.layout.height;
          isCovered.current = height.current === 0;
          passed.onLayout?.(event);
        }}
        onContentSizeChange={(_, rowsHeight) => {
          isCovered.current = rowsHeight === 0;
          if (!fillsScreen && rowsHeight <= height.current) reachEnd();
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  foot: { height: 56, alignItems: 'center', justifyContent: 'center' },
});
