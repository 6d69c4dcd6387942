import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { Sizes } from '../Sizes';
import { Sheet, SheetWord } from '../sheets/Sheet';
import { ButtonsRow } from '../text/ButtonsRow';
import { NumberWheel, WheelNumber } from './NumberWheel';

const SEPARATOR = ':';

export interface ModalTimeSelectorHandle {
  /** The wheels show the time chosen last. */
  openModal(): void;
}

export interface ModalTimeSelectorProps {
  /** The time shown at the first opening. */
  selectedHours: number;
  selectedMinutes: number;
  /** Called when a wheel has stopped, and when the user confirms. */
  onChange?: (hour: number, minute: number) => void;
  /** Called when the user confirms, after `onChange`. */
  confirm?: (hour: number, minute: number) => void;
  minHour?: number;
  isFixedMinute?: boolean;
  ref?: Ref<ModalTimeSelectorHandle>;
}

/** A sheet for choosing a time of day. Each turn of a wheel counts at once, so there is no button to cancel. */
export const ModalTimeSelector = (props: ModalTimeSelectorProps) => {
  const { minHour = 0, isFixedMinute, onChange, confirm } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [turnedHour, setHour] = useState(props.selectedHours);
  const [minute, setMinute] = useState(props.selectedMinutes);
  useImperativeHandle(props.ref, () => ({ openModal: () => setIsOpen(true) }));

  const hour = Math.max(turnedHour, minHour);
  const report = () => isOpen && onChange?.(hour, minute);
  const closeModal = () => {
    if (!isOpen) return;
    report();
    confirm?.(hour, minute);
    setIsOpen(false);
  };

  return (
    <Sheet
      isVisible={isOpen}
      cancel={() => setIsOpen(false)}
      cancelable={false}
      right={<SheetWord text={t('General.confirm')} onPress={closeModal} />}
    >
      <View style={styles.wheels}>
        <View style={styles.column}>
          <NumberWheel
            label={t('ModalTimeSelector.hour')}
            first={minHour}
            last={23}
            value={hour}
            onTurn={setHour}
            onSettle={report}
          />
        </View>
        <ButtonsRow
          bold
          size={Sizes.T0}
          color={Colors.DarkGray}
          textAlign="center"
          viewStyles={styles.column}
        >
          {SEPARATOR}
        </ButtonsRow>
        <View style={styles.column}>
          {isFixedMinute ? (
            <WheelNumber isChosen value={minute} />
          ) : (
            <NumberWheel
              label={t('ModalTimeSelector.minute')}
              first={0}
              last={59}
              value={minute}
              onTurn={setMinute}
              onSettle={report}
            />
          )}
        </View>
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  wheels: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
  },
  column: { flex: 1 },
});
