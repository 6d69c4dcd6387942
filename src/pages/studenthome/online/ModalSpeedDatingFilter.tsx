/*
 * Offers the districts as chips in a sheet and hands the chosen names to the parent on
 * confirmation. The parent opens the sheet through the ref, and the choice lives here until then.
 * Cancelling just closes the sheet, so the parent's current filter stays as it was.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { toggled } from '@/tools/lists';

/**
 * Built once, when this module is first loaded, so the address data has to be readable by then.
 * The order is that of the regions, hk, kln and nt, with each region's districts in their stored
 * order.
 */
const DISTRICTS = (['hk', 'kln', 'nt'] as const).flatMap((region) =>
  Object.keys(PreLoadDataManager.getAddressDataDistrict()[region].district),
);

/**
 * For display only: the choice and setValue keep the original name. English falls back to that
 * name when it has no translation, and other languages show it directly.
 */
const translate = (name: string): string =>
  (AppStatusManager.getLanguage() === 'en' && PreLoadDataManager.englishDistrictNames[name]) || name;

export interface DistrictFilterHandle {
  openModal(): void;
}

interface ModalSpeedDatingFilterProps {
  ref: Ref<DistrictFilterHandle>;
  /** Called with the districts' names, in the order in which they were tapped. */
  setValue: (districts: string[]) => void;
}

/** Filters online tutors by district. Each opening starts without any. Confirming none clears the filter. */
export const ModalSpeedDatingFilter = ({ ref, setValue }: ModalSpeedDatingFilterProps) => {
  const [modalIsVisible, setModalIsVisible] = useState(false);
  const [chosen, setChosen] = useState<string[]>([]);
  // The choice is emptied here and not on closing, so a cancelled choice cannot show up at the
  // next opening.
  useImperativeHandle(ref, () => ({
    openModal() {
      setChosen([]);
      setModalIsVisible(true);
    },
  }));
  const closeModal = () => setModalIsVisible(false);
  const confirmed = () => {
    setValue(chosen);
    closeModal();
  };
  // Works on the latest list, so two quick taps both count even if no render came between them.
  const onPressLocation = (name: string) => setChosen((names) => toggled(names, name));

  return (
    <Sheet
      isVisible={modalIsVisible}
      cancel={closeModal}
      cancelable={false}
      title={t('Tab1_Student.StudentSpeedDatingHomePage.filterOptions')}
      right={<SheetWord text={t('General.confirm2')} onPress={confirmed} />}
    >
      <ScrollView style={styles.area} contentContainerStyle={styles.content}>
        <ButtonsRow bold color={Colors.DarkGray} tx="Filter.area" />
        <View style={styles.grid}>
          {DISTRICTS.map((name) => (
            <DistrictChip
              key={name}
              name={name}
              isChosen={chosen.includes(name)}
              onPress={() => onPressLocation(name)}
            />
          ))}
        </View>
      </ScrollView>
    </Sheet>
  );
};

const DistrictChip = ({
  name,
  isChosen,
  onPress,
}: {
  name: string;
  isChosen: boolean;
  onPress: () => void;
}) => (
  <Buttons
    role="checkbox"
    aria-checked={isChosen}
    hitSlop={{ top: 6, bottom: 6 }}
    style={[styles.chip, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <ButtonsRow size={Sizes.T6} color={isChosen ? Colors.white : Colors.DarkGray} numberLines={1}>
      {translate(name)}
    </ButtonsRow>
  </Buttons>
);

/**
 * Three chips fill a row: each takes a third of the width less 10, and space-between splits that
 * 10 into two gaps of 5. At a width of 315, a chip is about 101.7 wide. A chip is 30 high with 6
 * more to touch above and below, which makes 42, just the distance from one row to the next, so
 * the touch areas of neighbouring rows meet without overlapping.
 */
const GRID_WIDTH = getRelativelyWidth(315);

const styles = StyleSheet.create({
  area: { height: 0.4 * ScreenDimensions.height },
  content: { width: GRID_WIDTH, paddingVertical: 16, gap: 14, alignSelf: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  chip: {
    width: (GRID_WIDTH - 10) / 3,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Background1,
  },
  chosen: { backgroundColor: Colors.Logo },
});
