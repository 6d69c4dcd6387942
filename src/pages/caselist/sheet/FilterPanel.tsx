/*
 * Runs the filter sheet: a tick box for online lessons and four selectors that all edit one filter
 * owned by the parent. Level and fee open a panel in place, while subject and area open a modal
 * list. Each route ends in onChange with a new filter, which then returns through the props. The
 * component's own state is just which panel is open; when none is, the chips of the current
 * choices take its place.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { TickBox } from '@/components/fields/TickBox';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { LessonPlace } from '@/data/caseKinds';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { TutorFilter } from '@/session/SearchCaseManager';
import { FeePanel, FilterChips, type FilterProps, LevelPanel } from './FilterChoices';
import { pickedSubjects, type SubjectChoice, withSubjects } from './filterRules';

/**
 * Stored when the tick is removed. The list's request sends a lesson place only if it equals
 * LessonPlace.online, so this value sets no condition.
 */
const ANY_PLACE = -1;

/**
 * Subject and area are absent because they open modals and have no panel here.
 */
type Panel = 'level' | 'price';

interface FilterPanelProps extends FilterProps {
  onClear: () => void;
  setDisableAutoFilter: () => void;
}

/**
 * The selectors that open a modal leave isOpen undefined, so they announce no expanded state and
 * keep the plain colours.
 */
const Selector = ({ tx, isOpen, onPress }: { tx: TranslationKey; isOpen?: boolean; onPress: () => void }) => {
  const color = isOpen ? Colors.Logo : Colors.ContentGray;
  return (
    <Buttons
      aria-expanded={isOpen}
      viewStyles={styles.selectorPlace}
      style={[styles.selector, isOpen && styles.open]}
      onPress={onPress}
    >
      <ButtonsRow size={Sizes.T6} color={color} tx={tx} />
      <Icon name={isOpen ? 'icon_collapse_grey' : 'icon_expand_grey'} size={14} color={color} />
    </Buttons>
  );
};

/** Every mark is read from the filter itself, so that the sheet always shows the filter that the list uses. */
export const FilterPanel = (props: FilterPanelProps) => {
  const { filter, onChange } = props;
  // The modals are rendered at all times, not just when needed, because these handles exist only
  // while their components are mounted.
  const subjects = useRef<ModalSubjectListHandle>(null);
  const areas = useRef<ModalLocationListHandle>(null);
  const [panel, setPanel] = useState<Panel>();
  // Pressing the open panel's selector closes it and brings the chips back; pressing the other one
  // swaps the panels.
  const toggle = (wanted: Panel) => setPanel(panel === wanted ? undefined : wanted);

  const showSubjectSelectionView = () => {
    // A draft for this opening, shared by the two callbacks below. Picks stay here and reach the
    // filter only on confirmation, so leaving the modal without confirming changes nothing.
    let choice: SubjectChoice | undefined;
    // Closing the panel means that the chips, with the new choices, are in view after the modal.
    setPanel(undefined);
    subjects.current?.openModal({
      title: t('Tab1_Tutor.CaseListPage.selectSub'),
      value: pickedSubjects(filter),
      examType: filter.examType,
      otherValue: filter.otherValue ?? '',
      // The list is copied, so later changes to the modal's own array cannot reach the filter. An
      // empty text is stored as null.
      setValue: (subject, otherValue, examType) => {
        choice = { subject: [...subject], otherValue: otherValue || null, examType };
      },
      // Without a reported pick there is no draft, and onChange is not called.
      confirm: () => choice && onChange(withSubjects(filter, choice)),
    });
  };
  const showLocationSelectionView = () => {
    // Starts empty, not undefined: confirming without a pick passes on a copy of the filter with
    // the same values, and onChange is still called.
    let choice: TutorFilter = {};
    setPanel(undefined);
    areas.current?.openModal({
      title: t('Tab1_Tutor.CaseListPage.selectDistrib'),
      value: filter.location,
      // Areas and districts are replaced together, so the two cannot come from different picks.
      setValue: (location, district) => {
        choice = { location: [...location], district: [...district] };
      },
      // The draft is spread last so that it wins over the old areas. The other fields come from
      // the filter as it was when the modal was opened.
      confirm: () => onChange({ ...filter, ...choice }),
    });
  };
  // Fees are confirmed once, so the panel closes afterwards. The level panel gets onChange
  // directly and stays open, which lets the tutor tick several levels in a row.
  const confirmFees = (changed: TutorFilter) => {
    onChange(changed);
    setPanel(undefined);
  };

  return (
    <>
      <View style={styles.heading}>
        <ButtonsRow role="heading" bold size={Sizes.T5} color={Colors.DarkGray} tx="Filter.titleTutor" />
        <TickBox
          label={t('Tab1_Tutor.CaseListPage.online')}
          isTicked={filter.tutorialMode === LessonPlace.online}
          onChange={(isOnline) =>
            onChange({ ...filter, tutorialMode: isOnline ? LessonPlace.online : ANY_PLACE })
          }
        />
      </View>
      <View style={styles.selectors}>
        <Selector tx="Filter.sub" onPress={showSubjectSelectionView} />
        <Selector tx="Filter.grade" isOpen={panel === 'level'} onPress={() => toggle('level')} />
        <Selector tx="Filter.area" onPress={showLocationSelectionView} />
        <Selector tx="Filter.fee" isOpen={panel === 'price'} onPress={() => toggle('price')} />
      </View>
      <ScrollView bounces={false}>
        {panel === 'level' && <LevelPanel filter={filter} onChange={onChange} />}
        {panel === 'price' && <FeePanel filter={filter} onChange={confirmFees} />}
        {!panel && <FilterChips {...props} />}
      </ScrollView>
      <ModalSubjectList ref={subjects} showTabBar showINTLExamType showPrimary />
      <ModalLocationList ref={areas} />
    </>
  );
};

/**
 * With flex 1 in each place, the four selectors share equally what the three gaps of 8 leave of
 * the width.
 */
const styles = StyleSheet.create({
  heading: { height: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  selectors: { paddingBottom: 14, flexDirection: 'row', gap: 8 },
  selectorPlace: { flex: 1 },
  selector: {
    height: 38,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.TooLightGray,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
  },
  open: { borderColor: Colors.Logo },
});
