import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { ModalOptionSelector, type ModalOptionSelectorHandle } from '@/components/sheets/ModalOptionSelector';
import type { OptionChoice } from '@/components/sheets/optionChoice';
import { t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import { otherSideWord } from '../sides';

/** The server stores the ids, whatever the language of their names. */
const TIME_CLASH = '補習時間夾不到';
const OTHER = '其他';

const cancelReasons = () => {
  const demands = otherSideWord() + t('Modal.unacceptrequest');
  return [
    { id: TIME_CLASH, name: t('Modal.time') },
    { id: '導師能力不及', name: t('Modal.ability') },
    { id: '教學方法不適合學生', name: t('Modal.method') },
    { id: demands, name: demands },
    { id: OTHER, name: t('Modal.other') },
  ];
};

interface CancelReasonsProps {
  withoutTimeClash?: boolean;
  isNotAllowToClose?: boolean;
  /** Called with the reasons as they are sent. The user's own words come last, in place of "other". */
  setValue: (reasons: string[]) => void;
  ref?: Ref<ModalHandle>;
}

/** Asks why the user gives up a chatroom. */
export const CancelReasons = ({ withoutTimeClash, isNotAllowToClose, setValue, ref }: CancelReasonsProps) => {
  const list = useRef<ModalOptionSelectorHandle>(null);
  /** Kept for another try after a failed cancellation. */
  const [given, setGiven] = useState<OptionChoice>({ ids: [], text: '' });
  useImperativeHandle(ref, () => ({
    openModal: () => list.current?.openModal(),
    closeModal: () => list.current?.closeModal(),
  }));
  return (
    <ModalOptionSelector
      ref={list}
      multiSelect
      isNotAllowToClose={isNotAllowToClose}
      title={t('Modal.cancelreason')}
      data={cancelReasons().filter(({ id }) => !withoutTimeClash || id !== TIME_CLASH)}
      textInputId={OTHER}
      value={given.ids}
      textInputValue={given.text}
      setValue={(ids, text) => {
        setGiven({ ids, text });
        setValue([...without(ids, OTHER).map(String), ...(ids.includes(OTHER) ? [text] : [])]);
      }}
    />
  );
};
