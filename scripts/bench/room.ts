import { roomOf } from '@local-server/model/lookup';
import { settle } from '../../e2e/everyPage/visit';
import type { Side } from './stopwatch';

export const TEXTS = '[aria-label="對話內容"] [dir]';
export const NEWEST = '最新的一句';

/** A student's chatroom with `count` messages. */
export const roomWith = ({ phone, server }: Side, count: number) => {
  const { ids, tutor, student } = server.scene.roomAt('talking');
  const { CID, TID } = ids;
  tutor.says(NEWEST);
  student.reads();
  const stored = roomOf(server.world, CID, TID);
  server.scene.staff.many({ messages: count - stored.messages.length, CID, TID });
  return {
    tutor,
    /** Opens the chatroom. The oldest messages are removed first, so that there are always `count`. */
    open() {
      stored.messages = stored.messages.slice(-count);
      return phone.evaluate(
        `performance.mark('opening'); tevrin.open('Chatroom', { caseId: ${CID}, TID: ${TID} })`,
      );
    },
    async close() {
      await phone.evaluate('tevrin.back()');
      await phone.waitForFunction((texts) => !document.querySelector(texts), TEXTS);
      await settle(phone);
    },
  };
};
