import { useEffect, useEffectEvent, useId } from 'react';
import type { ReplyEnvelope } from '@/net/envelope';
import { RecvMessageManager as Recv } from '@/net/RecvMessageManager';
import type { CaseStatusPush, ChatMessageRecord } from '@/net/records';

/** What each push of the server carries. */
interface Pushed {
  chatMessage: ChatMessageRecord;
  systemMessage: CaseStatusPush;
  tutorApplyCase: { CID: number };
  /** Only says that the tutor's applications have changed. */
  studentAppyCase: unknown;
}

const listeners = {
  chatMessage: [Recv.registerGetPushChatMessageListener, Recv.unreigsterGetPushChatMessageListener],
  systemMessage: [Recv.registerGetPushSystemMessageListener, Recv.unreigsterGetPushSystemMessageListener],
  tutorApplyCase: [Recv.registerGetPushTutorApplyCaseListener, Recv.unreigsterGetPushTutorApplyCaseListener],
  studentAppyCase: [
    Recv.registerGetPushStudentApplyCaseListener,
    Recv.unreigsterGetPushStudentApplyCaseListener,
  ],
} as const;

/** Hears a push as long as the component is there, also under another page. No listener displaces another. */
export const usePush = <Name extends keyof Pushed>(
  push: Name,
  listener: (content: Pushed[Name], frame: ReplyEnvelope) => void,
): void => {
  const owner = useId();
  const hear = useEffectEvent((frame: ReplyEnvelope) =>
    listener((frame.message?.resMsg ?? {}) as Pushed[Name], frame),
  );
  useEffect(() => {
    const [register, unregister] = listeners[push];
    register(owner, (frame) => hear(frame));
    return () => unregister(owner);
  }, [push, owner]);
};
