/*
 * Opens a dialog with three paragraphs about manual matching, unless it has been confirmed before.
 * The promise resolves once the dialog has been opened and does not wait for the tutor's answer.
 */
import { StyleSheet, View } from 'react-native';
import { remembered } from '@/components/dialogs/remembered';
import { Sizes } from '@/components/Sizes';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ManualMatchingFee } from '@/marketplace/case/ManualMatchingTag';
import { MANUAL_TUTOR_NOTICES } from './notices';
import type { Host } from './useHost';

const Reminder = () => (
  <View style={styles.paragraphs}>
    <Paragraph style={styles.text}>{t('ManualMatching.reminder1')}</Paragraph>
    <Paragraph style={styles.text}>{t('ManualMatching.reminder2')}</Paragraph>
    <Paragraph style={styles.text}>
      <ManualMatchingFee />
    </Paragraph>
  </View>
);

/** Shown once, where other rooms show the match flow. */
export const showManualMatchReminder = async (host: Host): Promise<void> => {
  // `MANUAL_TUTOR_NOTICES` takes its keys from `TUTOR_NOTICES`, so confirming here also silences
  // what else is remembered under this key.
  const notice = remembered(MANUAL_TUTOR_NOTICES.keys.matchFlow);
  if (!(await notice.isDue())) return;
  // The dialog is not cancelable, and the mark is set by the button alone. If the page goes away
  // before the press, the reminder stays due.
  host.openDialog({
    content: <Reminder />,
    padding: false,
    cancelable: false,
    middleWord: t('General.confirm'),
    middleStyle: styles.button,
    middleOnPress: notice.neverAgain,
  });
};

const styles = StyleSheet.create({
  paragraphs: { gap: 10 },
  text: { fontSize: Sizes.T4, textAlign: 'left', color: Colors.RegularGray },
  button: { width: 120, height: 45, marginTop: 10, alignSelf: 'center' },
});
