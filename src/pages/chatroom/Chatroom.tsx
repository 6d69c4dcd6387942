import { useImperativeHandle, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { AlertsModal } from '@/components/dialogs/AlertsModal';
import { BusyLayer } from '@/components/page/BusyLayer';
import { SafeScreen } from '@/components/page/SafeScreen';
import { usePage } from '@/components/page/usePage';
import type { Waiting } from '@/components/page/useSubmit';
import { focusedField } from '@/platform/focusedField';
import { roleName } from '@/session/role';
import type { ChatroomProps } from './ChatroomProps';
import { Conversation } from './conversation/Conversation';
import { chatroomMore } from './leaving/chatroomMore';
import { LessonDrawer } from './lessons/LessonDrawer';
import { FeeLock } from './locks/FeeLock';
import { FloatingPieces, RoomModals } from './RoomModals';
import { RoomContext, useRoomState } from './room/Room';
import { useLiveRoom } from './room/useLiveRoom';
import { ConfirmStepBar } from './top/ConfirmStepBar';
import { CountdownRow } from './top/CountdownRow';
import { NoticeBanner } from './top/NoticeBanner';
import { RoomHeader } from './top/RoomHeader';

/**
 * The room of one student and one tutor about one case, from the first message to the last lesson. Another case or tutor
 * gets a new one, so that no draft, reply or push of the old one reaches it.
 */
export const Chatroom = (props: ChatroomProps) => (
  <OneRoom key={`${props.caseId}-${props.tutorId}`} {...props} />
);

/** Shows that the room waits, unless a sheet is open: the sheet shows that itself. */
const RoomBusyLayer = ({ waiting }: { waiting: Waiting }) => {
  const isSheetOpen = useRoomState((state) => state.isShowConfirmCase || state.isShowConfirmDateTime);
  return <BusyLayer waiting={isSheetOpen ? undefined : waiting} />;
};

/** With less height below the header, messages and input need all of it. */
const ENOUGH_HEIGHT = 350;

/** True while somebody writes and the keyboard leaves little room, as on a small phone. */
const useIsCramped = () => {
  const [isCramped, setIsCramped] = useState(false);
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setIsCramped(nativeEvent.layout.height < ENOUGH_HEIGHT && focusedField() !== null);
  return { isCramped, measure };
};

const OneRoom = ({ ref, ...inputs }: ChatroomProps) => {
  const page = usePage(`S_${roleName()}_Chatroom`);
  const room = useLiveRoom(inputs, page);
  const { isCramped, measure } = useIsCramped();
  useImperativeHandle(ref, () => ({
    chatroomMore: (choice) => chatroomMore(room, choice),
    record: () => room.get().caseDetail,
  }));
  return (
    <RoomContext value={room}>
      <SafeScreen style={styles.screen}>
        <FeeLock>
          <RoomHeader otherName={inputs.otherName} otherInfo={inputs.otherInfo} />
          <View style={styles.fill} onLayout={measure}>
            {!isCramped && (
              <>
                <ConfirmStepBar />
                <CountdownRow />
                <NoticeBanner />
              </>
            )}
            <View style={styles.fill}>
              <Conversation otherName={inputs.otherName} />
              <LessonDrawer />
            </View>
            <RoomBusyLayer waiting={page.waiting} />
          </View>
          {!isCramped && <FloatingPieces />}
          <RoomModals otherName={inputs.otherName} waiting={page.waiting} />
        </FeeLock>
        <AlertsModal ref={page.dialog} />
      </SafeScreen>
    </RoomContext>
  );
};

const styles = StyleSheet.create({ screen: { overflow: 'hidden' }, fill: { flex: 1 } });
