/*
 * Shows chat bots in a web view, either as the support page or as the FAQ page. The role, and for
 * the FAQ also the case type, decides the bot; its address comes from the settings. Both pages
 * hand the web view a list of bots, and that list limits which addresses it may load.
 */
import { StyleSheet } from 'react-native';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { WebPage } from '@/components/page/WebPage';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { showCaseList, showStudentHome } from '@/managers/targets';
import { useParams } from '@/managers/useParams';
import { isTutor, roleName } from '@/session/role';
import { type Bot, faqBotFor, isBotAddress } from './botAddresses';

const SUPPORT_BOTS: Bot[] = ['TUTOR_BOT_PAGE', 'STUDENT_BOT_PAGE'];

/**
 * The bot shown has to be in the list as well, or its own address would fail the check.
 */
const BotView = ({ bot, among }: { bot: Bot; among: readonly Bot[] }) => (
  <WebPage url={setting(bot)} mayLoad={(address) => isBotAddress(address, among)} style={styles.fill} />
);

export const CSSupportChatBotPage = () => {
  const page = usePage(`S_${roleName()}_CSSupport`);
  const back = () => {
    AnalyticsManager.logEvent(`C_${roleName()}_CSSupport_Back`);
    goBack();
  };
  return (
    <Page page={page} title={t('Tab4_Tutor.SeekHelp.seekhelp')} onBack={back} backKeyMode="whileOpen">
      <BotView bot={isTutor() ? 'TUTOR_BOT_PAGE' : 'STUDENT_BOT_PAGE'} among={SUPPORT_BOTS} />
    </Page>
  );
};

/** The chat bot that a chatroom's help button opens. */
export const FAQMain = () => {
  const page = usePage('S_Student_Home_FAQ_Main');
  const { name, caseType } = useParams<'FAQMain'>();
  // A page opened with the name 'FAQMain' goes back one step; with another name or none, closing
  // leads to the case list for tutors and to the home page for students.
  const goHome = isTutor() ? showCaseList : showStudentHome;
  return (
    <Page
      page={page}
      header={{ isShowCrossButton: true, border: false }}
      onBack={name === 'FAQMain' ? goBack : goHome}
    >
      <BotView bot={faqBotFor(isTutor(), caseType)} among={[...SUPPORT_BOTS, 'STUDENT_FAQ_BOT_PAGE']} />
    </Page>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
