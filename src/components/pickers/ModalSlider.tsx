import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { SliderRow } from '../fields/SliderRow';
import type { SliderRange } from '../fields/sliderValue';
import { Sizes } from '../Sizes';
import { Sheet, SheetWord } from '../sheets/Sheet';
import { ButtonsRow } from '../text/ButtonsRow';

export interface ModalSliderHandle {
  /** Without `value` the slider starts at its lower end. */
  openModal(opening: SliderRange & { value?: number | null }): void;
}

export interface ModalSliderProps {
  title: string;
  /**
   * Called when the user confirms. If the slider wasn't moved, the value is returned unchanged, even if it is outside
   * the range.
   */
  setValue?: (value: number) => void;
  /** If true, the sheet can only be closed by confirming. */
  isHideCancel?: boolean;
  /** Shown at the left above the slider. */
  prefix?: string;
  /** Shown directly before the value. */
  prefixRight?: string;
  suffix?: string;
  /** Makes the text for the value, instead of `prefixRight` and `suffix`. */
  format?: (value: number) => string | undefined;
  ref?: Ref<ModalSliderHandle>;
}

/** A sheet for choosing a number in a range. */
export const ModalSlider = (props: ModalSliderProps) => {
  const { title, isHideCancel, prefix, prefixRight = '', suffix = '' } = props;
  const { format = () => prefixRight + value + suffix } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [range, setRange] = useState<SliderRange>({ minimumValue: 0, maximumValue: 0 });
  const [value, setValue] = useState(0);
  useImperativeHandle(props.ref, () => ({
    openModal({ value: opening, ...bounds }) {
      setRange(bounds);
      setValue(opening ?? bounds.minimumValue);
      setIsOpen(true);
    },
  }));
  const closeModal = () => setIsOpen(false);
  const confirmed = () => {
    if (!isOpen) return;
    props.setValue?.(value);
    closeModal();
  };

  return (
    <Sheet
      isVisible={isOpen}
      cancel={closeModal}
      cancelable={false}
      disableBack={isHideCancel}
      title={title}
      left={!isHideCancel && <SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={<SheetWord text={t('General.confirm')} onPress={confirmed} />}
    >
      <View style={styles.content}>
        <View style={styles.line}>
          <ButtonsRow color={Colors.RegularGray} viewStyles={styles.prefix}>
            {prefix}
          </ButtonsRow>
          <ButtonsRow bold size={Sizes.T0} color={Colors.Logo}>
            {format(value)}
          </ButtonsRow>
        </View>
        <SliderRow
          {...range}
          aria-label={title}
          aria-valuetext={format(value)}
          value={value}
          onValueChange={setValue}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 8, paddingVertical: 24, paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  prefix: { flex: 1 },
});
