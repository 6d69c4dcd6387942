import { useRef, useState } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
} from 'react-native';

export const STRIP_HEIGHT = 45;
/** A section's tab lights up this many pixels before the section reaches the strip of tabs. */
const LEAD = 5;

/** Tabs that jump between the sections of one scrolling column, and follow it. */
export const useSectionTabs = (defaultTag: number | undefined) => {
  const column = useRef<ScrollViewInstance>(null);
  const tops = useRef<number[]>([]);
  const [currentTag, setCurrentTag] = useState(0);

  const jumpTo = (tag: number) => {
    const y = (tops.current[tag] ?? 0) - STRIP_HEIGHT;
    setCurrentTag(tag);
    column.current?.scrollTo({ y, animated: false });
  };

  return {
    column,
    currentTag,
    jumpTo,
    onSectionLayout:
      (tag: number) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        if (layout.y === 0) return;
        tops.current[tag] = layout.y;
        if (tag === defaultTag) jumpTo(tag);
      },
    updateTabColor({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const {
        contentOffset: { y },
        contentSize,
        layoutMeasurement,
      } = nativeEvent;
      const isAtEnd = y + layoutMeasurement.height >= contentSize.height - 1;
      const reached = tops.current.findLastIndex((top) => y > top - STRIP_HEIGHT - LEAD);
      if (isAtEnd) setCurrentTag(tops.current.length - 1);
      else if (reached >= 0) setCurrentTag(reached);
    },
  };
};
