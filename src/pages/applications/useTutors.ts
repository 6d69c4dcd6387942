/*
 * Turns tutor ids into a lookup function over a map of profiles that grows with each answer. A
 * failed load leaves the map as it was, and a reconnect asks again only for the ids still missing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAsk } from '@/components/page/useAsk';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import type { ListedTutor, TutorField } from '@/net/records';
import { requests } from '@/net/requests';

/** The profiles of a list's tutors. Each new `edition` loads them again, while those already loaded stay. */
export const useTutors = (ids: readonly number[], FieldID: readonly TutorField[], edition: unknown) => {
  const ask = useAsk();
  const [tutors, setTutors] = useState<Record<number, ListedTutor>>({});
  // Text compares by content, so a new array with the same ids starts no load. [7, 3, 7] becomes
  // "7,3"; another order counts as a change.
  const list = [...new Set(ids)].join();
  const load = async (TID: number[]) => {
    if (TID.length === 0) return;
    const found = await ask(requests.getTutorInfoList({ TID, FieldID }));
    if (found.kind === 'done') setTutors((known) => ({ ...known, ...byId(found.value) }));
  };
  // Lets the effect call the newest `load` without depending on it, so a new FieldID array alone
  // loads nothing.
  const loadAll = useEffectEvent(load);
  useEffect(() => {
    if (list && edition) loadAll(list.split(',').map(Number));
  }, [list, edition]);
  useOnReconnect(() => load(ids.filter((id) => !tutors[id])));
  return (id: number): ListedTutor | undefined => tutors[id];
};

export const byId = (tutors: readonly ListedTutor[]): Record<number, ListedTutor> =>
  Object.fromEntries(tutors.map((tutor) => [tutor.ID, tutor]));
