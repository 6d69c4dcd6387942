import { useEffect, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent } from 'react-native';
import type { SheetPage } from './CaseTitleFilterRow';

/** How long the list scrolls before the sheet opens below its title row. */
const SHEET_DELAY = 200;

/** Scrolls the list's title row to the top, even if few rows follow it, and opens the sheet below it. */
export const useTitleAtTop = () => {
  const ref = useRef<FlatList>(null);
  const [listHeight, setListHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [page, setPage] = useState<SheetPage>('sort');
  const [visible, setVisible] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const heightInto =
    (set: (height: number) => void) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (layout.height > 0) set(layout.height);
    };
  const scrollToTop = () => ref.current?.scrollToOffset({ offset: headerHeight });

  return {
    listProps: {
      ref,
      onLayout: heightInto(setListHeight),
      contentContainerStyle: { minHeight: headerHeight + listHeight },
    },
    onHeaderLayout: heightInto(setHeaderHeight),
    sheetProps: { visible, page, onPage: setPage, onRequestClosed: () => setVisible(false) },
    scrollToTop,
    openSheet(wanted: SheetPage) {
      scrollToTop();
      setPage(wanted);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setVisible(true), SHEET_DELAY);
    },
  };
};
