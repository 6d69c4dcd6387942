/*
 * Picks the page to show from the route's type parameter. Each choice is a component of its own,
 * so the page handle and the screen name of the withdrawal are set up only when that page is
 * shown.
 */
import { HeaderInfoButton } from '@/components/page/HeaderInfoButton';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loggedBack } from '@/managers/loggedBack';
import { useParams } from '@/managers/useParams';
import { PasswordPage } from '@/marketplace/account/PasswordPage';
import { AccountWithdrawalView } from './AccountWithdrawalView';

const text = textsOf('Tab4_Tutor.TutorDetailPage');

/** One route for two pages: the password and the simple withdrawal form. */
export const TutorDetailPage = () => {
  const { type } = useParams<'TutorDetailPage'>();
  if (type === 'changePassword')
    return <PasswordPage title={text('changePassword')} backEvent="C_Tutor_Change_Pwd_Back" />;
  // A type other than the two known ones gives an empty page instead of an error.
  return type === 'withdrawal' ? <WithdrawalPage /> : <Nothing />;
};

/**
 * Calls usePage without a screen name, unlike the withdrawal page.
 */
const Nothing = () => <Page page={usePage()}>{null}</Page>;

const WithdrawalPage = () => {
  const page = usePage('S_Tutor_WD');
  const back = loggedBack('C_Tutor_WD_Back');
  // The reminder only informs: it opens a dialog and leaves the form below, with what was typed,
  // as it is.
  const remind = () => {
    AnalyticsManager.logEvent('C_Tutor_WD_Remind');
    page.openDialog({
      title: text('remind'),
      content: text('afterConfirm'),
      middleWord: t('General.confirm'),
    });
  };
  // The view gets the same page handle as the Page around it, so both work with one page.
  return (
    <Page
      page={page}
      title={text('withdraw')}
      header={{ headerRight: <HeaderInfoButton label={text('remind')} onPress={remind} /> }}
      onBack={back}
    >
      <AccountWithdrawalView page={page} />
    </Page>
  );
};
