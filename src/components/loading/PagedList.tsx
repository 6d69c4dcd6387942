import { type ReactElement, type Ref, useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { EmptyView, FailedStrip, FailedView, LoadingView, Spinner } from './LoadViews';
import { PullToRefresh } from './PullToRefresh';
import type { PagedRows } from './usePagedList';

/** Screens of rows that stay mounted: the one in sight, and three on each side. */
const SCREENS = 7;
const PLACEHOLDERS = [...Array(10).keys()];

/** Stands for `pinned` among the rows. */
const PINNED = Symbol('pinned');
/** Takes the rows' place under `pinned`. Below them, browsers would keep it in sight and show the rows' end first. */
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
  /** The rows to show, where these are not all that were loaded. */
  rows?: readonly Row[];
  /** Scrolls with the rows, and is there in every state. */
  header?: ReactElement;
  /** Follows the header, and stays at the top once that has scrolled away. */
  pinned?: ReactElement;
  empty?: ReactElement;
  /** The outline of a row, shown in place of the spinners. */
  placeholder?: ReactElement;
  /** Stands under the last row of all. */
  endText?: string;
  /** The same, for more than a text. */
  end?: ReactElement;
  /** Stands under the last row while more can be loaded and nothing is under way. */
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

/** A list that loads more near its end and starts again at a pull. */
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

  // The end is reported once for each length, so it is asked for again when a load has left the length as it was.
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
  // A browser gives a covered page no room at all, which is not the end of its list.
  const isCovered = useRef(false);
  const reachEnd = () => {
    if (isCovered.current) return;
    lengthAtEnd.current = rows.length;
    loadMore();
  };

  // Rows that leave room on the screen can't be scrolled to their end, so they are measured, unstretched.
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
          ) : null
        }
        refreshControl={<PullToRefresh refreshing={pending === 'pull'} onRefresh={list.refresh} />}
        onEndReachedThreshold={1}
        onEndReached={reachEnd}
        onScroll={(event) => {
          // The list reports no end until it has counted its new rows, a moment after drawing them, and doesn't look
          // again then. Whoever is at the very end by that time can't scroll on to make it look.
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
