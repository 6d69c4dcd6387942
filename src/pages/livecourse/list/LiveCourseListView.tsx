/*
 * Shows courses under a bar of subject chips and filters them by the selected one. The chips are
 * derived from the loaded courses, so the selection is checked against them at each render. When a
 * storefront is given, it replaces the list under the first chip and doesn't wait for this list to
 * load.
 */
import { type ReactNode, useState } from 'react';
import { FlatList, View } from 'react-native';
import { SubjectChipBar } from '@/components/fields/SubjectChipBar';
import { Loaded } from '@/components/loading/Loaded';
import type { Load } from '@/components/loading/useLoad';
import { useParams } from '@/managers/useParams';
import { StudentLiveCourseItemViewV2 } from '@/marketplace/course/StudentLiveCourseItemViewV2';
import type { CourseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { layout } from '../common/layout';
import { ALL, chipName, chipsOf, passesChip } from './chips';

interface LiveCourseListViewProps {
  load: Load<CourseRecord[]>;
  /** Shown in place of the list under the first chip. Only the list of courses on offer has it. */
  storefront?: ReactNode;
  /**
   * Handed to the loader, so it doesn't stand in for a list that only the chip has emptied.
   */
  empty?: ReactNode;
  isCommented?: boolean;
  onClickItem: (course: CourseRecord) => void;
}

/** A chip for each subject, and the courses that match the selected chip. */
export const LiveCourseListView = ({
  load,
  storefront,
  empty,
  isCommented,
  onClickItem,
}: LiveCourseListViewProps) => {
  const { tag } = useParams<'StudentLiveTutorialListPage'>();
  // The tag from the route sets the first selection only; a later change of the parameter doesn't
  // move it.
  const [chosen, setChosen] = useState(tag || ALL);
  // The presence of a storefront also switches how chips are built and named, and how items are
  // drawn.
  const isOnOffer = Boolean(storefront);
  const chips = chipsOf(load.value ?? [], isOnOffer);
  // Before the courses load there are no chips, and the choice is kept. Once there are chips
  // without it, the first chip is used, but the state stays, so the choice returns if a reload
  // brings its subject back.
  const chip = chips.length === 0 || chips.includes(chosen) ? chosen : ALL;
  return (
    <View style={layout.fill}>
      <SubjectChipBar
        chips={chips.map((id) => ({ id, name: chipName(id, isOnOffer) }))}
        selected={chip}
        onSelect={setChosen}
      />
      {isOnOffer && chip === ALL ? (
        storefront
      ) : (
        <Loaded load={load} empty={empty}>
          {(courses) => (
            <FlatList
              contentContainerStyle={layout.page}
              data={courses.filter((course) => passesChip(course, chip, serverTime()))}
              keyExtractor={({ Code }) => Code}
              renderItem={({ item }) => (
                <StudentLiveCourseItemViewV2
                  courseInfo={item}
                  isNewCourse={isOnOffer}
                  isCommented={isCommented}
                  onPress={() => onClickItem(item)}
                />
              )}
            />
          )}
        </Loaded>
      )}
    </View>
  );
};
