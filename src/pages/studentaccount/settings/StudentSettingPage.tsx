/*
 * Draws the settings menu for guests and logged-in students alike, with the login state deciding
 * some of the rows. Each row carries an event name and an action, and the actions that take more
 * than a plain navigation are functions of their own. Going back to the start acts at once,
 * whereas logging out first opens a dialog.
 */
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { AppConstants } from '@/data/AppConstants';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { navigate, openInTab, startOver } from '@/managers/navigation';
import { MenuBlock, MenuRow } from '@/marketplace/account/Menu';
import { WebSocketManager } from '@/net/WebSocketManager';
import { redirectTo } from '@/platform/links';
import { AppStatusManager } from '@/session/AppStatusManager';
import { logoutDialog } from '../logoutDialog';

/**
 * redirectTo tells whether it succeeded, so the mail link is tried only after the first link has
 * failed. Without the await, the promise itself would count as true and the mail link would never
 * be used.
 */
const contactSupport = async () => {
  if (!(await redirectTo(AppConstants.CS_SUPPORT_WHATSAPP))) await redirectTo(AppConstants.CS_SUPPORT_EMAIL);
};

/** Opens the choice of role. The saved login stays, so choosing "student" again logs in at once. */
const backToStart = () => {
  // The login info is reset and the socket told to disconnect before the navigation starts over,
  // so StartPage opens after both calls.
  LoginManager.resetLoginInfo();
  WebSocketManager.disconnectWebSocket();
  startOver('StartPage');
};

/** Opens the page in the account tab, the only one that has it: this menu may be open outside the tabs. */
const changePassword = () =>
  openInTab('AfterLoginStudentMain', 'StudentAccountSummary', {
    screen: 'StudentSettingDetail',
    params: { type: 'changePassword' },
  });

/**
 * The same page serves two routes and works without a login, so anything added here has to suit a
 * guest or be placed behind isLoggedIn.
 */
export const StudentSettingPage = () => {
  const page = usePage('S_Student_Setting');
  // One reading serves both conditions below, so they agree within a render: a student sees the
  // password row and the logout row, while a guest sees no password row and a login row in place
  // of logout.
  const isLoggedIn = AppStatusManager.isUserLogin();
  // The key of the question lies among the tutor's texts, so a change to that text shows in this
  // dialog too. The last argument is a route name, not a text.
  const userLogout = () =>
    page.openDialog(
      logoutDialog(page, 'Tab4_Tutor.TutorAccountSummaryPage.confirmLogout', 'StudentLoginPage'),
    );
  // MenuBlock and MenuRow take text keys, not translated words, which is why t is called for the
  // page title but not for them.
  return (
    <Page page={page} title={t('Tab4_Student.StudentSettingPage.title')}>
      <PageScroll hasMargins={false}>
        <MenuBlock title="Tab4_Student.StudentSettingPage.about">
          <MenuRow
            label="Tab4_Student.StudentSettingPage.aboutus"
            icon="btn_info_blue_green"
            event="C_Student_Setting_AboutUs"
            onPress={() => navigate('AboutUs')}
          />
          <MenuRow
            label="Tab4_Student.StudentSettingPage.commonissue"
            icon="icon_question"
            event="C_Student_Setting_Faq"
            onPress={() => navigate('StudentQA')}
          />
        </MenuBlock>
        <MenuBlock title="Tab4_Student.StudentSettingPage.account">
          {isLoggedIn && (
            <MenuRow
              label="Tab4_Student.StudentSettingPage.changepw"
              icon="icon_lock"
              event="C_Student_Setting_Change_Pwd"
              onPress={changePassword}
            />
          )}
          <MenuRow
            label="Tab4_Student.StudentSettingPage.seek"
            icon="support"
            event="C_Student_Setting_CS_Support"
            onPress={contactSupport}
          />
          <MenuRow
            label="Tab4_Student.StudentSettingPage.backtomain"
            icon="tab_home"
            event="C_Student_Setting_Back_Home"
            onPress={backToStart}
          />
          {isLoggedIn ? (
            <MenuRow
              label="General.logout"
              icon="btn_tab_profile"
              event="C_Student_Setting_Logout"
              onPress={userLogout}
            />
          ) : (
            <MenuRow
              label="General.login"
              icon="btn_tab_profile"
              event="C_Student_Setting_Login"
              onPress={() => navigate('StudentLoginPage')}
            />
          )}
        </MenuBlock>
      </PageScroll>
    </Page>
  );
};
