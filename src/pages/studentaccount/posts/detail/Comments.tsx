/*
 * Loads the comments of one post, lists them and lets a logged-in user send another. A send runs
 * through the page's `submit`, and the confirmed comment is merged into the loaded list, so no
 * reload is needed. If the reply gets lost, the comments are fetched again and compared with those
 * known before the send, which gives either the comment that arrived or an unproven result. The
 * draft is state of the component and is cleared only after a success, so a failed send keeps the
 * text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { TextField } from '@/components/fields/TextField';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { InputGuard } from '@/components/page/InputGuard';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Avatar } from '@/marketplace/account/Avatar';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ask, createUniqueID } from '@/net/ask';
import { lookForChange, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { SharePostComment } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

const text = textsOf('SharedPosts.detail');

/**
 * Used both as the avatar's size and as the field's least height, so that the two line up in a
 * row.
 */
const ICON = 36;

/**
 * Author and creation time together identify a comment. React's list keys, the search for a new
 * arrival and the removal of duplicates all rely on this same key.
 */
const keyOf = ({ UID, CreateTime }: SharePostComment) => `${UID}-${CreateTime}`;

/**
 * The sending function is a parameter, so that the first load and the check after a lost reply
 * share one request and differ only in how it is sent.
 */
const getComments = (PID: number, asking: typeof askAfterLoss = ask) =>
  asking(requests.getPostComments({ PID, uniqueID: `Comments-${createUniqueID()}` }));

/** Adds a comment only once: after a lost reply, the post's comments tell whether it has arrived. */
const addComment = async (
  PID: number,
  Content: string,
  known: readonly SharePostComment[],
): Promise<Result<SharePostComment>> => {
  const answer = await ask(requests.addPostComment({ PID, Content, uniqueID: `add-${createUniqueID()}` }));
  // Any other answer is final, whether success or refusal. Only a lost reply leaves open whether
  // the server stored the comment.
  if (!isReplyLost(answer)) return answer;
  // Author and text alone would not do, as a user may write the same words twice. If "Thanks" from
  // user 7 at time 100 was known, a "Thanks" from 7 at time 160 counts as the new one, and the one
  // at 100 does not.
  const isThisOne = (comment: SharePostComment) =>
    comment.UID === AppStatusManager.getId() &&
    comment.Content === Content &&
    !known.map(keyOf).includes(keyOf(comment));
  const all = await lookForChange(
    () => getComments(PID, askAfterLoss),
    (comments) => comments.some(isThisOne),
  );
  // If the comments couldn't be read, or none of them matches, the outcome stays open: the caller
  // gets `UNPROVEN` and no claim that the comment is missing.
  const arrived = all.kind === 'done' ? all.value.find(isThisOne) : undefined;
  return arrived ? done(arrived) : UNPROVEN;
};

/** A post's comments, with a field below to write another. */
export const Comments = ({ PID, page, onAdded }: { PID: number; page: PageHandle; onAdded: () => void }) => {
  const comments = useLoad(() => getComments(PID), { key: PID });
  // Until the comments have loaded there are no authors to look up, so the hook gets an empty
  // list; it must still be called on every render.
  const nicknameOf = useNicknames(comments.value?.map(({ UID }) => UID) ?? []);
  const [Content, setContent] = useState('');

  const send = async () => {
    const added = await page.submit(() => addComment(PID, Content, comments.value ?? []));
    if (!added) return;
    setContent('');
    // The filter comes first because the list may already hold the new comment. It then moves to
    // the end and doesn't appear twice under one React key.
    comments.update((known) => [
      ...known.filter((other) => keyOf(other) !== keyOf(added.value)),
      added.value,
    ]);
    // Comes after the update in the same turn, so the parent can prepare for the list's growth
    // before the longer list is laid out.
    onAdded();
  };

  return (
    <View style={styles.block}>
      <Loaded load={comments}>
        {(list) => (
          <>
            <ButtonsRow bold role="heading" size={Sizes.T5} color={Colors.DarkGray}>
              {list.length > 0 ? text('comments', { count: list.length }) : text('noComments')}
            </ButtonsRow>
            {list.map((comment) => (
              <Comment key={keyOf(comment)} comment={comment} nickname={nicknameOf(comment.UID)?.Nickname} />
            ))}
            {AppStatusManager.isUserLogin() && (
              <View style={styles.row}>
                <Avatar id={AppStatusManager.getId()} size={ICON} />
                <TextField
                  multiline
                  placeholder={text('write')}
                  style={styles.field}
                  value={Content}
                  onChangeText={setContent}
                />
                {Content !== '' && (
                  <Buttons aria-label={text('send')} style={styles.send} onPress={send}>
                    <Icon name="icon_send" color={Colors.Logo} />
                  </Buttons>
                )}
              </View>
            )}
          </>
        )}
      </Loaded>
      {Content !== '' && <InputGuard />}
    </View>
  );
};

/**
 * Without a nickname the name's cell stays empty but still takes the free width, which keeps the
 * day at the right edge.
 */
const Comment = ({ comment, nickname }: { comment: SharePostComment; nickname?: string }) => (
  <View style={styles.row}>
    <Avatar id={comment.UID} size={ICON} />
    <View style={styles.fill}>
      <View style={styles.row}>
        <ButtonsRow bold size={Sizes.T6} color={Colors.DarkGray} numberLines={1} viewStyles={styles.fill}>
          {nickname}
        </ButtonsRow>
        <ButtonsRow size={Sizes.T8} color={Colors.Logo}>
          {PreLoadDataManager.getNumberOfDay(comment.CreateTime)}
        </ButtonsRow>
      </View>
      <ButtonsRow size={Sizes.T6} color={Colors.Matterhorn}>
        {comment.Content}
      </ButtonsRow>
    </View>
  </View>
);

/**
 * The field's radius is half its least height, 18 of 36, so a single line has fully round ends.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, padding: 16, gap: 16, borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  row: { flexDirection: 'row', gap: 10 },
  fill: { flex: 1 },
  field: {
    flex: 1,
    minHeight: ICON,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: ICON / 2,
    fontSize: Sizes.T6,
    color: Colors.DarkGray,
    backgroundColor: Colors.Background1,
  },
  send: { padding: 6 },
});
