import { useRef } from 'react';
import type { Tell } from '@/marketplace/tutor/ownRecord';

/**
 * `save(form)` sends the changes that haven't been sent yet, and returns whether all of the form has arrived, earlier
 * changes too. What didn't arrive goes out again with the next save.
 */
export const useSaving = <Form extends object, Changes extends object>(
  loaded: Form,
  findChanges: (form: Form, sent: Form) => Changes,
  send: (changes: Changes, tell?: Tell) => Promise<boolean>,
) => {
  const sent = useRef(loaded);
  const saves = useRef<Promise<unknown>>(undefined);
  return async (form: Form, tell?: Tell): Promise<boolean> => {
    const changes = findChanges(form, sent.current);
    sent.current = { ...sent.current, ...changes };
    const save = async () => {
      if (await send(changes, tell)) return;
      const unsent = Object.fromEntries(Object.keys(changes).map((name) => [name, undefined]));
      sent.current = { ...sent.current, ...unsent };
    };
    saves.current = Promise.all([saves.current, save()]);
    await saves.current;
    return Object.keys(findChanges(form, sent.current)).length === 0;
  };
};
