/*
 * Shows the draft still stored for this room, with buttons to remove it, copy it or, in a manual
 * case, pass it to staff. The text comes from useDraft, so clearing it there also takes this bar
 * off the screen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { copyWithToast } from '@/components/dialogs/copyWithToast';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { isManualCase } from '@/marketplace/case/caseRules';
import { question } from '../room/dialogs';
import { useRecord, useRoom } from '../room/Room';
import { roomText } from '../roomText';
import { useDraft } from './useDraft';

/** What the user was writing when the room stopped taking messages. */
export const LeftText = () => {
  const room = useRoom();
  const isManual = isManualCase(useRecord() ?? {});
  const [text, setText] = useDraft(room);
  // A draft of nothing but spaces or line breaks counts as empty. This return must stay below the
  // hooks, because React needs the same hooks to run on every render.
  if (!text.trim()) return null;
  const remove = () =>
    room.openDialog(
      question({
        title: roomText('removeLeftText'),
        rightWord: roomText('remove'),
        // The empty string makes useDraft forget the stored entry rather than keep a blank one.
        // Its listeners then redraw this component, which returns null.
        rightOnPress: () => setText(''),
      }),
    );
  return (
    <View style={styles.bar}>
      <Text style={styles.title}>{roomText('leftText')}</Text>
      <ScrollView style={styles.scroll}>
        <Text selectable style={styles.text}>
          {text}
        </Text>
      </ScrollView>
      <View style={styles.buttons}>
        <PillButton isOutlined style={styles.button} text={roomText('remove')} onPress={remove} />
        <PillButton
          isOutlined
          style={styles.button}
          text={roomText('copyText')}
          onPress={() => copyWithToast(text)}
        />
        {isManual && (
          <PillButton
            style={styles.button}
            text={roomText('passToStaff')}
            onPress={() => room.variant.contactCSSupport(text)}
          />
        )}
      </View>
    </View>
  );
};

/**
 * The text scrolls once it is higher than 88, which is four lines of 22. With flexGrow 0 the
 * scroll area takes no more height than a short text needs.
 */
const styles = StyleSheet.create({
  bar: {
    padding: 12,
    gap: 6,
    borderTopWidth: Sizes.Line,
    borderColor: Colors.horizontalDivider,
    backgroundColor: Colors.white,
  },
  title: { fontSize: Sizes.T8, color: Colors.ContentGray },
  scroll: { flexGrow: 0, maxHeight: 88 },
  text: { fontSize: Sizes.T4, lineHeight: 22, color: Colors.DarkGray },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  button: { width: 'auto', height: 36 },
});
