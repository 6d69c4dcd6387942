/*
 * Lets the user choose options in a sheet, with a text field that takes the place of the list
 * while the user types for one of them. Opening copies the given value and text into a draft,
 * which taps and typing change; confirming hands it to `setValue`, and cancelling puts the given
 * choice back. The list is unmounted during writing, so `shownRow` tells it where to start when it
 * returns.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import type { ReferenceItem } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { InputGuard } from '../page/InputGuard';
import { useKeyboardHeight } from '../page/useKeyboardHeight';
import { Paragraph } from '../text/Paragraph';
import { OptionRow } from './OptionRow';
import { chosenIds, differ, type OptionChoice, type OptionId, toggleOption } from './optionChoice';
import { Sheet, SheetWord } from './Sheet';
import { SheetField } from './SheetField';
import { SheetOpener } from './SheetOpener';

export interface ModalOptionSelectorHandle {
  openModal(): void;
  closeModal(): void;
  confirmed(): void;
  /** True if the choice isn't the one with which the selector was created. */
  getOnChanged(): boolean;
}

export interface ModalOptionSelectorProps {
  title?: string;
  /** Shown above the options. */
  note?: string;
  /**
   * Its order is the order of the rows.
   */
  data?: readonly ReferenceItem<OptionId>[];
  /** The present choice. The sheet changes a copy of it. */
  value?: readonly OptionId[];
  multiSelect?: boolean;
  /** The id of the option for which the user types a text. */
  textInputId?: OptionId;
  /**
   * The text with which the draft starts at each opening.
   */
  textInputValue?: string;
  /** If true, the user must choose something before confirming. */
  checkEmpty?: boolean;
  /** If true, only confirming and the phone's back button close the sheet. */
  isNotAllowToClose?: boolean;
  /**
   * Called on confirming only. The text is passed as typed, even if its option isn't among the
   * ids.
   */
  setValue?: (ids: OptionId[], text: string) => void;
  /** Shown on the page. A tap on it opens the sheet. */
  button?: ReactNode;
  onPress?: () => void;
  isVisible?: boolean;
  ref?: Ref<ModalOptionSelectorHandle>;
}

const ROW_HEIGHT = 45;
/**
 * A row of 45 and its separator of 1. The list's layout is calculated from this, so it must change
 * with the separator's height.
 */
const ROW_PITCH = ROW_HEIGHT + 1;
/**
 * Eight rows take 368 of the 390.5 below, so part of a ninth shows that the list goes on.
 */
const FULL_ROWS = 8;
const MAX_HEIGHT = 390.5;

const Separator = () => <View style={styles.separator} />;

/** A sheet with a list of options. For one of them the user can type a text. */
export const ModalOptionSelector = ({
  title,
  note,
  data = [],
  value = [],
  multiSelect = false,
  textInputId,
  textInputValue = '',
  checkEmpty,
  isNotAllowToClose,
  setValue,
  button,
  onPress,
  isVisible = true,
  ref,
}: ModalOptionSelectorProps) => {
  const given: OptionChoice = { ids: value, text: textInputValue };
  // `useState` keeps the value of the first render, so later props don't change it.
  const [first] = useState(given);
  const [choice, setChoice] = useState<OptionChoice>({ ids: [], text: '' });
  const [isOpen, setIsOpen] = useState(false);
  const [isWriting, setIsWriting] = useState(false);
  const [shownRow, setShownRow] = useState(0);
  // Taken off the writing view's least height: with 10 options and a keyboard of 300, that is
  // 390.5 - 300 = 90.5.
  const keyboardHeight = useKeyboardHeight();

  const openModal = () => {
    setChoice(given);
    setIsWriting(false);
    // The list starts at this row, held between 0 and the row count less 8. With 20 options and
    // row 15 chosen it starts at 12, so that the last rows fill it; with no choice, -1 becomes 0.
    setShownRow(data.findIndex(({ id }) => value.includes(id)));
    setIsOpen(true);
  };
  const closeModal = () => {
    setChoice(given);
    setIsOpen(false);
  };
  // This list, not `choice.ids`, is what `checkEmpty` counts and what `setValue` gets.
  const chosen = chosenIds(choice, textInputId);
  const canConfirm = !checkEmpty || chosen.length > 0;
  const confirmed = () => {
    // Also guards calls through the ref, which can come while the sheet is closed or nothing is
    // chosen.
    if (!isOpen || !canConfirm) return;
    setIsOpen(false);
    setValue?.(chosen, choice.text);
  };
  useImperativeHandle(ref, () => ({
    openModal,
    closeModal,
    confirmed,
    getOnChanged: () => differ(choice, first, textInputId),
  }));
  if (!isVisible) return null;

  const choose = (id: OptionId) => {
    const ids = toggleOption(choice.ids, id, multiSelect);
    setChoice({ ...choice, ids });
    // The field opens only when the tap has added the text option. A tap that removes it, or one
    // on another option, leaves the list in place.
    setIsWriting(id === textInputId && ids.includes(id));
  };
  // Runs when the field loses the focus. The list that returns starts near the text option, so the
  // user sees the typed words in its row.
  const endWriting = () => {
    setChoice({ ...choice, ids: chosen });
    setIsWriting(false);
    setShownRow(data.findIndex(({ id }) => id === textInputId));
  };
  // A chosen text option shows the typed text as its label; an empty text falls through to the
  // name.
  const nameOf = ({ id, name }: ReferenceItem<OptionId>) =>
    (id === textInputId && chosen.includes(id) && choice.text) || name;

  return (
    <>
      <SheetOpener openModal={openModal} onPress={onPress}>
        {button}
      </SheetOpener>
      <Sheet
        isVisible={isOpen}
        cancel={closeModal}
        cancelable={!isNotAllowToClose}
        title={title}
        left={!isNotAllowToClose && <SheetWord text={t('General.cancel')} onPress={closeModal} />}
        right={
          <SheetWord
            text={t('General.confirm')}
            color={canConfirm ? Colors.Logo : Colors.MediumGrey}
            onPress={confirmed}
          />
        }
      >
        {note && <Paragraph style={styles.note}>{note}</Paragraph>}
        {isWriting ? (
          <View style={{ minHeight: Math.min(data.length * ROW_PITCH, MAX_HEIGHT) - keyboardHeight }}>
            <SheetField
              autoFocus
              placeholder={t('General.other_chineseInput')}
              value={choice.text}
              onChangeText={(text) => setChoice({ ...choice, text })}
              onBlur={endWriting}
            />
          </View>
        ) : (
          <FlatList
            style={styles.list}
            bounces={false}
            data={data}
            extraData={choice}
            keyExtractor={({ id }) => String(id)}
            initialScrollIndex={Math.max(0, Math.min(shownRow, data.length - FULL_ROWS))}
            getItemLayout={(_, index) => ({ length: ROW_PITCH, offset: ROW_PITCH * index, index })}
            ItemSeparatorComponent={Separator}
            renderItem={({ item }) => (
              <OptionRow
                role={multiSelect ? 'checkbox' : 'radio'}
                height={ROW_HEIGHT}
                label={nameOf(item)}
                isChosen={choice.ids.includes(item.id)}
                onPress={() => choose(item.id)}
              />
            )}
          />
        )}
        {choice.text !== '' && <InputGuard />}
      </Sheet>
    </>
  );
};

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, paddingVertical: 10 },
  list: { flexGrow: 0, maxHeight: MAX_HEIGHT },
  separator: { height: 1, backgroundColor: Colors.TabGray },
});
