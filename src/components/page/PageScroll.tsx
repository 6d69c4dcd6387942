import { type Ref, useImperativeHandle } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps, StyleSheet } from 'react-native';
import { getRelativelyWidth } from '@/tools/layout';
import { PullToRefresh } from '../loading/PullToRefresh';
import type { Load } from '../loading/useLoad';
import { Sizes } from '../Sizes';
import { useFieldInSight } from './useFieldInSight';

interface PageScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
  /** The load that starts again when the page is pulled down. */
  refreshes?: Pick<Load<unknown>, 'pending' | 'refresh'>;
  /** If false, the content reaches to the edges of the screen. */
  hasMargins?: boolean;
}

/** A content that scrolls, for forms and for pages to read. */
export const PageScroll = ({
  ref,
  refreshes,
  hasMargins = true,
  contentContainerStyle,
  ...scroll
}: PageScrollProps) => {
  const scroller = useFieldInSight();
  useImperativeHandle<ScrollViewInstance | null, ScrollViewInstance | null>(ref, () => scroller.current);
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, hasMargins && styles.margins, contentContainerStyle]}
      refreshControl={
        refreshes && <PullToRefresh refreshing={refreshes.pending === 'pull'} onRefresh={refreshes.refresh} />
      }
      {...scroll}
    />
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  margins: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingVertical: 16 },
});
