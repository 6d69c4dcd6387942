/*
 * Loads the post named by the page's parameters and provides liking, editing and deleting. A like
 * is patched into the loaded post and reported to the page that opened this one, whereas an edit
 * loads the post again. Deleting leaves the page, or reloads if another page has come to the front
 * meanwhile.
 */
import { showToast } from '@/components/dialogs/showToast';
import { useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { createUniqueID } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { askRepeatable } from '@/net/askRepeatable';
import type { Id } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import type { SharePost } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';

const FIELDS = ['PID', 'UID', 'LastUpdate', 'ImageList', 'Content', 'isLiked', 'numOfLikes'];

/**
 * Pairs the deletion with a query for the same post and a test of its answer: an empty list proves
 * that the post is gone.
 */
const deletePost = (PID: Id) =>
  askChecked(
    requests.deletePost({ PID, uniqueID: `Edit-${createUniqueID()}` }),
    requests.getSharePosts({ PID, dataField: ['PID'] }),
    (posts) => posts.length === 0,
  );

/**
 * A post that already has the wanted state comes back unchanged, so its count can't move twice.
 * Liking a post with 4 likes gives 5, and applying the same like again leaves 5. A missing count
 * starts from 0.
 */
const withLike = (post: SharePost, isLiked: number): SharePost =>
  Boolean(post.isLiked) === Boolean(isLiked)
    ? post
    : { ...post, isLiked, numOfLikes: (post.numOfLikes ?? 0) + (isLiked ? 1 : -1) };

/** The page's post, and the actions of its readers and its author. If the post can't be shown, the page closes. */
export const usePost = (page: PageHandle) => {
  const { PID, update } = useParams<'StudentSharePostsDetail'>();
  const ask = useAsk();
  const [, whileLiking] = useBusy();

  const load = useLoad<SharePost | null>(
    async () => {
      const answer = await ask(
        requests.getSharePosts({ PID, dataField: FIELDS, uniqueID: `Share-${createUniqueID()}` }),
      );
      // Without a connection the failure goes straight to the loader, with no error dialog and no
      // way back attached.
      if (answer.kind === 'noConnection') return answer;
      const post = answer.kind === 'done' ? answer.value[0] : undefined;
      if (post) return done(post);
      page.showError(answer.kind === 'done' ? t('SharedPosts.detail.gone') : answer, goBack);
      // An empty answer is a successful load without a post, which is why the loaded value may be
      // null.
      return answer.kind === 'done' ? done(null) : answer;
    },
    { key: PID },
  );

  const like = () =>
    whileLiking(async () => {
      if (!requireLogin({ title: 'General.backMain' })) return;
      const isLike = !load.value?.isLiked;
      const answer = await ask(requests.userLikePost({ PID, isLike, uniqueID: `like-${createUniqueID()}` }));
      if (answer.kind !== 'done') return showToast(failureText(answer));
      // Both the post here and the opener's list change only after the server has agreed, so a
      // failure has nothing to undo.
      load.update((post) => post && withLike(post, Number(isLike)));
      update?.(Number(isLike));
    });
  const edit = async (Content: string) => {
    const change = requests.editPostDetail({ PID, Content, uniqueID: `Edit-${createUniqueID()}` });
    if (await page.submit(() => askRepeatable(change))) load.reload();
  };
  const remove = async () => {
    if (!(await page.submit(() => deletePost(PID)))) return;
    // Going back would close the wrong page if another one is in front. Loading again instead
    // finds the post gone.
    if (page.isInFront()) goBack();
    else load.reload();
  };

  return { load, like, edit, remove };
};
