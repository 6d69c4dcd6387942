/*
 * Shows a bottom sheet whose title, rows and callback are handed over at each opening through the
 * ref, so one mounted selector can serve many questions. `openModal` copies the given choice into
 * a draft, taps change only the draft, and `confirmed` hands it to the opening's `setValue`.
 * Closing without confirming calls nothing.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { getArrayObject, type ReferenceItem, sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import { toggled } from '@/tools/lists';
import { OptionRow } from './OptionRow';
import { firstShownRow } from './optionChoice';
import { Sheet, SheetWord } from './Sheet';

type ChoiceId = string | number;

export interface BottomSelectorRow extends ReferenceItem<ChoiceId> {
  /** Shown instead of the name: texts and `Text` elements. They take the row's style where they set none. */
  styledName?: ReactNode;
}

export interface BottomSelectorOptions<Value> {
  title?: string;
  /** Ids, or rows with id and name. */
  data: readonly (ChoiceId | BottomSelectorRow)[];
  /** The present choice: an id, or a list of ids if several can be chosen. */
  value?: Value | null;
  /** Called when the user confirms a choice. */
  setValue?: (value: Value) => void;
}

export interface ModalBottomSelectorHandle {
  /**
   * Replaces the options of the opening before completely; nothing is carried over.
   */
  openModal<Value>(options: BottomSelectorOptions<Value>): void;
  closeModal(): void;
  confirmed(): void;
}

export interface ModalBottomSelectorProps {
  isMultiSelect?: boolean;
  /**
   * Matters only for a single choice, as the cancel word isn't shown with `isMultiSelect` at all.
   */
  isHideCancel?: boolean;
  isVisible?: boolean;
  ref?: Ref<ModalBottomSelectorHandle>;
}

const ROW_HEIGHT = 50;
/**
 * On a screen 800 high this is 320, which is 6.4 rows of 50.
 */
const MAX_HEIGHT = 0.4 * ScreenDimensions.height;

/**
 * Anything but an array, such as null or a single id, counts as an empty list.
 */
const asList = (value: unknown): ChoiceId[] => (Array.isArray(value) ? value : []);

/** A sheet with a list, for choosing one or several. */
export const ModalBottomSelector = ({
  isMultiSelect = false,
  isHideCancel,
  isVisible = true,
  ref,
}: ModalBottomSelectorProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [options, setOptions] = useState<BottomSelectorOptions<unknown>>({ data: [] });
  const [value, setValue] = useState<unknown>();

  const closeModal = () => setIsOpen(false);
  const confirmed = () => {
    if (!isOpen) return;
    // A single choice that was never made closes the sheet without a call. An empty list isn't
    // null, so with `isMultiSelect` it is handed over.
    if (value !== undefined && value !== null) options.setValue?.(value);
    setIsOpen(false);
  };
  // Has no dependency list, so the handle is made anew after each render and `confirmed` sees the
  // present draft.
  useImperativeHandle(ref, () => ({
    openModal: (opening) => {
      setOptions(opening as BottomSelectorOptions<unknown>);
      setValue(isMultiSelect ? asList(opening.value) : opening.value);
      setIsOpen(true);
    },
    closeModal,
    confirmed,
  }));
  // Stands after the hooks, which React needs in the same order at each render.
  if (!isVisible) return null;

  const rows: BottomSelectorRow[] = getArrayObject(options.data);
  const isChosen = (id: ChoiceId) => (isMultiSelect ? asList(value).includes(id) : sameId(value, id));
  const choose = (id: ChoiceId) => {
    if (!isMultiSelect) return setValue(id);
    const chosen = asList(value);
    setValue(toggled(chosen, id));
  };
  // Looks for the value given at opening, not the draft, so taps don't move the first row shown.
  // It is -1 if no row matches.
  const chosenRow = rows.findIndex(({ id }) => sameId(options.value, id));

  return (
    <Sheet
      isVisible={isOpen}
      cancel={closeModal}
      cancelable={false}
      title={options.title}
      left={!isMultiSelect && !isHideCancel && <SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={<SheetWord text={t(isMultiSelect ? 'General.done' : 'General.confirm')} onPress={confirmed} />}
    >
      <FlatList
        style={styles.list}
        bounces={false}
        data={rows}
        extraData={value}
        keyExtractor={({ id }) => String(id)}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialScrollIndex={firstShownRow(chosenRow, rows.length, MAX_HEIGHT / ROW_HEIGHT)}
        renderItem={({ item }) => (
          <OptionRow
            bold
            role={isMultiSelect ? 'checkbox' : 'radio'}
            height={ROW_HEIGHT}
            label={item.styledName ?? item.name}
            isChosen={isChosen(item.id)}
            onPress={() => choose(item.id)}
          />
        )}
      />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: MAX_HEIGHT },
});
