import { type Ref, useImperativeHandle } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { getRelativelyWidth } from '@/tools/layout';
import { PullToRefresh } from '../loading/PullToRefresh';
import type { Load } from '../loading/useLoad';
import { Sizes } from '../Sizes';
import { useFieldInSight } from './useFieldInSight';

interface PageScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  /** What a pull loads again. */
  refreshes?: Pick<Load<unknown>, 'pending' | 'refresh'>;
  /** False lets the content reach the edges. */
  hasMargins?: boolean;
}

/** The body of a form or of a page to read. */
export const PageScroll = ({
  ref,
  refreshes,
  hasMargins = true,
  contentContainerStyle,
  ...scroll
}: PageScrollProps) => {
  const scroller = useFieldInSight();
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scroller.current);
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
