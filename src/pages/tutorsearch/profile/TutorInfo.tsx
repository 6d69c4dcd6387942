/*
 * Assembles the profile page from the route's params: they decide the title, the header, the
 * loaded profile and which contact bars appear below the body. The same component serves search,
 * applications, recommendations, previews and the example, told apart by flags in those params.
 * The loaded record goes to the header and bars, and the whole profile to the body, which also
 * needs its loading state.
 */
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { SheetWord } from '@/components/sheets/Sheet';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackPast, navigate } from '@/managers/navigation';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { useParams } from '@/managers/useParams';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';
import { ApplicantBar } from '../contact/ApplicantBar';
import { RecommendationBar } from '../contact/RecommendationBar';
import { SearchBar } from '../contact/SearchBar';
import { ProfileBody } from './ProfileBody';
import { profileTitle } from './profileRules';
import { useProfile } from './useProfile';

/**
 * The login comes first, so the role is asked only for someone who is logged in.
 */
const screenName = () => {
  if (!AppStatusManager.getLoginId()) return 'S_Guest_TutorInfo';
  return isTutor() ? 'S_Tutor_TutorInfo' : 'S_Student_TutorInfo';
};

/** A tutor's profile as students see it. */
export const TutorInfo = () => {
  const params = useParams<'TutorInfo'>();
  const { ID = -1, profileType = 'exam', shopping, caseSelection, recommendation, tutorPreview } = params;
  const page = usePage(screenName());
  const profile = useProfile(params);
  // A shared link may lead to a tutor who has left the platform.
  useDeadEnd(page, params.from === 'URL' && profile.isUnknown && t('LiveCourse.noSuchTutor'), goBack);
  // An empty record stands in until the profile has loaded, so the header and the bars can render
  // from the start.
  const tutor = profile.record.value ?? {};
  // The props that the three bars share. Each bar has its own flag, and none of the flags excludes
  // another here.
  const bar = { page, params, tutor, TID: ID, tutorName: profile.name };
  return (
    <Page
      page={page}
      title={profileTitle(params)}
      header={{
        isShowShareButton: !tutorPreview,
        canEarnFee: shopping && AppStatusManager.isUserLogin(),
        tutorID: ID,
        Type: profileType,
        tutorInfo: tutor,
        tutorName: profile.name,
        headerRight: <HeaderAction {...params} />,
      }}
    >
      <ProfileBody profile={profile} params={params} />
      {shopping && <SearchBar {...bar} />}
      {caseSelection && <ApplicantBar {...bar} />}
      {recommendation && <RecommendationBar {...bar} />}
    </Page>
  );
};

/**
 * Picks the word at the right of the header: the example for a tutor's preview, quitting for a
 * recommendation, or nothing.
 */
const HeaderAction = ({
  tutorPreview,
  exampleMode,
  musicMode,
  languageMode,
  recommendation,
  back_key,
}: TutorInfoParams) => {
  // Both flags are needed: tutorPreview hides the share button, and exampleMode keeps the example
  // from offering itself again. The music and language modes are handed on as they are.
  const showExample = () =>
    navigate('TutorInfoExample', {
      exampleMode: true,
      tutorPreview: true,
      musicMode,
      languageMode,
    });
  // Goes back past the screen given by back_key, not just one step.
  const quit = () => {
    AnalyticsManager.logEvent('S_recommendtutors_quit');
    goBackPast(back_key);
  };
  // The preview is tested first, so it wins if recommendation is set as well.
  if (tutorPreview && !exampleMode) return <HeaderWord tx="TutorInfo.example" onPress={showExample} />;
  return recommendation ? <SheetWord isPaired text={t('TutorInfo.quit')} onPress={quit} /> : null;
};
