import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import type { Id } from '@/net/envelope';
import type { StoreState } from '@/net/store';
import { createNicknames, type NicknameOf } from './nicknames';

/**
 * The names of a list's users: `nicknameOf(row.SID)?.Nickname`. A further page asks for its new users only. When
 * `edition` changes, as the first row does at every reload of a list, all are asked for again.
 */
export const useNicknames = (ids: readonly (Id | null | undefined)[], edition?: unknown): NicknameOf => {
  const [names] = useState(createNicknames);
  const loaded = useRef(edition);
  const isConnected = useSelector((state: StoreState) => state.network.isConnected);
  const list = ids.join();

  useEffect(() => {
    if (loaded.current !== edition) names.expire();
    loaded.current = edition;
    names.load(list.split(','));
  }, [names, list, edition]);

  const loadMissing = useEffectEvent(() => names.load(ids));
  useEffect(() => {
    if (isConnected) loadMissing();
  }, [isConnected]);

  return useSyncExternalStore(names.subscribe, names.getReader);
};
