/*
 * Puts the search page together: the filter on top, a paged list of tutors below and a floating
 * referral button over it. `useSearch` turns the parameters and the user's choices into a query,
 * `useFoundTutors` fetches its rows, and `useNicknames` adds the account of each row by ID. The
 * same query object goes to the list and to every row, so rows and filter stay in step.
 */
import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { loggedBack } from '@/managers/loggedBack';
import type { SearchCaseParams } from '@/managers/routeParams/tutorsearch';
import { useParams } from '@/managers/useParams';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ButtonReferralScholarship } from '@/marketplace/notices/ButtonReferralScholarship';
import { CLEAR_OF_GIFT } from '@/marketplace/notices/clearOfGift';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { useForgetMarkedOnLeave } from '@/marketplace/tutor/favourites';
import { RowItemTutorInfoLoading } from '@/marketplace/tutor/RowItemTutorInfoLoading';
import { Exam } from '../filter/Exam';
import { useSearch } from '../filter/useSearch';
import { FoundTutor } from './FoundTutor';
import { useFoundTutors } from './useFoundTutors';

/**
 * Made once for the module, so the page gets the same handler on each render.
 */
const leaveByKey = loggedBack('C_Student_SearchTutor_Back');

/** The search for tutors. With other parameters, it starts afresh. */
export const SearchCase = () => {
  const params = useParams<'SearchCase'>();
  useForgetMarkedOnLeave();
  // The key is the content of the parameters, not the object. Equal parameters in a new object
  // keep the page, while any changed value mounts a new one and drops its filter, rows and scroll
  // position.
  return <SearchPage key={JSON.stringify(params)} params={params} />;
};

const SearchPage = ({ params }: { params: SearchCaseParams }) => {
  const page = usePage('S_Student_SearchTutor');
  const referral = useRef<FloatingButtonHandle>(null);
  const list = useRef<FlatList>(null);
  const search = useSearch(params);
  const { query, isPremium } = search;
  const tutors = useFoundTutors(query, params);
  const nicknameOf = useNicknames(
    tutors.rows.map(({ ID }) => ID),
    tutors.rows[0],
  );

  // A new query brings the list back to its top; otherwise its rows would appear at the old scroll
  // position. A time of 0 marks a query that has not been started, and `useFoundTutors` does not
  // fetch for it either.
  useEffect(() => {
    if (query.time > 0) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query]);

  // The mere presence of `params.title` switches to the premium heading; its text is not shown.
  return (
    <Page
      page={page}
      title={t(
        params.title === undefined
          ? 'Tab2_Student.SearchCase.tutorsearch'
          : 'Tab1_Student.StudentSubjectHomePage.premiumsearch',
      )}
      onBackKey={leaveByKey}
    >
      <Exam search={search} />
      <PagedList
        ref={list}
        list={tutors}
        contentContainerStyle={CLEAR_OF_GIFT.floatingBesideEndText}
        placeholder={<RowItemTutorInfoLoading />}
        empty={<EmptyView icon="icon_empty_list" text={t('Tab2_Student.SearchCase.cantfindtutor')} />}
        endText={t('Tab2_Student.SearchCase.nomoretutor')}
        onScrollBeginDrag={() => referral.current?.moveRight()}
        onScrollEndDrag={() => referral.current?.moveLeft()}
      >
        {(tutor, index) => (
          <FoundTutor
            tutor={tutor}
            account={nicknameOf(tutor.ID)}
            index={index}
            query={query}
            isPremium={isPremium}
          />
        )}
      </PagedList>
      <ButtonReferralScholarship ref={referral} page="SearchTutor" />
    </Page>
  );
};
