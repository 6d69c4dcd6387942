import { useRef } from 'react';

/**
 * `save(form)` sends the fields that differ from what the server holds, and returns whether they have arrived. Fields
 * that are still on their way go out again with the next save, since they may yet get lost.
 */
export const useSaving = <Form extends object, Changes extends object>(
  loaded: Form,
  findChanges: (form: Form, saved: Form) => Changes,
  send: (changes: Changes) => Promise<boolean>,
) => {
  const saved = useRef(loaded);
  return async (form: Form): Promise<boolean> => {
    const changes = findChanges(form, saved.current);
    const unknown = Object.fromEntries(Object.keys(changes).map((name) => [name, undefined]));
    const uncertain = { ...saved.current, ...unknown };
    saved.current = uncertain;
    const isSaved = await send(changes);
    if (isSaved && saved.current === uncertain) saved.current = { ...uncertain, ...changes };
    return isSaved;
  };
};
