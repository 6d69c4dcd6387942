import { useEffect, useEffectEvent, useId } from 'react';
import type { ReplyEnvelope } from '@/net/envelope';
import { RecvMessageManager as Recv } from '@/net/RecvMessageManager';
import type { CaseStatusPush, ChatMessageRecord } from '@/net/records';

/** The content of each push from the server. */
interface Pushed {
  chatMessage: ChatMessageRecord;
  systemMessage: CaseStatusPush;
  tutorApplyCase: { CID: number };
  /** Tells only that the tutor's applications have changed. */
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

/**
 * Calls `listener` for each push of this kind as long as the component is there, also while another page covers it.
 * Several components can listen.
 */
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
