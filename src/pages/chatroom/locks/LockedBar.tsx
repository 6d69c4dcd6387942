/*
 * Decides whether a tutor is still locked out of a room and draws the bar with the two ways to
 * settle it. The left half starts the unlocking, the right half the refusal, which may end in the
 * sheet of reasons.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { Icon, type IconProps } from '@/img/Icon';
import { isClosed } from '@/marketplace/case/caseRules';
import { beginRefusal } from '@/marketplace/case/TutorRejectCaseQuotaView';
import { useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';
import { beginUnlocking } from './unlocking';

/** True for a tutor who hasn't unlocked this room yet. */
export const useIsLockedOut = (): boolean => {
  const { isTutor } = useRoom();
  // `Boolean` turns a missing record into false, so nobody counts as locked out before it loads. A
  // closed case also gives false, even if its lock flag is still set.
  return useRoomState(
    ({ caseDetail }) => isTutor && Boolean(caseDetail?.isTutorSideLocked && !isClosed(caseDetail)),
  );
};

/**
 * The icon's props are spread after `size`, so a caller can override the 28.
 */
const Half = ({ caption, onPress, ...icon }: IconProps & { caption: string; onPress: () => void }) => (
  <Buttons viewStyles={styles.half} style={styles.button} onPress={onPress}>
    <Icon size={28} {...icon} />
    <Text style={styles.caption}>{caption}</Text>
  </Buttons>
);

/** Replaces the composer until the tutor has unlocked the room or refused the case. */
export const LockedBar = () => {
  const room = useRoom();
  // The record and `selfInfo` are read at the press, so a refusal works with the current values.
  const refuse = () =>
    beginRefusal(
      room.dialog.current,
      room.get().caseDetail ?? {},
      room.inputs().selfInfo,
      (isShowTutorRejectCount) => {
        // Set before the sheet opens, so the value is already in the room's state when the reasons
        // appear.
        room.set({ isShowTutorRejectCount });
        room.handles.reasons.current?.openModal();
      },
    );
  return (
    <View style={styles.bar}>
      <Half name="icon_lock_green" caption={roomText('unlock')} onPress={() => beginUnlocking(room)} />
      <Half
        name="btn_cross_blue_green"
        color="#FF6D56"
        caption={roomText('refusetutorial')}
        onPress={refuse}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: Sizes.line,
    borderColor: Colors.horizontalDivider,
    backgroundColor: Colors.white,
  },
  half: { flex: 1 },
  button: { height: 76, alignItems: 'center', justifyContent: 'center', gap: 4 },
  caption: { fontSize: Sizes.T8, color: Colors.DoveGray },
});
