/*
 * Tells a tutor that the application went out and urges them to bind a card. A remote flag picks
 * one of two reminders, and both open their dialogs through the same page handle, whose
 * AlertsModal is rendered beside them. Once the tutor has left the screen, the wallet is loaded,
 * and if it holds a card when they are back, this screen is replaced by TutorApplyCaseSuccess.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { PillButton } from '@/components/buttons/PillButton';
import { AlertsModal } from '@/components/dialogs/AlertsModal';
import { useLoad } from '@/components/loading/useLoad';
import { SuccessPage } from '@/components/page/SuccessPage';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { SentScene } from '@/img/scenes/ApplicationScenes';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, replace } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { BindCardAdvantages } from '@/marketplace/money/BindCardAdvantages';
import { loadWallet } from '@/marketplace/money/loading';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { getRelativelyHeight } from '@/tools/layout';
import { drawbacksDialog, firstStepDialog, showApplications, text } from './reminderDialogs';
import { Sentence, Stressed } from './Sentence';

const DelayReminder = ({ page }: { page: PageHandle }) => {
  // The amount shows in the sentence outside the new price mode only; a missing parameter reads as
  // $0.
  const { missingBalance = 0 } = useParams<'TutorApplyCaseSuccessRemind'>();
  const bindAndContact = () => {
    AnalyticsManager.logEvent('C_Tutor_ApplySuccess_Remind_Profile');
    page.openDialog(firstStepDialog(page));
  };
  return (
    <SuccessPage title={text('sentsuccess')}>
      <SentScene size={getRelativelyHeight(257)} />
      <Sentence>
        {text('submitted')}
        <Stressed>{text('after8hours')}</Stressed>
        {text('senttostudent')}
        {AppStatusManager.isNewPriceMode()
          ? text('ifbind')
          : `${text('bind')}（$${missingBalance}）${text('after')}`}
        <Stressed>{text('now')}</Stressed>
        {text('sent')}
      </Sentence>
      <PillButton text={text('look')} onPress={showApplications} />
      <PillButton isOutlined color={Colors.Trousers} text={text('bindandcontact')} onPress={bindAndContact} />
    </SuccessPage>
  );
};

const AdvantagesReminder = ({ page }: { page: PageHandle }) => {
  const bindCard = () => {
    AnalyticsManager.logEvent('T_applied_bind_card_new');
    navigate('TutorWalletBindCreditCard');
  };
  // Putting it off doesn't leave the page yet: the dialog first lists the drawbacks, and its right
  // button then goes on to the applications.
  const decideLater = () => {
    AnalyticsManager.logEvent('T_applied_bind_card_later');
    page.openDialog(drawbacksDialog());
  };
  return (
    <SuccessPage title={text('applysuccess')}>
      <SentScene size={getRelativelyHeight(257)} />
      <Sentence>
        {text('bindcardbenfit1')}
        <Stressed>{text('bindcardbenfit2')}</Stressed>
      </Sentence>
      <BindCardAdvantages />
      <PillButton isOutlined text={text('bindcardimmediate')} onPress={bindCard} />
      <PillButton text={text('laterdecide')} onPress={decideLater} />
    </SuccessPage>
  );
};

/** A card sends the application at once. So whoever comes back with one finds the page that says so. */
const useMoveOnWithCard = () => {
  // Setting state during render is allowed here because the `!hasLeft` guard lets it happen once;
  // without the guard React would render in a loop.
  const isFocused = useIsFocused();
  const [hasLeft, setHasLeft] = useState(false);
  if (!isFocused && !hasLeft) setHasLeft(true);
  // Held back until the tutor has been away, so the first showing of the reminder neither loads
  // the wallet nor moves on by itself.
  const { value: wallet } = useLoad(loadWallet, { on: 'focus', enabled: hasLeft });
  // Falsy until the wallet has arrived. The focus check keeps a wallet that loads while another
  // screen is on top from replacing anything.
  const isSent = isFocused && wallet?.isBindCreditCard;
  // Navigation is a side effect, so it waits until after the render. Depending on `isSent` alone,
  // it runs when that value changes and not on every render.
  useEffect(() => {
    if (isSent) replace('TutorApplyCaseSuccess');
  }, [isSent]);
};

/** Shown after the application of a tutor who has neither a card nor the deposit. */
export const TutorApplyCaseSuccessRemind = () => {
  const page = usePage('S_Tutor_ApplySuccess_Remind');
  useMoveOnWithCard();
  const showsAdvantages = AsyncStorageManager.getFirebaseConfig('show_new_apply_case_success_reminder');
  return (
    <>
      {showsAdvantages ? <AdvantagesReminder page={page} /> : <DelayReminder page={page} />}
      <AlertsModal ref={page.dialog} />
    </>
  );
};
