import { useEffect, useState } from 'react';
import { useAsk } from '@/components/page/useAsk';
import type { ListedTutor, TutorField } from '@/net/records';
import { requests } from '@/net/requests';

/** The profiles of a list's tutors, asked for again with each new `edition`. What is known stays meanwhile. */
export const useTutors = (ids: readonly number[], FieldID: readonly TutorField[], edition: unknown) => {
  const ask = useAsk();
  const [tutors, setTutors] = useState<Record<number, ListedTutor>>({});
  const list = [...new Set(ids)].join();
  useEffect(() => {
    if (!list || !edition) return;
    ask(requests.getTutorInfoList({ TID: list.split(',').map(Number), FieldID })).then((found) => {
      if (found.kind === 'done') setTutors((known) => ({ ...known, ...byId(found.value) }));
    });
  }, [ask, list, FieldID, edition]);
  return (id: number): ListedTutor | undefined => tutors[id];
};

export const byId = (tutors: readonly ListedTutor[]): Record<number, ListedTutor> =>
  Object.fromEntries(tutors.map((tutor) => [tutor.ID, tutor]));
