import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useAsk, useWhileOpen } from '@/components/page/useAsk';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import type { PageHandle } from '@/components/page/usePage';
import { usePush } from '@/components/page/usePush';
import { refreshUnreadChats } from '@/managers/unreadChats';
import { usePageKey, useParams } from '@/managers/useParams';
import { SUCCESS } from '@/net/envelope';
import { CaseStatus } from '@/net/records';
import { onForeground } from '@/platform/appState';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';
import type { ChatroomProps } from '../ChatroomProps';
import { checkRealTimeChatMessage, checkRealTimeSystemMessage } from './pushes';
import { createHandles, type Room } from './Room';
import { isRecordOf, openRoom, readRoom, removeUnseenMsg } from './reading';
import { createRoomStore } from './roomStore';
import { enterRoom, keepUnsent } from './unsent';

/** Closes what covers the messages, for a user whom a notification has led to the room that is open already. */
const showNewest = ({ dialog, handles, get, set }: Room): void => {
  // A dialog with a `cancel` leads elsewhere when it closes.
  if (!dialog.current?.getState().options.cancel) dialog.current?.closeModal();
  set({
    closings: get().closings + 1,
    isShowConfirmCase: false,
    isShowConfirmDateTime: false,
    urlModalImage: undefined,
  });
  handles.steps.current?.moveLeft();
  handles.list.current?.scrollTo();
};

/** Opens a room and keeps it up to date until the component unmounts. */
export const useLiveRoom = (props: ChatroomProps, page: PageHandle): Room => {
  const params = useParams<'Chatroom' | 'HistoryChatroom'>();
  const inputs = useRef({ ...params, ...props });
  inputs.current = { ...params, ...props };
  const pageKey = usePageKey();
  const ask = useAsk();
  const whileOpen = useWhileOpen();
  const isMounted = useRef(true);

  const [room] = useState((): Room => {
    const ids = { CID: props.caseId, SID: props.studentId, TID: props.tutorId };
    const { dialog, openDialog, showError } = page;
    // After a failure, read the room: the match may have moved on, or the step may have happened all the same.
    const submit: Room['submit'] = async (change, options) => {
      const result = await page.submit(change, options);
      if (!result) readRoom(room);
      return result;
    };
    const opened: Room = {
      ...createRoomStore(isTutor(), isRecordOf(ids, props.caseDetail) ? props.caseDetail : undefined),
      ...{ ids, pageKey, ask, whileOpen, submit, dialog, openDialog, showError },
      userID: Number(AppStatusManager.getId()),
      isTutor: isTutor(),
      openedAt: serverTime(),
      handles: createHandles(),
      inputs: () => inputs.current,
      isInFront: () => isMounted.current && page.isInFront(),
    };
    keepUnsent(opened);
    return opened;
  });

  useEffect(() => {
    isMounted.current = true;
    openRoom(room);
    const stopListening = onForeground(() => removeUnseenMsg(room));
    return () => {
      isMounted.current = false;
      stopListening();
    };
  }, [room]);
  useFocusEffect(
    useCallback(() => {
      enterRoom(room).then((wasElsewhere) => {
        if (wasElsewhere && room.get().isLoaded) readRoom(room);
      });
      removeUnseenMsg(room);
      // The deposit page doesn't report a payment whose reply was lost, so look whether it has arrived.
      const { isLoaded, caseDetail } = room.get();
      const mayBePaid = !room.isTutor && caseDetail?.Status === CaseStatus.awaitingPayment;
      if (isLoaded && mayBePaid) readRoom(room);
      return () => {
        if (AppStatusManager.isUserLogin()) refreshUnreadChats();
      };
    }, [room]),
  );
  const shownFor = useRef(params);
  useEffect(() => {
    if (shownFor.current !== params) showNewest(room);
    shownFor.current = params;
  }, [room, params]);
  useOnReconnect(() => readRoom(room));
  usePush('chatMessage', (message, frame) => {
    if (frame.message?.resCode === SUCCESS) checkRealTimeChatMessage(room, message);
  });
  usePush('systemMessage', (news, frame) => {
    if (frame.message?.resCode === SUCCESS) checkRealTimeSystemMessage(room, news);
  });
  return room;
};
