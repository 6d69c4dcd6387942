/*
 * Builds the disclaimer dialog for manually matched cases and remembers when it need not return.
 * The stored notice is asked first; if it is due, the dialog opens, and the state of its box is
 * carried out to the confirm button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { remembered } from '@/components/dialogs/remembered';
import { TickBox } from '@/components/fields/TickBox';
import { Paragraph } from '@/components/text/Paragraph';
import { t } from '@/i18n/Translations';
import { ManualMatchingFee } from '@/marketplace/case/ManualMatchingTag';

const notice = remembered('NEVER_SHOW_TUTOR_REMINDER_MANUAL_MATCH');

const Notice = ({ onTick }: { onTick: (isTicked: boolean) => void }) => {
  const [isTicked, setIsTicked] = useState(false);
  return (
    <View style={styles.notice}>
      <Paragraph>{t('Tab3_Tutor.TutorCaseInfo.manualWhat')}</Paragraph>
      <Paragraph>{t('Tab3_Tutor.TutorCaseInfo.manualHow')}</Paragraph>
      <Paragraph>
        <ManualMatchingFee />
      </Paragraph>
      <TickBox
        label={t('Tab3_Tutor.TutorCaseInfo.dunshow')}
        isTicked={isTicked}
        onChange={(ticked) => {
          setIsTicked(ticked);
          onTick(ticked);
        }}
      />
    </View>
  );
};

/** Explains a case that customer service matches, until the tutor has confirmed it with the box ticked. */
export const showManualCaseDisclaimer = async (
  openDialog: (options: AlertsModalOptions) => void,
): Promise<void> => {
  if (!(await notice.isDue())) return;
  // The confirm handler lives outside Notice and cannot read its state, so the tick is mirrored in
  // this variable. Each call starts with it unticked, like the box itself.
  let isChecked = false;
  const onTick = (isTicked: boolean) => {
    isChecked = isTicked;
  };
  openDialog({
    content: <Notice onTick={onTick} />,
    padding: false,
    cancelable: false,
    middleWord: t('General.confirm'),
    // Ticking alone stores nothing. Confirming with an empty box leaves the notice due, so it
    // comes up again next time.
    middleOnPress: () => isChecked && notice.neverAgain(),
  });
};

const styles = StyleSheet.create({ notice: { gap: 10, paddingTop: 6 } });
