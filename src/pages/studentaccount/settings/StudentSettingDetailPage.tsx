/*
 * Picks the page body by the type in the route's parameters. Each body brings its own Page, so
 * this component adds no frame, and an unknown type ends in an empty page.
 */
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { useParams } from '@/managers/useParams';
import { PasswordPage } from '@/marketplace/account/PasswordPage';
import { StudentPositionView } from './StudentPositionView';
import { StudentProfileView } from './StudentProfileView';

/** One route for three pages: the profile, the wanted tuition and the password. */
export const StudentSettingDetailPage = () => {
  const { type } = useParams<'StudentSettingDetail'>();
  const Body = BODIES[type] ?? Nothing;
  return <Body />;
};

const StudentPassword = () => (
  <PasswordPage
    title={t('Tab4_Student.StudentSettingDetailPage.changepw')}
    backEvent="C_Student_Change_Pwd_Back"
  />
);

/**
 * A component of its own, so its hook runs only when it is the body shown.
 */
const Nothing = () => <Page page={usePage()}>{null}</Page>;

/**
 * The keys are the values callers pass as type, such as "changePassword" from the settings menu.
 */
const BODIES = {
  personal: StudentProfileView,
  position: StudentPositionView,
  changePassword: StudentPassword,
};
