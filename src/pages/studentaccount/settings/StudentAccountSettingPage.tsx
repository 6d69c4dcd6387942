/*
 * Builds the account settings page from three ready-made parts and loads the account data that the
 * first of them, SignInLinks, needs. The other two don't depend on the load, so they show without
 * waiting for it.
 */
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { loggedBack } from '@/managers/loggedBack';
import { DeleteAccount } from '@/marketplace/account/DeleteAccount';
import { LanguageRow } from '@/marketplace/account/LanguageRow';
import { SIGN_IN_FIELDS, SignInLinks } from '@/marketplace/account/SignInLinks';
import { ask, createUniqueID } from '@/net/ask';
import { requests } from '@/net/requests';

const leave = loggedBack('C_Student_Account_Setting_Page_Back');

/** Lets a student link another way to log in, change the language, or delete the account. */
export const StudentAccountSettingPage = () => {
  const page = usePage('S_Student_Account_Setting_Page');
  // The request id is made inside the loader, so each load gets a new one. The answer is a list of
  // which the page uses the first entry, and SignInLinks gets undefined until it arrives.
  const accounts = useLoad(() => ask(requests.getAccountInfo(SIGN_IN_FIELDS, `setting_${createUniqueID()}`)));
  return (
    <Page page={page} title={t('Tab4_Tutor.AccountSettingPage.setting')} onBack={leave}>
      <PageScroll hasMargins={false}>
        <SignInLinks account={accounts.value?.[0]} />
        <LanguageRow />
        <DeleteAccount />
      </PageScroll>
    </Page>
  );
};
