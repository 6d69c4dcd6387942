import { useEffect, useState } from 'react';
import type { Room } from '../room/Room';

const drafts = new Map<string, string>();

/** The text being written. It waits for the writer's next visit, as when a notification has led to another room. */
export const useDraft = ({ userID, ids }: Room) => {
  const key = [userID, ids.CID, ids.TID].join();
  const [text, setText] = useState(drafts.get(key) ?? '');
  useEffect(() => {
    if (text) drafts.set(key, text);
    else drafts.delete(key);
  }, [key, text]);
  return [text, setText] as const;
};
