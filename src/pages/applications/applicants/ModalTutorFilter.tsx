/*
 * Lets the student set the order and the filter of the applicants in a bottom sheet. The choices
 * form a draft in the sheet's own state: the rows change it through `change`, reset replaces it
 * whole, and only `confirm` passes it on to `setFilter`. The filter in force is not handed back
 * in, so the draft may differ from it. Colleges are picked in a second selector, which is opened
 * through a ref.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { Chip, Chips } from '@/components/fields/Chips';
import { RemovableChips } from '@/components/fields/RemovableChips';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { without } from '@/tools/lists';
import { type ApplicantFilter, NO_FILTER, type Sorting } from './applicantOrder';

const text = textsOf('ModalTutorFilter');

/**
 * Pairs a flag of the filter with the last part of its translation key. `as const` keeps the
 * literal names, without which `options[option]` would not type-check.
 */
const OFFERS = [
  ['isProvideNotes', 'note'],
  ['isProvideExercise', 'exercise'],
  ['isProvidePastPaper', 'paper'],
] as const;

/**
 * The direction serves as stored value, React key and translation key at once, so renaming one
 * means changing the texts too.
 */
const DIRECTIONS = [
  ['dis', 'icon_expand_grey'],
  ['asc', 'icon_collapse_grey'],
] as const;

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <ButtonsRow color={Colors.DarkGray} viewStyles={styles.label}>
      {label}
    </ButtonsRow>
    {children}
  </View>
);

/**
 * Behaves as a pair of radio buttons: a press reports its direction, and pressing the chosen one
 * reports the same value again, so a second press does not clear the sorting.
 */
const SortRow = ({
  label,
  value,
  onChange,
}: {
  /**
   * Also put in front of each button's `aria-label`, since both sort rows offer the same two
   * directions and would otherwise sound alike.
   */
  label: string;
  value: Sorting;
  onChange: (value: Sorting) => void;
}) => (
  <Row label={label}>
    {DIRECTIONS.map(([direction, icon]) => {
      const isChosen = value === direction;
      const color = isChosen ? Colors.white : Colors.RegularGray;
      return (
        <Buttons
          key={direction}
          role="radio"
          aria-label={label + text(direction)}
          aria-checked={isChosen}
          style={[styles.direction, isChosen && styles.chosen]}
          onPress={() => onChange(direction)}
        >
          <Icon name={icon} size={16} color={color} />
          <ButtonsRow size={Sizes.T7} color={color}>
            {text(direction)}
          </ButtonsRow>
        </Buttons>
      );
    })}
  </Row>
);

interface ModalTutorFilterProps {
  isVisible: boolean;
  /**
   * Receives the complete set of options, not just the changed ones.
   */
  setFilter: (filter: ApplicantFilter) => void;
  /**
   * Called on cancelling and after confirming. The sheet does not hide itself; the owner has to
   * turn `isVisible` off.
   */
  onClose: () => void;
}

/** Sorts and filters a case's applicants. The sheet keeps its choices even when it is closed without confirming. */
export const ModalTutorFilter = ({ isVisible, setFilter, onClose }: ModalTutorFilterProps) => {
  // Lasts as long as the component stays mounted, so hide the sheet with `isVisible` instead of
  // unmounting it. If the student picks `F` and closes without confirming, the list stays as it
  // was, but `F` is still selected at the next opening.
  const [options, setOptions] = useState(NO_FILTER);
  const picker = useRef<ModalBottomSelectorHandle>(null);
  // Merges into the latest held value, so two changes made before the next render both survive.
  const change = (part: Partial<ApplicantFilter>) => setOptions((held) => ({ ...held, ...part }));
  // The one way from the draft to the list. A reset, too, has no effect on the applicants until it
  // is confirmed.
  const confirm = () => {
    setFilter(options);
    onClose();
  };
  // The selector starts from the draft's colleges. Until it is mounted the ref is null and a press
  // does nothing.
  const chooseColleges = () =>
    picker.current?.openModal({
      title: t('Filter.selectskl'),
      data: PreLoadDataManager.getUniversitySchoolData(),
      value: options.college,
      // The picked list replaces the earlier one instead of being added to it, so a college
      // unticked in the selector drops out.
      setValue: (college) => change({ college }),
    });
  // Gender holds one value at a time, while the offer chips toggle independently, so several can
  // be on together. The selector stands outside the `ScrollView` because it is no part of the
  // scrolling form.
  return (
    <Sheet
      isVisible={isVisible}
      cancel={onClose}
      title={t('General.search')}
      left={
        <SheetWord text={text('reset')} color={Colors.RegularGray} onPress={() => setOptions(NO_FILTER)} />
      }
      right={<SheetWord text={t('General.confirm')} onPress={confirm} />}
    >
      <ScrollView contentContainerStyle={styles.body}>
        <SortRow
          label={text('fee')}
          value={options.feeSorting}
          onChange={(feeSorting) => change({ feeSorting })}
        />
        <SortRow
          label={text('result')}
          value={options.resultSorting}
          onChange={(resultSorting) => change({ resultSorting })}
        />
        <Row label={text('college')}>
          <Buttons aria-label={t('Filter.selectskl')} hitSlop={10} onPress={chooseColleges}>
            <Icon name="icon_plus_blue_green" />
          </Buttons>
        </Row>
        <RemovableChips
          items={options.college}
          nameOf={(id) => PreLoadDataManager.getUniversitySchoolData(id)}
          onRemove={(id) => change({ college: without(options.college, id) })}
        />
        <Row label={text('gender')}>
          <ButtonsSelectRow<ApplicantFilter['gender']>
            data={[
              { id: 'Both', name: text('Both') },
              { id: 'M', name: text('Male') },
              { id: 'F', name: text('Female') },
            ]}
            value={options.gender}
            containerStyle={styles.genders}
            onPress={(gender) => change({ gender })}
          />
        </Row>
        <Row label={text('offer')}>
          <Chips>
            {OFFERS.map(([option, word]) => (
              <Chip
                key={option}
                label={t(`Tab2_Tutor.TutorApplyCase.${word}`)}
                isSelected={options[option]}
                onPress={() => change({ [option]: !options[option] })}
              />
            ))}
          </Chips>
        </Row>
      </ScrollView>
      <ModalBottomSelector ref={picker} isMultiSelect />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  body: { paddingHorizontal: 24, paddingBottom: 20 },
  row: { minHeight: 58, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
  direction: {
    width: 96,
    height: 34,
    borderRadius: 17,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: Colors.BackgroundNearlyWhite,
  },
  chosen: { backgroundColor: Colors.Logo },
  genders: { width: 200 },
});
