/*
 * Lays out the filter bar from one Search object: a row of buttons, a scrolling row of chips
 * beneath it, and the subject sheet, which opens and closes by the gate state in search. No filter
 * is kept here. The area picker, the filter sheet and the removable chips each hand back a
 * complete SearchFilter rather than a change to one, and the bar is drawn again from what search
 * then holds.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '@/components/fields/Chips';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { Filter } from './Filter';
import { FilterButton } from './FilterButton';
import { ModalSubjectFilter } from './ModalSubjectFilter';
import { NewSorter } from './NewSorter';
import { chipsOf, taughtLevel } from './searchFilter';
import type { Search } from './useSearch';

/** The filter bar: a row of buttons, and a chip for each choice. */
export const Exam = ({ search }: { search: Search }) => {
  // Removing a chip goes through setFilter if the level must be checked again, as for areas and
  // schools, and through saveFilter otherwise, as for a subject or the price.
  const { filter, setFilter, saveFilter } = search;
  // Takes the first entry of the list. For IELTS the list is empty, so level is undefined and the
  // level chip is left out.
  const [level] = taughtLevel(filter, search.isPremium);
  return (
    <View style={styles.bar}>
      <View style={[styles.line, styles.buttons]}>
        <NewSorter search={search} />
        <FilterButton
          text={t('Filter.sub')}
          isFilled={filter.subject.length > 0}
          onPress={search.showStudentLevelSelector}
        />
        {!search.isPremium && <AreaButton search={search} />}
        <Filter filter={filter} setFilter={setFilter} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
        {level && (
          <Chip
            isOutlined
            color={Colors.Logo}
            label={PreLoadDataManager.getStudentLevel(level)}
            onPress={() => saveFilter(filter)}
          />
        )}
        {chipsOf(filter).map(({ id, text, without, checksLevel }) => (
          <Chip
            key={id}
            label={text}
            backgroundColor={Colors.Logo}
            onRemove={() => (checksLevel ? setFilter : saveFilter)(without)}
          />
        ))}
      </ScrollView>
      <ModalSubjectFilter search={search} />
    </View>
  );
};

/** Uses the areas only when the picker is confirmed, so that the list always matches the chips. */
const AreaButton = ({ search: { filter, setFilter } }: { search: Search }) => {
  const picker = useRef<ModalLocationListHandle>(null);
  const updateLocation = () => {
    // Starts as the current filter, so confirming without having picked anything hands back that
    // same filter.
    let chosen = filter;
    picker.current?.openModal({
      title: t('Tab2_Student.SearchCase.selectarea'),
      value: filter.location,
      setValue: (areas, districts) => {
        // Areas and districts are replaced together, so that no district of an earlier choice
        // stays behind. The lists are copied, so the filter doesn't share arrays with the picker.
        chosen = { ...filter, location: [...areas], district: [...districts] };
        AnalyticsManager.logEvent('C_Student_Filter_Location', { address: areas });
      },
      confirm: () => setFilter(chosen),
    });
  };
  return (
    <>
      <FilterButton text={t('Filter.area')} isFilled={filter.location.length > 0} onPress={updateLocation} />
      <ModalLocationList ref={picker} />
    </>
  );
};

const styles = StyleSheet.create({
  bar: { paddingVertical: 10, gap: 10, borderBottomWidth: 1, borderColor: Colors.horizontalDivider },
  line: { paddingHorizontal: 16, gap: 8 },
  buttons: { flexDirection: 'row' },
});
