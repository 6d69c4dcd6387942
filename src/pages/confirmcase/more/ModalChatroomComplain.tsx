/*
 * Takes a complaint through up to four steps: choice of a reason, confirmation, number of lessons
 * taken, and a summary of their cost. The last two come only if the case is matched and not
 * closed. The menu's open state lasts through all the steps, and `finish` ends it just before the
 * caller gets the result. One `AlertsModal` serves both the confirmation and the summary.
 */
import { type Ref, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { Sizes } from '@/components/Sizes';
import type { ModalOptionSelectorHandle } from '@/components/sheets/ModalOptionSelector';
import { Paragraph } from '@/components/text/Paragraph';
import { t } from '@/i18n/Translations';
import { isClosed, isMatched } from '@/marketplace/case/caseRules';
import type { MatchCaseRecord, RejectReason } from '@/net/records';
import { LessonsTakenPicker, summaryDialog } from './lessonsTaken';
import { MenuSheet } from './MenuSheet';

/**
 * The translated text is its own id, so the caller receives the reason in the language of the app,
 * and the four texts must differ. As a function, it translates at each render instead of once when
 * the module loads.
 */
const complainReasons = () =>
  ([1, 2, 3, 4] as const)
    .map((item) => t(`Tab3_Tutor.Chatroom.complainItem${item}`))
    .map((text) => ({ id: text, name: text }));

interface ModalChatroomComplainProps {
  caseDetail: MatchCaseRecord;
  /** Called with the reason. If it ends paid lessons, the reason comes as a list, with the number of lessons taken. */
  setValue: (reason: RejectReason, lessonsTaken?: number) => void;
  ref?: Ref<ModalHandle>;
}

/** A student's complaint about the tutor. */
export const ModalChatroomComplain = ({ caseDetail, setValue, ref }: ModalChatroomComplainProps) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  // Keeps the reason while the lessons are being counted, because the picker hands back only a
  // number. It is already a list, the form that tells the caller that paid lessons end.
  const [complainItem, setComplainItem] = useState<string[]>([]);
  const dialog = useRef<AlertsModalHandle>(null);
  const lessonsPicker = useRef<ModalOptionSelectorHandle>(null);

  // True for each case that isn't closed, even one without a match; `goOn` checks for the match
  // separately.
  const endsMatch = !isClosed(caseDetail);

  const finish: typeof setValue = (...complaint) => {
    closeModal();
    setValue(...complaint);
  };
  // A closed or unmatched case finishes here with the plain string and no lesson count. Otherwise
  // the reason is stored before the picker opens, so that `sumUp` finds it later.
  const goOn = (reason: string) => {
    if (!endsMatch || !isMatched(caseDetail)) return finish(reason);
    setComplainItem([reason]);
    lessonsPicker.current?.openModal();
  };
  const confirmed = (reason: string) =>
    dialog.current?.openModal({
      title: t('Modal.complain_title_confirm'),
      content: (
        <Paragraph style={styles.question}>
          {endsMatch ? `${reason}\n\n${t('Modal.complain_remind_rejectcase')}` : reason}
        </Paragraph>
      ),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: () => goOn(reason),
    });
  // `summaryDialog` brings texts but no actions, so both are added here. Cancelling gives up the
  // whole complaint, menu included.
  const sumUp = (lessons: number) =>
    dialog.current?.openModal({
      ...summaryDialog(caseDetail, lessons),
      leftOnPress: closeModal,
      // The count can be 0, since the picker starts at 0: the caller must tell 0 lessons from an
      // undefined count.
      rightOnPress: () => finish(complainItem, lessons),
    });

  return (
    <>
      <MenuSheet
        isVisible={isOpen}
        title={t('Modal.complain_title')}
        entries={complainReasons()}
        onPress={confirmed}
        onClose={closeModal}
      />
      <LessonsTakenPicker ref={lessonsPicker} caseDetail={caseDetail} fewest={0} setValue={sumUp} />
      <AlertsModal ref={dialog} />
    </>
  );
};

const styles = StyleSheet.create({ question: { fontSize: Sizes.T5, textAlign: 'center' } });
