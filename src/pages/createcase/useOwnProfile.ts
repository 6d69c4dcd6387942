import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useAsk } from '@/components/page/useAsk';
import type { StudentRecord } from '@/net/records';
import { requests } from '@/net/requests';

/** Passes on the student's profile, to fill in answers. If it can't be loaded, the student gives them all. */
export const useOwnProfile = (when: 'once' | 'everyFocus', take: (profile: StudentRecord) => void): void => {
  const ask = useAsk();
  const wasAsked = useRef(false);
  const latest = useRef(take);
  latest.current = take;
  useFocusEffect(
    useCallback(() => {
      if (wasAsked.current && when === 'once') return;
      wasAsked.current = true;
      ask(requests.getStudentInfo()).then((outcome) => {
        if (outcome.kind === 'done' && outcome.value[0]) latest.current(outcome.value[0]);
      });
    }, [ask, when]),
  );
};
