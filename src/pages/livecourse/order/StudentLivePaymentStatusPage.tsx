/*
 * Shows the state of a registration as read from the course record in the route parameters,
 * without loading anything. The same status picks both the message and where the confirm button
 * leads.
 */
import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { goBack, replace } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { registrationOf } from '@/marketplace/course/registration';
import { CourseRegistrationStatus } from '@/net/records';
import { words } from '../common/words';
import { Outcome } from './Outcome';

const { registered, underReview } = CourseRegistrationStatus;

/** Says that a registration is paid, and leads to the course, or that its receipt is being checked. */
export const StudentLivePaymentStatusPage = () => {
  const page = usePage();
  const { courseInfo } = useParams<'StudentLivePaymentStatusPage'>();
  // Undefined without a course or registration. Then neither message appears and the button goes
  // back.
  const status = courseInfo && registrationOf(courseInfo)?.Status;
  // Replacing this page rather than stacking on it means that going back from the course doesn't
  // return here.
  const goOn = () =>
    status === registered
      ? replace('StudentLiveAppliedDetailPage', { CourseCode: courseInfo?.Code })
      : goBack();
  return (
    <Page page={page} header={false} footer={<PillButton text={t('General.confirm')} onPress={goOn} />}>
      {status === registered && <Outcome text={words('registered')} />}
      {status === underReview && <Outcome text={words('underReview')} />}
    </Page>
  );
};
