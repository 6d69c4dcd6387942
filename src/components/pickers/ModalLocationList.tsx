import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import { Sizes } from '../Sizes';
import { SheetWord } from '../sheets/Sheet';
import {
  areaButtons,
  areaListTitle,
  districtSections,
  type LocationOptions,
  positionLabel,
} from './locationRules';
import { PickerPage } from './PickerPage';
import { PickerSections } from './PickerSections';
import { PositionRow } from './PositionRow';
import { type SetAreas, useLocationPicker } from './useLocationPicker';
import { type Callbacks, useOpenings } from './useOpenings';

export interface LocationListOptions extends Callbacks<SetAreas> {
  title?: string;
  /** The ids of the chosen areas. */
  value?: readonly string[];
}

export interface ModalLocationListHandle {
  openModal(options: LocationListOptions): void;
  /** Hides the picker. The changes that `setValue` has reported stay. */
  closeModal(): void;
}

type Limits = Pick<LocationOptions, 'limit' | 'createCase'>;

interface LocationPageProps extends LocationListOptions, Limits {
  isOpen: boolean;
  close: () => void;
}

const LocationPage = ({ isOpen, close, title, value, setValue, confirm, ...limits }: LocationPageProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const options = { districts: PreLoadDataManager.getAddressDataDistrict(), ...limits };
  const picker = useLocationPicker({
    ...options,
    isOpen,
    areas: value,
    setValue,
    showNotice: (notice) => dialog.current?.openModal({ ...notice, middleWord: t('General.confirm2') }),
  });
  const { state } = picker;
  const leaveDistrict = () => picker.openDistrict();
  const finish = () => {
    confirm?.();
    close();
    picker.report();
  };

  return (
    <PickerPage
      isVisible={isOpen}
      cancel={close}
      title={title}
      right={<SheetWord text={t('General.done')} onPress={finish} />}
    >
      <PositionRow
        label={positionLabel(state, options)}
        isSearching={state.lookup !== undefined}
        onPress={picker.locate}
        onClear={state.address ? picker.forgetAddress : undefined}
      />
      <ScrollView bounces={false} contentContainerStyle={styles.choices}>
        <PickerSections
          role="button"
          sections={districtSections(state, options.districts)}
          onPress={picker.openDistrict}
        />
      </ScrollView>
      <PickerPage
        isVisible={state.district !== undefined}
        cancel={leaveDistrict}
        title={areaListTitle(options)}
        left={<SheetWord text={t('General.back')} onPress={leaveDistrict} />}
        right={!limits.createCase && <SheetWord text={t('General.done')} onPress={leaveDistrict} />}
      >
        <ScrollView bounces={false} contentContainerStyle={styles.choices}>
          <PickerSections
            sections={[{ title: '', buttons: areaButtons(state, options) }]}
            onPress={picker.tapArea}
          />
        </ScrollView>
      </PickerPage>
      <AlertsModal ref={dialog} />
    </PickerPage>
  );
};

export interface ModalLocationListProps extends Limits {
  ref?: Ref<ModalLocationListHandle>;
}

/** A page for choosing areas, by district or by the phone's position. */
export const ModalLocationList = ({ ref, ...limits }: ModalLocationListProps) => {
  const { isOpen, count, options, setValue, confirm, open, close } = useOpenings<
    SetAreas,
    LocationListOptions
  >();
  useImperativeHandle(ref, () => ({ openModal: open, closeModal: close }));
  if (!options) return null;
  return (
    <LocationPage
      {...limits}
      {...options}
      key={count}
      isOpen={isOpen}
      close={close}
      setValue={setValue}
      confirm={confirm}
    />
  );
};

const styles = StyleSheet.create({
  choices: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingBottom: 60 },
});
