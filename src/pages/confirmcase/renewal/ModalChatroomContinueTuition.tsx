/*
 * Lets the user pick one of three course lengths and reports it on confirm. Nothing is selected at
 * first, and each opening clears the choice of the last one. Tapping a row only marks it; the
 * caller hears of it when the sheet is confirmed.
 */
import { type Ref, useState } from 'react';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { OptionRow } from '@/components/sheets/OptionRow';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { t } from '@/i18n/Translations';
import { ROW_HEIGHT, RowList } from '../RowList';

/**
 * Lesson counts, which must stay above 0 and differ: `confirm` takes 0 for no choice, and each
 * count is the key of its row.
 */
const PACKAGES = [4, 10, 16];

interface ModalChatroomContinueTuitionProps {
  /** Called on confirm, if a package was chosen. */
  continueTuition: (numOfClass: number) => void;
  ref?: Ref<ModalHandle>;
}

/** Asks how many lessons the renewed course should have. */
export const ModalChatroomContinueTuition = ({ continueTuition, ref }: ModalChatroomContinueTuitionProps) => {
  const [value, select] = useState<number>();
  const [isOpen, closeModal] = useModalHandle(ref, () => select(undefined));
  // With nothing selected, this only closes the sheet. After a tap on 10 it closes the sheet and
  // calls `continueTuition(10)`; closing first can't lose the choice, as `value` is fixed for this
  // render.
  const confirm = () => {
    closeModal();
    if (value) continueTuition(value);
  };
  return (
    <Sheet
      isVisible={isOpen}
      cancel={closeModal}
      title={t('Tab3_Tutor.Chatroom.chooseContinue')}
      left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={<SheetWord text={t('General.confirm')} onPress={confirm} />}
    >
      <RowList>
        {PACKAGES.map((lessons) => (
          <OptionRow
            key={lessons}
            role="radio"
            height={ROW_HEIGHT}
            label={t('Modal.session', { value: lessons })}
            isChosen={lessons === value}
            onPress={() => select(lessons)}
          />
        ))}
      </RowList>
    </Sheet>
  );
};
