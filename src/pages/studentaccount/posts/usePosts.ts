/*
 * Supplies one tab's paged posts, and the actions of liking, opening and refreshing. Liking and
 * opening first require a login. A like changes the loaded row in place, whether it was given here
 * or on the detail page, which gets a callback for that.
 */
import { useRef } from 'react';
import { doubleTap } from '@/components/buttons/doubleTap';
import { usePagedList } from '@/components/loading/usePagedList';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { ask, createUniqueID } from '@/net/ask';
import type { SharePost } from '@/net/records';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';

const PAGE_SIZE = 10;
const FIELDS = ['PID', 'UID', 'LastUpdate', 'ImageCover', 'Content', 'isLiked'];

export const POSTS_EVENT = 'C_Student_ResourcePostsHome';

export const requireStudent = (): boolean => requireLogin({ title: 'General.backMain', event: POSTS_EVENT });

/** The posts of one tab, loaded whenever the tab is shown, and the actions for a post. */
export const usePosts = (isOwn: boolean, isShown: boolean) => {
  const UID = isOwn ? (AppStatusManager.getId() ?? undefined) : undefined;
  const list = usePagedList<SharePost>({
    fetch: ({ count, size }) =>
      ask(
        requests.getSharePosts({
          UID,
          dataField: FIELDS,
          recordSize: size,
          skip: count,
          uniqueID: `Share-${Number(isOwn)}-${createUniqueID()}`,
        }),
      ),
    pageSize: PAGE_SIZE,
    // The PID identifies a row, and `setLiked` finds the row to change by it too.
    idOf: ({ PID }) => PID,
    on: 'focus',
    enabled: isShown,
  });
  // Holds the posts whose like is under way, so a second tap on one of them is ignored while other
  // posts can still be liked. A ref takes effect at once, where state would wait for the next
  // render.
  const beingLiked = useRef(new Set<number>());
  const setLiked = (PID: number, isLiked: number) =>
    list.update((posts) => posts.map((post) => (post.PID === PID ? { ...post, isLiked } : post)));

  const userLikePost = async ({ PID, isLiked }: SharePost) => {
    if (!requireStudent() || beingLiked.current.has(PID)) return;
    beingLiked.current.add(PID);
    // Taken from the row as it was when tapped: a post with `isLiked` 1 sends false, and after a
    // success the row gets 0.
    const isLike = !isLiked;
    const outcome = await ask(requests.userLikePost({ PID, isLike, uniqueID: `like-${createUniqueID()}` }));
    beingLiked.current.delete(PID);
    doubleTap.noteSceneChange();
    if (outcome.kind === 'done') setLiked(PID, Number(isLike));
  };
  const open = ({ PID }: SharePost) => {
    AnalyticsManager.logEvent(`${POSTS_EVENT}_Item`, { PID });
    if (requireStudent())
      navigate('StudentSharePostsDetail', {
        PID,
        isEditable: isOwn,
        // Lets the detail page pass a like back to this list without a new request.
        update: (isLiked: number) => setLiked(PID, isLiked),
      });
  };
  const refresh = () => {
    AnalyticsManager.logEvent(`${POSTS_EVENT}_Refresh`);
    return list.refresh();
  };
  // The logging `refresh` must come after the spread, or the list's own would replace it.
  return { list: { ...list, refresh }, userLikePost, open };
};
