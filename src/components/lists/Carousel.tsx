/*
 * Lays its children side by side in a sideways scroller that snaps page by page, with a row of
 * dots for the position. The pages are drawn only after layout has told the carousel's width,
 * since each takes exactly that width. The timer and the `ref` merely scroll. The page number
 * changes when the scroller reports that it has come to rest on another page, so swipes and
 * programmed turns end in the same handler.
 */
import { useIsFocused } from '@react-navigation/native';
import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type ColorValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { NamedPicture } from '@/img/NamedPicture';

export interface CarouselHandle {
  /**
   * Pages count from 0. Unlike `startPage`, the number is not limited to existing pages here.
   */
  turnTo: (page: number, animated?: boolean) => void;
}

interface CarouselProps {
  ref?: Ref<CarouselHandle>;
  /** The page to begin with. If there is no such page, the nearest one. */
  startPage?: number;
  /**
   * After this many milliseconds the next page comes by itself, while the carousel's screen is in front and no finger
   * is on it.
   */
  turnsAfter?: number;
  /** Called when another page is shown. */
  onTurn?: (page: number) => void;
  dots?: 'below' | 'over' | 'none';
  dotColor?: ColorValue;
  /** Another size or shape for the dots. */
  dotStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Each child is a page, as wide as the carousel. */
  children: ReactNode;
}

/** Pages to swipe through sideways. */
export const Carousel = ({
  ref,
  startPage = 0,
  turnsAfter,
  onTurn,
  dots = 'below',
  dotColor = Colors.Logo,
  dotStyle,
  style,
  children,
}: CarouselProps) => {
  // Empty children such as null or false are dropped, so a page left out by a condition gets
  // neither a place nor a dot.
  const pages = Children.toArray(children);
  const scroller = useRef<ScrollViewInstance>(null);
  const [width, setWidth] = useState(0);
  // With 3 pages a `startPage` of 5 gives 2; without pages the result is 0. Later changes of
  // `startPage` have no effect.
  const [page, setPage] = useState(Math.max(0, Math.min(startPage, pages.length - 1)));
  const isAtStartPage = useRef(page === 0);
  const [isHeld, setIsHeld] = useState(false);

  const turnTo = (next: number, animated = true) => scroller.current?.scrollTo({ x: next * width, animated });
  useImperativeHandle(ref, () => ({ turnTo }));

  // Scrolling works only once the content is wider than the carousel, so earlier calls return and
  // wait for the next change of size. The jump happens once; later changes of size must not pull
  // the user back.
  const goToStartPage = (contentWidth: number) => {
    if (isAtStartPage.current || width === 0 || contentWidth <= width) return;
    isAtStartPage.current = true;
    turnTo(page, false);
  };

  // An effect event sees the current width and number of pages without restarting the timer. After
  // the last of 3 pages, (2 + 1) % 3 leads back to 0.
  const turnOnFrom = useEffectEvent((shown: number) => turnTo((shown + 1) % pages.length));
  const isTurning = useIsFocused() && !isHeld && pages.length > 1;
  // Depending on `page` restarts the full wait after each turn, so a page just swiped to isn't
  // turned away early.
  useEffect(() => {
    if (!isTurning || !turnsAfter) return;
    const timer = setInterval(() => turnOnFrom(page), turnsAfter);
    return () => clearInterval(timer);
  }, [isTurning, turnsAfter, page]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // At a width of 300, an offset of 290 rounds to page 1 but is 10 away, so it is ignored; 299.5
    // counts as settled. While the width is 0, the division gives no usable number and the check
    // fails too.
    const shown = Math.round(nativeEvent.contentOffset.x / width);
    const hasSettled = Math.abs(nativeEvent.contentOffset.x - shown * width) < 1;
    if (!hasSettled || shown === page || pages[shown] === undefined) return;
    setPage(shown);
    onTurn?.(shown);
  };

  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
    >
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onContentSizeChange={goToStartPage}
        onScroll={follow}
        onMomentumScrollEnd={follow}
        onTouchStart={() => setIsHeld(true)}
        onTouchEnd={() => setIsHeld(false)}
        onTouchCancel={() => setIsHeld(false)}
      >
        {width > 0 && Children.map(pages, (child) => <View style={{ width }}>{child}</View>)}
      </ScrollView>
      {dots !== 'none' && pages.length > 1 && (
        <NamedPicture
          aria-label={t('Kit.pageOf', { page: page + 1, count: pages.length })}
          style={[styles.dots, dots === 'over' && styles.over]}
        >
          {Children.map(pages, (_, place) => (
            <View style={[styles.dot, dotStyle, place === page && { backgroundColor: dotColor }]} />
          ))}
        </NamedPicture>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  dots: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 10,
    pointerEvents: 'none',
  },
  over: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.TooLightGray },
});
