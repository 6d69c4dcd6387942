import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDrag } from '../useDrag';

const SIDEWAYS = 16;
const SWIPE = 50;

interface TabPagesProps<Id> {
  tabs: readonly { id: Id }[];
  shown: Id;
  /** Called by a swipe to the side, with the next tab. Without it swipes do nothing. */
  onSwipe?: (tab: Id) => void;
  /** False on a page that scrolls. The tab is then as high as its content. */
  fills?: boolean;
  children: (tab: Id) => ReactNode;
}

/** Shows the content of the chosen tab. It is drawn at the first visit, and keeps its state afterwards. */
export const TabPages = <Id extends string | number>({
  tabs,
  shown,
  onSwipe,
  fills = true,
  children,
}: TabPagesProps<Id>) => {
  const [visited, setVisited] = useState([shown]);
  if (!visited.includes(shown)) setVisited([...visited, shown]);

  const swipe = useDrag({
    isMine: (_, { dx, dy }) => Boolean(onSwipe) && Math.abs(dx) > SIDEWAYS && Math.abs(dx) > 2 * Math.abs(dy),
    onEnd: (_, { dx }) => {
      const next = tabs[tabs.findIndex(({ id }) => id === shown) - Math.sign(dx)];
      if (next && Math.abs(dx) > SWIPE) onSwipe?.(next.id);
    },
    onMove: () => {},
  });
  return (
    <View style={fills && styles.filling} {...swipe}>
      {visited.map((id) => (
        <View key={id} role="tabpanel" style={[fills && styles.filling, id !== shown && styles.hidden]}>
          {children(id)}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ filling: { flex: 1 }, hidden: { display: 'none' } });
