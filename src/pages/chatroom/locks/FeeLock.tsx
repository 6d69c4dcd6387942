/*
 * Puts a full-size notice in place of the room when the tutor's charge has failed, and otherwise
 * passes the children through. The notice offers two ways on: leaving the room or contacting
 * support. The state comes from the room, so the children return once the charge status is no
 * longer `failed`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ChargeStatus } from '@/net/records';
import { closeRoom } from '../room/exits';
import { useRoom, useRoomState } from '../room/Room';
import { contactCSSupport } from '../room/support';
import { roomText } from '../roomText';
import { useIsLockedOut } from './LockedBar';

const WhiteButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Buttons style={styles.button} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
  </Buttons>
);

/** Replaces the room of a tutor whose platform fee could not be charged. */
export const FeeLock = ({ children }: { children: ReactNode }) => {
  const room = useRoom();
  // False while the record hasn't loaded, so the room isn't covered before the status is known.
  const hasFailed = useRoomState((state) => state.caseDetail?.ChargeStatus === ChargeStatus.failed);
  const isLockedOut = useIsLockedOut();
  // A tutor who hasn't unlocked the room yet still gets the children, even after a failed charge;
  // the cover waits until `isLockedOut` is false. The hooks above must stay ahead of this return,
  // as React needs them in the same order at each render. While the cover shows, the children are
  // unmounted and lose their local state.
  if (!room.isTutor || !hasFailed || isLockedOut) return children;
  const switchToCSSupport = () => {
    AnalyticsManager.logEvent('C_Tutor_Locked_Chatroom_CS_Support');
    contactCSSupport(room, roomText('needHelp'));
  };
  return (
    <View role="alert" aria-label={roomText('lock')} style={styles.cover}>
      <Icon name="icon_lock" size={64} color={Colors.white} />
      <Text style={styles.text}>{roomText('lock')}</Text>
      <View style={styles.buttons}>
        <WhiteButton text={t('General.back')} onPress={() => closeRoom(room)} />
        <WhiteButton text={roomText('contactcs2')} onPress={switchToCSSupport} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 24,
    backgroundColor: Colors.DarkGray,
  },
  text: { fontSize: Sizes.T2, textAlign: 'center', color: Colors.white },
  buttons: { flexDirection: 'row', gap: 16 },
  button: {
    width: 120,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  buttonText: { fontSize: Sizes.T4, color: Colors.DoveGray },
});
