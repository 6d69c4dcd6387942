/*
 * Builds the dialogs that the reminder page opens, along with the text lookup and the jump to the
 * applications that both share. The builders are functions that return plain options, so texts and
 * FAQ answers are read when a dialog is opened. One dialog leads to the card or profile screens
 * and can open a further one about the deposit; the other lists what waiting costs.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { InfoLink } from '@/components/text/InfoLink';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { selectFAQ } from '@/managers/faq';
import { navigate, startOver } from '@/managers/navigation';
import { Stressed } from './Sentence';

export const text = textsOf('Tab1_Tutor.TutorApplyCaseSuccessRemind');

export const showApplications = (): void => startOver('AfterLoginTutorMain', { screen: 'AppHistory' });

/**
 * Several matching FAQ answers are joined with line breaks into one text; if none match, the body
 * is empty.
 */
const depositDialog = (): AlertsModalOptions => ({
  title: text('whybind'),
  width: '90%',
  content: (
    <Text style={styles.text}>
      {selectFAQ({ names: ['depositWhy'], type: 'Tutor' })
        .map(({ answer }) => answer)
        .join('\n')}
    </Text>
  ),
  middleWord: t('General.confirm2'),
});

/**
 * Needs the page handle because its content acts on the dialog it sits in: one link closes it and
 * the other opens the deposit dialog through the same handle.
 */
export const firstStepDialog = (page: PageHandle): AlertsModalOptions => {
  const showAdvantages = () => {
    // This link is part of the content and not one of the dialog's own buttons, so it closes the
    // dialog itself before moving to the next screen.
    page.dialog.current?.closeModal();
    navigate('BindCardAdvantage');
  };
  return {
    title: text('stepfirst'),
    content: (
      <>
        <Buttons aria-label={text('3adv')} onPress={showAdvantages}>
          <Text style={styles.text}>
            {text('student')}
            <Text style={styles.link}>{text('3adv')}</Text>
            {text('pleaseadd_withoutTopUp')}
          </Text>
        </Buttons>
        <InfoLink text={text('whybind_withouTopUp')} onPress={() => page.openDialog(depositDialog())} />
      </>
    ),
    leftWord: text('verify'),
    leftOnPress: () => navigate('TutorEditProfilePage'),
    rightWord: text('add'),
    rightOnPress: () => navigate('TutorWalletBindCreditCard'),
  };
};

/**
 * The text takes the width left beside the icon, so long sentences wrap there and don't push past
 * the edge.
 */
const Drawback = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.drawback}>
    <Icon name={icon} size={40} />
    <Text style={[styles.text, styles.drawbackText]}>{children}</Text>
  </View>
);

/**
 * Going back merely logs the choice, which leaves the tutor on the reminder with its bind button.
 * Confirming logs as well and then starts over at the applications.
 */
export const drawbacksDialog = (): AlertsModalOptions => ({
  title: text('drawback.0'),
  content: (
    <>
      <Drawback icon="clock_8hr">
        {text('drawback.1_1')}
        <Stressed>{text('drawback.1_2')}</Stressed>
        {text('drawback.1_3')}
      </Drawback>
      <Drawback icon="certificate">
        {text('drawback.2_1')}
        <Stressed>{text('drawback.2_2')}</Stressed>
      </Drawback>
      <Drawback icon="calendar_check">
        <Stressed>{text('drawback.3_1')}</Stressed>
        {text('drawback.3_2')}
      </Drawback>
    </>
  ),
  leftWord: t('General.back'),
  leftOnPress: () => AnalyticsManager.logEvent('T_applied_bind_card_later_back'),
  rightWord: text('laterbindcard'),
  // The event is logged before `showApplications` resets the navigation.
  rightOnPress: () => {
    AnalyticsManager.logEvent('T_applied_bind_card_later_confirm');
    showApplications();
  },
});

const styles = StyleSheet.create({
  text: { fontSize: Sizes.T4, lineHeight: 24, color: Colors.ContentGray },
  link: { color: Colors.DeepBlueGree, textDecorationLine: 'underline' },
  drawback: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 8 },
  drawbackText: { flex: 1 },
});
