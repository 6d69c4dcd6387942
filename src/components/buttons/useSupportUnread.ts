import { useEffect, useState } from 'react';
import { supportChat } from '@/platform/supportChat';

/** Counts the unread messages from customer support with these tags. Call `clear` when the user opens them. */
export const useSupportUnread = (tags: readonly string[]) => {
  const [unread, setUnread] = useState(0);
  const joined = tags.join();
  useEffect(() => {
    const count = () => supportChat.getUnreadCount(joined ? joined.split(',') : []).then(setUnread);
    count();
    return supportChat.onUnreadCountChange(count);
  }, [joined]);
  return { unread, clear: () => setUnread(0) };
};
