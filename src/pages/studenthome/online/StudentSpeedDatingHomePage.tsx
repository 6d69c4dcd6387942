/*
 * Lists online tutors page by page, with an optional filter by district. The filter sheet returns
 * district names, which become area ids in the filter state. That state is the key of the paged
 * list, so a change of it starts a new load. Nicknames are looked up beside the records and joined
 * by ID while the rows are drawn. A tap opens the profile with the areas and with those subjects
 * of the last search that the tutor teaches.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { useAsk } from '@/components/page/useAsk';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import { openHome } from '@/managers/targets';
import { useNicknames } from '@/marketplace/account/useNicknames';
import type { ListedTutor, TutorField } from '@/net/records';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { unlessEmpty } from '@/tools/lists';
import { type DistrictFilterHandle, ModalSpeedDatingFilter } from './ModalSpeedDatingFilter';
import { OnlineListRow } from './OnlineListRow';
import {
  areasOfDistricts,
  hasCoreScore,
  onlineTutorsRequest,
  type SearchedSubjects,
  searchedAndTaught,
} from './onlineTutors';

const ANY_EXPERIENCE = -2;

/**
 * The fields to fetch for each tutor. Two of them carry more than display: without subject_group,
 * hasCoreScore would hide every row, and without Expected_Teach_Subject there would be neither
 * hashtags nor a match with the last search.
 */
const FieldID: TutorField[] = [
  ...(['ID', 'University', 'University_Other', 'Major', 'expected_salary', 'subject_group', 'Sex'] as const),
  ...(['Expected_Teach_Subject', 'Career', 'LastUpdate', 'Teach_exp', 'UniversityLevel'] as const),
  ...(['Education_level', 'Tag', 'Secondary_school', 'TotalFavourite', 'TotalSelected'] as const),
  ...(['TotalMatched', 'interestedValue', 'openApplyDate', 'TeachingVacancy', 'PriceSetting'] as const),
  ...(['Rank', 'RankCount', 'Teach_student_level'] as const),
];

/**
 * An empty choice is sent as undefined, which means no limit by area, and not as an empty list.
 * The sorter is read anew for each page.
 */
const pageRequest = (location: string[], skip: number, recordSize: number) =>
  onlineTutorsRequest({
    FieldID,
    studentLevel: [],
    Expected_teach_area: location.length > 0 ? location : undefined,
    Teach_exp: ANY_EXPERIENCE,
    isOpenApply: false,
    sorter: SearchCaseManager.getSorter(),
    skip,
    recordSize,
  });

/**
 * The profile takes the first area at most: with areas a, b and c chosen, only a goes along, and
 * without a filter the address is an empty list.
 */
const switchToTutorInfo = (ID: number, { subject, examType }: SearchedSubjects, location: string[]) =>
  navigate('TutorInfo', {
    ID,
    from: 'Normal',
    caseType: 1,
    profileType: 'exam',
    subject: unlessEmpty(subject),
    examType,
    musicMode: false,
    languageMode: false,
    address: location.slice(0, 1),
    shopping: true,
    showRecommend: true,
  });

/** All tutors who are online now. */
export const StudentSpeedDatingHomePage = () => {
  const page = usePage('S_Student_Speed_Dating_Home_Page');
  const ask = useAsk();
  // With a parent navigator, back returns to the previous page. Without one, it opens the
  // student's home instead.
  const isInTab = useNavigation().getParent() !== undefined;
  const districtFilter = useRef<DistrictFilterHandle>(null);
  // Each confirmation loads a new list, even for the same districts.
  const [filter, setFilter] = useState({ location: [] as string[], turn: 0 });
  // The list keeps every fetched tutor. Those without a core score are left out only when the rows
  // are handed to PagedList, so fewer rows can appear than were fetched, and nicknames are asked
  // for the hidden ones too.
  const tutors = usePagedList<ListedTutor>({
    fetch: ({ count, size }) => ask(pageRequest(filter.location, count, size)),
    firstPageSize: 20,
    pageSize: 10,
    idOf: ({ ID }) => ID,
    key: filter,
  });
  const nicknameOf = useNicknames(
    tutors.rows.map(({ ID }) => ID),
    tutors.rows[0],
  );

  // One name can give several area ids or none. Confirming no district gives an empty list, which
  // removes the limit and logs no event, but still raises the turn and loads again.
  const filterBy = (districts: string[]) => {
    const location = areasOfDistricts(districts);
    if (location.length > 0) AnalyticsManager.logEvent('C_S_SpeedDating_TutorList_FilterLocation');
    setFilter({ location, turn: filter.turn + 1 });
  };
  // The filter icon turns orange while at least one area is in force, and goes back to its own
  // colour once the filter is cleared.
  const header = {
    header: (
      <ButtonsRow
        role="heading"
        bold
        size={22}
        color={Colors.Logo}
        tx="Tab1_Student.StudentSubjectHomePage.onlineTutor"
      />
    ),
    headerRight: (
      <Buttons
        aria-label={t('Tab1_Student.StudentSpeedDatingHomePage.filterOptions')}
        hitSlop={12}
        onPress={() => districtFilter.current?.openModal()}
      >
        <Icon
          name="btn_filter_blue_green"
          color={filter.location.length > 0 ? Colors.SecondaryOrange : undefined}
        />
      </Buttons>
    ),
  };

  return (
    <Page page={page} header={header} onBack={isInTab ? goBack : () => openHome('STUDENT')}>
      <PagedList
        list={tutors}
        rows={tutors.rows.filter(hasCoreScore)}
        empty={<EmptyView icon="icon_lesson_empty" text="" />}
      >
        {(tutor, place) => {
          // Worked out per row, since it depends on what this tutor teaches. If the search was for
          // two subjects and the tutor teaches one, the profile opens with that one. With none in
          // common, neither a subject nor an exam type is passed on.
          const searched = searchedAndTaught(tutor, SearchCaseManager.getFilter());
          return (
            <OnlineListRow
              item={tutor}
              name={nicknameOf(tutor.ID)?.Nickname}
              LastLogin={nicknameOf(tutor.ID)?.LastLogin}
              isTinted={place % 2 === 1}
              onPress={() => switchToTutorInfo(tutor.ID, searched, filter.location)}
            />
          );
        }}
      </PagedList>
      <ModalSpeedDatingFilter ref={districtFilter} setValue={filterBy} />
    </Page>
  );
};
