import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';

export interface ChatRowProps {
  avatar: ReactNode;
  /** The other party's name; empty until it is loaded. */
  name?: string;
  /** `ChatTag`s after the name. */
  tags?: ReactNode;
  /** The second line, usually a `LastMessageLine`. */
  children?: ReactNode;
  /** The third line: the chatroom's state, or the time of its last message. */
  note?: string;
  /** Shown at the right end: subjects, fee, `UnreadBadge`. */
  end?: ReactNode;
  /**
   * Buttons of this row, right of the avatar. They lie over the row, not inside it, so that a screen reader can reach
   * them too.
   */
  controls?: ReactNode;
  height?: number;
  /** Without it the row can't be pressed. */
  onPress?: () => void;
}

/** One chatroom in a list, for both roles. */
export const ChatRow = ({
  avatar,
  name,
  tags,
  children,
  note,
  end,
  controls,
  height = 90,
  onPress,
}: ChatRowProps) => (
  <View>
    <Buttons style={[styles.row, { minHeight: height }]} disabled={!onPress} onPress={onPress}>
      {avatar}
      <View style={styles.lines}>
        <View style={styles.nameLine}>
          <ButtonsRow bold color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
            {name}
          </ButtonsRow>
          {tags}
        </View>
        <View style={styles.secondLine}>{children}</View>
        <ButtonsRow
          size={Sizes.T8}
          color={Colors.RegularGray}
          numberLines={1}
          viewStyles={Boolean(controls) && styles.evenNote}
        >
          {note}
        </ButtonsRow>
      </View>
      {end}
    </Buttons>
    {controls ? <View style={styles.controls}>{controls}</View> : null}
  </View>
);

/** A tag after the name, outlined or filled in its colour. */
export const ChatTag = ({ word, color, isFilled }: { word: string; color: string; isFilled?: boolean }) => (
  <ButtonsRow
    size={Sizes.T10}
    color={isFilled ? Colors.white : color}
    numberLines={1}
    viewStyles={[styles.tag, { borderColor: color }, isFilled && { backgroundColor: color }]}
  >
    {word}
  </ButtonsRow>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: Colors.white,
  },
  controls: {
    ...StyleSheet.absoluteFill,
    left: 88,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    pointerEvents: 'box-none',
  },
  lines: { flex: 1, gap: 2 },
  nameLine: { minHeight: 23, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
  /** As high as the name, so that the second line is in the middle, where `controls` are. */
  evenNote: { minHeight: 23 },
  secondLine: { minHeight: 20, justifyContent: 'center' },
  tag: { height: 17, paddingHorizontal: 5, borderRadius: 9, borderWidth: 1, justifyContent: 'center' },
});
