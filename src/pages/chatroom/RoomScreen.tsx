/*
 * Puts together the screen of one room from the page's props and a variant, which holds the rules
 * and boxes that differ between kinds of rooms. OneRoom creates the page helpers first, then the
 * live room from them, and shares that room through RoomContext with everything it draws. It also
 * watches the record for a case that has become manual and gives the page a handle to act on the
 * room.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal } from '@/components/dialogs/AlertsModal';
import { BusyLayer } from '@/components/page/BusyLayer';
import { SafeScreen } from '@/components/page/SafeScreen';
import { usePage } from '@/components/page/usePage';
import type { Waiting } from '@/components/page/useSubmit';
import { isManualCase } from '@/marketplace/case/caseRules';
import { roleName } from '@/session/role';
import type { ChatroomProps } from './ChatroomProps';
import { Conversation } from './conversation/Conversation';
import { chatroomMore } from './leaving/chatroomMore';
import { LessonDrawer } from './lessons/LessonDrawer';
import { FeeLock } from './locks/FeeLock';
import { FloatingPieces, RoomModals } from './RoomModals';
import { type Room, RoomContext, type RoomVariant, useRoomState } from './room/Room';
import { useLiveRoom } from './room/useLiveRoom';
import { ConfirmStepBar } from './top/ConfirmStepBar';
import { CountdownRow } from './top/CountdownRow';
import { NoticeBanner } from './top/NoticeBanner';
import { RoomHeader } from './top/RoomHeader';

type RoomScreenProps = ChatroomProps & {
  variant: RoomVariant;
  /** Called when the case turns out to be one that staff match. */
  onTakenOver?: () => void;
};

/** Another case or tutor gets a new room, so that no draft, reply or push of the old one reaches it. */
export const RoomScreen = (props: RoomScreenProps) => (
  <OneRoom key={`${props.caseId}-${props.tutorId}`} {...props} />
);

/** Shows that the room waits, unless a sheet is open: the sheet shows that itself. */
const RoomBusyLayer = ({ waiting }: { waiting: Waiting }) => {
  const isSheetOpen = useRoomState((state) => state.isShowConfirmCase || state.isShowConfirmDateTime);
  return <BusyLayer waiting={isSheetOpen ? undefined : waiting} />;
};

/**
 * Tells the page when the record shows a manual case. It fires on mount if that is already so, and
 * then once for each change from false to true.
 */
const useTakeover = (room: Room, onTakenOver?: () => void): void => {
  // Subscribes to the room itself, because OneRoom provides RoomContext and so can't read it from
  // there. The snapshot is a boolean, so updates that leave the answer as it was cause no render
  // here.
  const isTakenOver = useSyncExternalStore(room.subscribe, () => isManualCase(room.get().caseDetail ?? {}));
  // Keeps the callback out of the effect's dependencies: a page that passes a new function on each
  // render isn't told again, yet the latest function is the one called.
  const tell = useEffectEvent(() => onTakenOver?.());
  useEffect(() => {
    if (isTakenOver) tell();
  }, [isTakenOver]);
};

const OneRoom = ({ variant, onTakenOver, ref, ...inputs }: RoomScreenProps) => {
  const page = usePage(`S_${roleName()}_Chatroom`);
  const room = useLiveRoom(inputs, variant, page);
  useTakeover(room, onTakenOver);
  // Has no dependency list, so the handle is renewed with each render. Its record() reads the room
  // at the moment of the call and not at the last render.
  useImperativeHandle(ref, () => ({
    chatroomMore: (choice) => chatroomMore(room, choice),
    record: () => room.get().caseDetail,
  }));
  // AlertsModal stands outside FeeLock, so page.dialog stays mounted whatever the lock does with
  // its children.
  return (
    <RoomContext value={room}>
      <SafeScreen style={styles.screen}>
        <FeeLock>
          <RoomHeader otherName={inputs.otherName} otherInfo={inputs.otherInfo} />
          <View style={styles.fill}>
            <ConfirmStepBar />
            <CountdownRow />
            <NoticeBanner />
            <View style={styles.fill}>
              <Conversation otherName={inputs.otherName} />
              <LessonDrawer />
            </View>
            <RoomBusyLayer waiting={page.waiting} />
          </View>
          <FloatingPieces />
          <RoomModals otherName={inputs.otherName} waiting={page.waiting} />
        </FeeLock>
        <AlertsModal ref={page.dialog} />
      </SafeScreen>
    </RoomContext>
  );
};

const styles = StyleSheet.create({ screen: { overflow: 'hidden' }, fill: { flex: 1 } });
