/*
 * Lays out a room's conversation: a strip for a failed refresh, the message list or what stands in
 * for it, and the bar below. What is shown follows from the room's state, so a change there
 * redraws it, and both retry buttons read the room again through readRoom.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedStrip, FailedView, LoadingView } from '@/components/loading/LoadViews';
import { t } from '@/i18n/Translations';
import { isClosed } from '@/marketplace/case/caseRules';
import { LockedBar, useIsLockedOut } from '../locks/LockedBar';
import { useIsManualRoom, useRoom, useRoomState } from '../room/Room';
import { readRoom } from '../room/reading';
import { Composer } from './Composer';
import { MessageList } from './MessageList';
import { forgetMessageDraft } from './messageDraft';

/** The messages, and the bar under them. */
export const Conversation = ({ otherName }: { otherName: string }) => {
  const room = useRoom();
  const isLoaded = useRoomState((state) => state.isLoaded);
  const failure = useRoomState((state) => state.failure);
  const isLockedOut = useIsLockedOut();
  // An undefined caseDetail counts as not over, so the draft isn't dropped before the case is
  // known to be closed.
  const isOver = useRoomState(({ caseDetail }) => caseDetail !== undefined && isClosed(caseDetail));
  const isManual = useIsManualRoom();
  useEffect(() => {
    if (isOver) forgetMessageDraft(room);
  }, [isOver, room]);
  const retry = () => readRoom(room);
  // Without loaded messages a failure fills the whole list area. Once they are loaded, the list
  // stays and the same failure shrinks to the strip above it.
  const unread = failure ? <FailedView failure={failure} onRetry={retry} /> : <LoadingView />;
  return (
    <>
      {isLoaded && failure && <FailedStrip text={t('Kit.refreshFailed')} onRetry={retry} />}
      <View style={styles.list}>{isLoaded ? <MessageList otherName={otherName} /> : unread}</View>
      {isLockedOut ? <LockedBar /> : !isOver && !isManual && <Composer />}
    </>
  );
};

const styles = StyleSheet.create({ list: { flex: 1, overflow: 'hidden' } });
