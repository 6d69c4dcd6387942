/*
 * Chooses how a system message appears in the conversation. The room decides which table of boxes
 * applies, the item's type picks a box from it, and an item without a box falls back to its text
 * in a frame.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { ChatColors } from '../conversation/chatColors';
import { HIGHLIGHTED, type SystemItem } from '../model/items';
import { useIsManualRoom } from '../room/Room';
import { BOXES, MATCH_BOXES } from './kinds';

/** A message from the platform: in the box for its type, or as a framed text. */
export const SystemMessage = ({ item }: { item: SystemItem }) => {
  // A manual room uses the smaller table, so there a `LessonConfirmation` is shown as text.
  const boxes = useIsManualRoom() ? MATCH_BOXES : BOXES;
  // The own-property check keeps a type such as "constructor" from finding a member inherited from
  // Object, which would then be rendered as a component.
  const Box = Object.hasOwn(boxes, item.type) ? boxes[item.type] : undefined;
  if (Box) return <Box item={item} />;
  // This comes after the box, since a box can be drawn for an item without text.
  if (!item.text) return null;
  const isHighlighted = item.layoutStyle === HIGHLIGHTED;
  return (
    <View style={[styles.frame, isHighlighted ? styles.highlighted : styles.warning]}>
      <Text
        selectable
        style={[styles.text, { color: isHighlighted ? ChatColors.highlightedText : Colors.red }]}
      >
        {item.text}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', marginVertical: 6, padding: 5, borderWidth: Sizes.line },
  highlighted: {
    maxWidth: '90%',
    paddingHorizontal: 10,
    borderRadius: 20,
    borderColor: ChatColors.highlighted,
    backgroundColor: ChatColors.highlighted,
  },
  warning: { width: '90%', borderRadius: Sizes.selectorRadius, borderColor: Colors.red },
  text: { textAlign: 'center', fontSize: Sizes.small, lineHeight: 1.5 * Sizes.small },
});
