import { useState } from 'react';
import { WebSocketManager } from '@/net/WebSocketManager';
import { BOXES } from './boxes/kinds';
import { ChatroomTakenOver } from './ChatroomManual';
import type { ChatroomProps } from './ChatroomProps';
import { Composer } from './conversation/Composer';
import { isAbleToConfirmCase, talkFirst } from './model/confirmStep';
import { getMoreOption } from './model/moreMenu';
import { statusRowOf } from './model/statusRow';
import { RoomScreen } from './RoomScreen';
import type { RoomVariant } from './room/Room';
import { contactCSSupport } from './room/support';

const ordinary: RoomVariant = {
  Composer,
  boxes: BOXES,
  onOpen: ({ ids }) => WebSocketManager.getTutorInfoList({ TID: [ids.TID], FieldID: ['PriceSetting'] }),
  contactCSSupport,
  isAbleToConfirmCase,
  whyNotYet: talkFirst,
  getMoreOption,
  statusRowOf,
};

/**
 * The chat of one student and one tutor about one case, from the first message to the last lesson. If staff take the
 * case over meanwhile, it becomes the room of such a case.
 */
export const Chatroom = (props: ChatroomProps) => {
  const [isTakenOver, setIsTakenOver] = useState(false);
  return isTakenOver ? (
    <ChatroomTakenOver {...props} />
  ) : (
    <RoomScreen {...props} variant={ordinary} onTakenOver={() => setIsTakenOver(true)} />
  );
};
