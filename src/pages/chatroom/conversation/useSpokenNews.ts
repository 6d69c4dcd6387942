import { useEffect, useRef } from 'react';
import { t } from '@/i18n/Translations';
import { announce } from '@/platform/announce';
import { type ChatroomMessage, isFrom } from '../model/items';
import { useRoom } from '../room/Room';

/** Has a screen reader say what the other side writes while the room is open. */
export const useSpokenNews = (messages: ChatroomMessage[], otherName: string): void => {
  const { isTutor, ids, isInFront } = useRoom();
  const heard = useRef<number>(undefined);
  useEffect(() => {
    const received = messages.filter((item) => isFrom(item, isTutor ? ids.SID : ids.TID));
    const isNew = heard.current !== undefined && received.length > heard.current;
    heard.current = received.length;
    const [newest] = received;
    if (!isNew || !newest || !isInFront()) return;
    const medium = newest.audio ? 'voice' : newest.image ? 'pic' : 'file';
    announce(`${otherName}: ${newest.text || t(`Tab3_Tutor.MyClass.${medium}`)}`);
  }, [messages, otherName, isTutor, ids, isInFront]);
};
