/*
 * Confirms the registration, offers a button to the registered course and suggests the course that
 * follows it. Everything comes from the record in the route parameters, so nothing is loaded here.
 */
import { ButtonText } from '@/components/buttons/ButtonText';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { NextCourseCard } from '../common/CourseCards';
import { layout } from '../common/layout';
import { words } from '../common/words';
import { Outcome } from './Outcome';

/** Confirms a registration that costs nothing. */
export const StudentTutorialSuccessPage = () => {
  const page = usePage();
  const { courseInfo } = useParams<'StudentTutorialSuccessPage'>();
  // Only the code is passed on, not the record this page holds.
  const openCourse = () => navigate('StudentLiveAppliedDetailPage', { CourseCode: courseInfo?.Code });
  // The page sets no back action in its header, which leaves the confirm button as the way on. The
  // card gets an undefined code when there is no next course.
  return (
    <Page page={page} onBack={null} header={{ border: false }}>
      <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
        <Outcome text={words('registered')}>
          <ButtonText text={t('General.confirm')} onPress={openCourse} />
        </Outcome>
        <NextCourseCard Code={courseInfo?.NextCourse} event="CSA_LiveRegisterSuccess_NextCourse" />
      </PageScroll>
    </Page>
  );
};
