import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { registrationOf } from '@/marketplace/course/registration';
import { type CourseRecord, CourseRegistrationStatus } from '@/net/records';
import { words } from '../common/words';
import { Outcome } from './Outcome';

const getStatusDesp = (course?: CourseRecord): string => {
  const status = course && registrationOf(course)?.Status;
  if (status === CourseRegistrationStatus.registered) return words('registered');
  return status === CourseRegistrationStatus.underReview ? words('underReview') : '';
};

/** Says that a registration is paid, or that its receipt is being checked. */
export const StudentLivePaymentStatusPage = () => {
  const page = usePage();
  const { courseInfo } = useParams<'StudentLivePaymentStatusPage'>();
  return (
    <Page page={page} header={false} footer={<PillButton text={t('General.confirm')} onPress={goBack} />}>
      <Outcome text={getStatusDesp(courseInfo)} />
    </Page>
  );
};
