import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import type { Id } from '@/net/envelope';
import { WebSocketManager } from '@/net/WebSocketManager';
import { createNicknames, type NicknameOf } from './nicknames';

/**
 * Loads the names of a list's users: `nicknameOf(row.SID)?.Nickname`. For a further page of the list only new users
 * are asked for. When `edition` changes, all are asked for again; pass something that changes when the list is
 * reloaded, such as its first row.
 */
export const useNicknames = (ids: readonly (Id | null | undefined)[], edition?: unknown): NicknameOf => {
  const [names] = useState(createNicknames);
  const loaded = useRef(edition);
  const list = ids.join();

  useEffect(() => {
    if (loaded.current !== edition) names.expire();
    loaded.current = edition;
    names.load(list.split(','));
  }, [names, list, edition]);

  const loadMissing = useEffectEvent(() => names.load(ids));
  useEffect(() => WebSocketManager.onLineChange((change) => change === 'opened' && loadMissing()), []);

  return useSyncExternalStore(names.subscribe, names.getReader);
};
