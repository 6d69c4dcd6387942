/*
 * Asks for one of two choices in a sheet that is opened through a ref with its title, present
 * value and callback. The value is copied at opening, taps change the copy, and only confirming
 * passes it to the caller. Buttons outside the sheet can use the same handle to close or confirm.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { SexFigure } from '../fields/SexFigure';
import { ButtonsRow } from '../text/ButtonsRow';
import { Sheet, SheetWord } from './Sheet';

/** Empty while none is chosen. */
export type Sex = 'F' | 'M' | '';

export interface SexSelectorOptions {
  title?: string;
  /**
   * If left out, the sheet opens with nothing chosen.
   */
  value?: Sex;
  /** Called when the user confirms. */
  setValue?: (value: Sex) => void;
}

export interface ModalSexSelectorHandle {
  openModal(options: SexSelectorOptions): void;
  closeModal(): void;
  confirmed(): void;
}

/**
 * The order here is the order on the sheet. `as const` keeps 'F' and 'M' as literal types, so that
 * they fit `Sex`.
 */
const CHOICES = [
  { sex: 'F', caption: 'General.female' },
  { sex: 'M', caption: 'General.male' },
] as const;

/** A sheet that asks for a gender. A second tap on the chosen one removes the choice. */
export const ModalSexSelector = ({ ref }: { ref?: Ref<ModalSexSelectorHandle> }) => {
  const [modalIsVisible, setModalIsVisible] = useState(false);
  const [options, setOptions] = useState<SexSelectorOptions>({});
  const [value, setValue] = useState<Sex>('');

  // Throws the draft away without telling the caller.
  const closeModal = () => {
    setModalIsVisible(false);
    setValue('');
  };
  const confirmed = () => {
    // An empty value is passed on too, so the caller must accept '' as an answer.
    options.setValue?.(value);
    setModalIsVisible(false);
  };
  useImperativeHandle(ref, () => ({
    openModal(opening) {
      setOptions(opening);
      // Set at each opening, so a draft from an earlier one can't show up again.
      setValue(opening.value ?? '');
      setModalIsVisible(true);
    },
    closeModal,
    confirmed,
  }));

  return (
    <Sheet
      isVisible={modalIsVisible}
      cancelable={false}
      disableBack
      title={options.title}
      left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={<SheetWord text={t('General.confirm')} onPress={confirmed} />}
    >
      <View style={styles.choices}>
        {CHOICES.map(({ sex, caption }) => {
          // Decides the look as well as what a tap does: with 'F' chosen, a tap on 'F' gives ''
          // and a tap on 'M' gives 'M'.
          const isChosen = value === sex;
          return (
            <Buttons
              key={sex}
              role="radio"
              aria-checked={isChosen}
              style={styles.choice}
              onPress={() => setValue(isChosen ? '' : sex)}
            >
              <SexFigure sex={sex} size={getRelativelyWidth(135.41)} isChosen={isChosen} />
              <ButtonsRow color={isChosen ? Colors.Logo : Colors.LightGray} tx={caption} />
            </Buttons>
          );
        })}
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 20 },
  choice: { alignItems: 'center', gap: 8 },
});
