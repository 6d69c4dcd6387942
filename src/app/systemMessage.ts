import type { StoreState } from '@/net/store';

const LOGGED_IN_ELSEWHERE = -1118;

/** A message that must be shown on whatever page is open. */
export type SystemMessage =
  | { kind: 'message'; title: string; text: string }
  | { kind: 'loggedInElsewhere'; code: number }
  | { kind: 'loginRefused' };

/** The message to show for a state of the store; the first one that applies. */
export const systemMessageIn = (
  { message, network }: StoreState,
  isToldElsewhere: boolean,
  isLoginRefused: boolean,
): SystemMessage | undefined => {
  if (message.systemMessage)
    return { kind: 'message', title: message.title ?? '', text: message.systemMessage };
  const frame = message.message;
  if (frame?.MID?.service === 'error' && frame.message?.resCode === LOGGED_IN_ELSEWHERE)
    return { kind: 'loggedInElsewhere', code: LOGGED_IN_ELSEWHERE };
  // A lost connection is told by whatever waits for it.
  const isRefused = network.type === 'WEB_SOCKET_DISCONNECTED' && isLoginRefused && !isToldElsewhere;
  return isRefused ? { kind: 'loginRefused' } : undefined;
};
