import { useEffect, useState } from 'react';
import { supportChat } from '@/platform/supportChat';

/** How many messages of customer support are unread under these tags; `clear` is for opening them. */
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
