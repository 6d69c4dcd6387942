import { useEffect, useRef } from 'react';
import { t } from '@/i18n/Translations';
import { announce } from '@/platform/announce';
import { type ChatItem, type ChatroomMessage, isFrom } from '../model/items';
import { useRoom } from '../room/Room';

const wordsOf = ({ text, audio, image }: ChatItem): string =>
  text || t(`Tab3_Tutor.MyClass.${audio ? 'voice' : image ? 'pic' : 'file'}`);

/** Has a screen reader say what the other side writes while the room is open. */
export const useSpokenNews = (messages: ChatroomMessage[], otherName: string): void => {
  const { isTutor, ids, isInFront } = useRoom();
  const heard = useRef<number>(undefined);
  useEffect(() => {
    const received = messages.filter((item) => isFrom(item, isTutor ? ids.SID : ids.TID));
    // Several come at once after the line was down.
    const count = received.length - (heard.current ?? received.length);
    heard.current = received.length;
    if (count <= 0 || !isInFront()) return;
    const news = received.slice(0, count).reverse();
    announce(`${otherName}: ${news.map(wordsOf).join('\n')}`);
  }, [messages, otherName, isTutor, ids, isInFront]);
};
