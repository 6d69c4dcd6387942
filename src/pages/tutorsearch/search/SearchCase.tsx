import { useRef } from 'react';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import type { SearchCaseParams } from '@/managers/routeParams/tutorsearch';
import { useParams } from '@/managers/useParams';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ButtonReferralScholarship } from '@/marketplace/notices/ButtonReferralScholarship';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { useForgetMarkedOnLeave } from '@/marketplace/tutor/favourites';
import { RowItemTutorInfo } from '@/marketplace/tutor/RowItemTutorInfo';
import { RowItemTutorInfoLoading } from '@/marketplace/tutor/RowItemTutorInfoLoading';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Exam } from '../filter/Exam';
import { useSearch } from '../filter/useSearch';
import { NewCaseBanner } from './NewCaseBanner';
import { profileParams } from './searchRequest';
import { useFoundTutors } from './useFoundTutors';

const ROWS_BETWEEN_BANNERS = 15;

const logRow = (index: number, isPremium: boolean) => {
  const isGuest = !AppStatusManager.isUserLogin();
  const [event, numbered] =
    isPremium && !isGuest
      ? ['C_Student_PremiumTutor_Item', 10]
      : [`C_${isGuest ? 'Guest_' : ''}Student_SearchTutor_Item`, 20];
  AnalyticsManager.logEvent(event, { index });
  if (index < numbered) AnalyticsManager.logEvent(`${event}${index + 1}`);
};

const leaveByKey = () => {
  AnalyticsManager.logEvent('C_Student_SearchTutor_Back');
  goBack();
};

/** The search for tutors. It starts afresh when it is opened for something else. */
export const SearchCase = () => {
  const params = useParams<'SearchCase'>();
  useForgetMarkedOnLeave();
  return <SearchPage key={JSON.stringify(params)} params={params} />;
};

const SearchPage = ({ params }: { params: SearchCaseParams }) => {
  const page = usePage('S_Student_SearchTutor');
  const referral = useRef<FloatingButtonHandle>(null);
  const search = useSearch(params);
  const { query, filter, isPremium } = search;
  const tutors = useFoundTutors(query, params);
  const nicknameOf = useNicknames(
    tutors.rows.map(({ ID }) => ID),
    tutors.rows[0],
  );

  const switchToTutorInfo = (ID: number, index: number) => {
    logRow(index, isPremium);
    navigate('TutorInfo', { ...profileParams(filter, isPremium), ID, tutorName: nicknameOf(ID)?.Nickname });
  };

  return (
    <Page
      page={page}
      title={t(
        params.title === undefined
          ? 'Tab2_Student.SearchCase.tutorsearch'
          : 'Tab1_Student.HomePage.premiumsearch',
      )}
      onBackKey={leaveByKey}
    >
      <Exam search={search} />
      <PagedList
        list={tutors}
        placeholder={<RowItemTutorInfoLoading />}
        empty={<EmptyView icon="icon_empty_list" text={t('Tab2_Student.SearchCase.cantfindtutor')} />}
        endText={t('Tab2_Student.SearchCase.nomoretutor')}
        onScrollBeginDrag={() => referral.current?.moveRight()}
        onScrollEndDrag={() => referral.current?.moveLeft()}
      >
        {(tutor, index) => (
          <>
            {!isPremium && index > 0 && index % ROWS_BETWEEN_BANNERS === 0 && <NewCaseBanner />}
            <RowItemTutorInfo
              item={tutor}
              name={nicknameOf(tutor.ID)?.Nickname}
              LastLogin={nicknameOf(tutor.ID)?.LastLogin}
              currentFilter={filter}
              time={query.time}
              isPremiumTutor={isPremium}
              onPress={(ID) => switchToTutorInfo(ID, index)}
            />
          </>
        )}
      </PagedList>
      <ButtonReferralScholarship ref={referral} page="SearchTutor" />
    </Page>
  );
};
