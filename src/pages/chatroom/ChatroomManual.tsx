import { MATCH_BOXES } from './boxes/kinds';
import type { ChatroomProps } from './ChatroomProps';
import { manualRules } from './model/manualRules';
import { RoomScreen } from './RoomScreen';
import type { RoomVariant } from './room/Room';
import { contactStaffOnWhatsApp } from './room/support';

const manual: RoomVariant = { ...manualRules, boxes: MATCH_BOXES, contactCSSupport: contactStaffOnWhatsApp };

/** The room of a case that customer service matches: student and tutor agree and pay here, but can't write. */
export const ChatroomManual = (props: ChatroomProps) => <RoomScreen {...props} variant={manual} />;
