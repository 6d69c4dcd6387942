/*
 * Edits part of the search filter in a sheet: price, times, universities, gender and keywords. The
 * filter itself belongs to the parent; each row builds a whole new one through change and passes
 * it to setFilter, so the list can follow while the sheet is open. Keywords are the exception:
 * they are typed into a draft here and travel with the next change or with confirm. Closing the
 * sheet by its cancel therefore undoes nothing but a draft that no change has carried yet.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Chip, Chips } from '@/components/fields/Chips';
import { SliderRow } from '@/components/fields/SliderRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ModalTextInputs, type ModalTextInputsHandle } from '@/components/sheets/ModalTextInputs';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ScreenDimensions } from '@/platform/screen';
import { without } from '@/tools/lists';
import { ChoiceRow, LessonRows, SegmentRow } from '../LessonRows';
import { FilterButton } from './FilterButton';
import { emptyFilter, type SearchFilter } from './searchFilter';
import { TimeRow } from './TimeRow';

/**
 * Without an argument this logs the bare event for opening the sheet; the other calls add a suffix
 * such as _Reset.
 */
const log = (what = '') => AnalyticsManager.logEvent(`C_Student_TutorList_Filter${what}`);

interface FilterProps {
  filter: SearchFilter;
  /**
   * Expects the complete filter, since fields left out would be lost.
   */
  setFilter: (filter: SearchFilter) => void;
}

/** The sheet with more filters, and its button. Changes apply at once; typed keywords wait for the next change. */
export const Filter = ({ filter, setFilter }: FilterProps) => {
  const keywordSheet = useRef<ModalTextInputsHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  // The draft of the keywords, which can differ from filter.keywords until the next change.
  const [keywords, setKeywords] = useState('');
  const { price, sex, school } = filter;
  // The order of the spreads matters: the draft keywords replace the filter's own, and part comes
  // last so that it wins. With "piano" typed and the price moved from 0 to 200, the new filter
  // holds both "piano" and 200, while its subjects and areas stay as they were.
  const change = (part: Partial<SearchFilter>) => setFilter({ ...filter, keywords, ...part });
  // A price of 0 stands for no limit, so the slider's lowest position switches the filter off.
  const limit = price > 0 ? t('Filter.upTo', { price: `$${price}` }) : t('Filter.nolimit');

  const open = () => {
    log();
    // Loads the draft from the filter, which drops words typed before an earlier cancel and picks
    // up a keywords chip removed in the bar.
    setKeywords(filter.keywords ?? '');
    setIsOpen(true);
    setFilter(filter);
  };
  const reset = () => {
    log('_Reset');
    setKeywords('');
    // Calls setFilter directly because change would put the old draft back: setKeywords takes
    // effect only at the next render. The level survives, but subjects, areas and times are
    // cleared too, although the subjects and areas are chosen outside this sheet. The sheet stays
    // open.
    setFilter({ ...emptyFilter(), level: filter.level });
  };
  const confirm = () => {
    log('_Confirm');
    // The empty change is what applies keywords typed since the last one; the other rows have
    // already been applied.
    change({});
    setIsOpen(false);
  };
  const chooseSex = (id: string) => {
    log('_Sex');
    // Any id other than M or F becomes Both, the value that the button and the chips treat as no
    // filter.
    change({ sex: id === 'M' || id === 'F' ? id : 'Both' });
  };

  return (
    <>
      <FilterButton
        text={t('Filter.filter')}
        isFilled={sex !== 'Both' || price > 0 || school.length > 0 || Boolean(filter.keywords)}
        onPress={open}
      />
      <Sheet
        isVisible={isOpen}
        cancel={() => setIsOpen(false)}
        title={t('Filter.title')}
        left={<SheetWord text={t('General.reset')} onPress={reset} />}
        right={<SheetWord text={t('General.confirm')} onPress={confirm} />}
      >
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.rows}>
          <LessonRows>
            <LabelValueRow label={t('Filter.eachhrfee')} value={limit} bold />
            <SliderRow
              aria-label={t('Filter.eachhrfee')}
              aria-valuetext={limit}
              minimumValue={0}
              maximumValue={1000}
              step={10}
              value={price}
              onSlidingStart={() => log('_Price')}
              onValueChange={(next) => change({ price: next })}
            />
            <TimeRow timeSlot={filter.timeSlot} onChange={(timeSlot) => change({ timeSlot })} />
            <UniversityRow school={school} onChange={(next) => change({ school: next })} />
            <SegmentRow
              label={t('Filter.tutorgender')}
              data={PreLoadDataManager.getSexList()}
              value={sex}
              onPress={chooseSex}
            />
            <ChoiceRow
              label={t('Filter.keywords')}
              value={keywords}
              placeholder={t('Tab2_Student.SearchCase.inputTutor')}
              onPress={() => keywordSheet.current?.openModal()}
            />
          </LessonRows>
        </ScrollView>
        <ModalTextInputs
          ref={keywordSheet}
          title={t('Filter.keywords')}
          placeholder={t('Tab2_Student.SearchCase.inputTutor')}
          autoCapitalize="none"
          setValue={setKeywords}
        />
      </Sheet>
    </>
  );
};

/**
 * Picking in the selector and removing a chip both report the full new list of ids through
 * onChange. The row keeps no copy, so its chips follow the filter.
 */
const UniversityRow = ({ school, onChange }: { school: string[]; onChange: (school: string[]) => void }) => {
  const selector = useRef<ModalBottomSelectorHandle>(null);
  const choose = () => {
    log('_University');
    selector.current?.openModal({
      title: t('Filter.selectskl'),
      data: PreLoadDataManager.getUniversitySchoolData(),
      value: school,
      setValue: onChange,
    });
  };
  return (
    <>
      <ChoiceRow
        label={t('Filter.tutorskl')}
        placeholder={t('Filter.select')}
        endIcon="icon_plus_blue_green"
        onPress={choose}
      />
      <Chips>
        {school.map((id) => (
          <Chip
            key={id}
            label={PreLoadDataManager.getUniversitySchoolData(id)}
            backgroundColor={Colors.Logo}
            onRemove={() => onChange(without(school, id))}
          />
        ))}
      </Chips>
      <ModalBottomSelector ref={selector} isMultiSelect />
    </>
  );
};

/**
 * The rows take up at most three quarters of the screen, 600 points on a screen 800 high, and
 * scroll beyond that.
 */
const styles = StyleSheet.create({ rows: { maxHeight: 0.75 * ScreenDimensions.height } });
