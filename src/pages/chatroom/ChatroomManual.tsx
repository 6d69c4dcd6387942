import { t } from '@/i18n/Translations';
import { MATCH_BOXES } from './boxes/kinds';
import type { ChatroomProps } from './ChatroomProps';
import { manualRules } from './model/manualRules';
import { RoomScreen } from './RoomScreen';
import type { RoomVariant } from './room/Room';
import { contactStaffOnWhatsApp } from './room/support';
import { roomText } from './roomText';

const manual: RoomVariant = { ...manualRules, boxes: MATCH_BOXES, contactCSSupport: contactStaffOnWhatsApp };

const takenOver: RoomVariant = {
  ...manual,
  onOpen: (room) =>
    room.openDialog({
      title: t('General.reminder'),
      content: roomText('takenOver'),
      leftWord: roomText('cs'),
      leftOnPress: () => contactStaffOnWhatsApp(roomText('needHelp')),
      rightWord: t('General.confirm2'),
    }),
};

/** The room of a case that customer service matches: student and tutor agree and pay here, but can't write. */
export const ChatroomManual = (props: ChatroomProps) => <RoomScreen {...props} variant={manual} />;

/** The same, for those who could still write in the room a moment ago. */
export const ChatroomTakenOver = (props: ChatroomProps) => <RoomScreen {...props} variant={takenOver} />;
