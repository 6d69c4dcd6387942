/*
 * Wraps the card and deposit views in pages: one page for each, and one that shows both as tabs.
 * The views hold the content, while the pages add the title, the support button, the screen's name
 * for usePage and the way back. A closeAction from the route's parameters is run on leaving the
 * single pages.
 */
import { useState } from 'react';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { AppStatusManager } from '@/session/AppStatusManager';
import { leaveWallet } from '../leaveWallet';
import { AccountDepositView } from './AccountDepositView';
import { CardBindingView } from './CardBindingView';

/**
 * A function rather than a constant, so the login state is read at each render. A logged-in tutor
 * on the deposit page gets T_after_login_deposit_findHelp.
 */
const supportHeader = (topic: 'bindcard' | 'deposit') => ({
  headerRight: (
    <ButtonCSSupport
      evenName={`T_${AppStatusManager.isUserLogin() ? 'after' : 'before'}_login_${topic}_findHelp`}
    />
  ),
});

/**
 * Runs the closeAction, if there is one, before going back.
 */
const leaveCard = (closeAction?: () => void) => {
  AnalyticsManager.logEvent('C_Tutor_Bind_CreditCard_Back');
  closeAction?.();
  goBack();
};

export const TutorWalletBindCreditCardPage = () => {
  const page = usePage('S_Tutor_Bind_CreditCard');
  const { closeAction } = useParams<'TutorWalletBindCreditCard'>();
  return (
    <Page
      page={page}
      title={t('Tab4_Tutor.CreditCardPage.BindCard')}
      header={supportHeader('bindcard')}
      onBack={() => leaveCard(closeAction)}
    >
      <CardBindingView page={page} />
    </Page>
  );
};

export const TutorAccountDepositPage = () => {
  const page = usePage('S_Tutor_DP');
  const { closeAction } = useParams<'TutorAccountDeposit'>();
  // Here the wallet is left first and closeAction runs afterwards, the reverse of leaveCard.
  const back = () => {
    leaveWallet();
    closeAction?.();
  };
  return (
    <Page
      page={page}
      title={t('Tab4_Tutor.TutorAccountDeposit.topUp')}
      header={{ ...supportHeader('deposit'), headerTextColor: Colors.Logo }}
      onBack={back}
    >
      <AccountDepositView />
    </Page>
  );
};

/** The two ways to get access to chatrooms, as tabs: a card, or money in the wallet. */
export const TutorWalletBindCardDepositPage = () => {
  const [shown, setShown] = useState('bindcard');
  const isCard = shown === 'bindcard';
  // The name follows the visible tab, so each tab goes by the same name as its single page.
  const page = usePage(isCard ? 'S_Tutor_Bind_CreditCard' : 'S_Tutor_DP');
  // The ids are compared as plain text above and below, so a renamed id must change in all those
  // places.
  const tabs = [
    { id: 'bindcard', name: t('Tab4_Tutor.CreditCardPage.creditCard') },
    { id: 'deposit', name: t('Tab4_Tutor.TutorAccountDeposit.topUp') },
  ];
  return (
    <Page
      page={page}
      title={t('Tab4_Tutor.CreditCardPage.chatRight')}
      header={supportHeader('bindcard')}
      onBackKey={isCard ? leaveCard : leaveWallet}
    >
      <TopTabs tabs={tabs} shown={shown} onPress={setShown} />
      <TabPages tabs={tabs} shown={shown}>
        {(tab) => (tab === 'bindcard' ? <CardBindingView page={page} /> : <AccountDepositView />)}
      </TabPages>
    </Page>
  );
};
