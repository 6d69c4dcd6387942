/*
 * Builds the options of three dialogs about applying with a pass: what the profile still lacks,
 * whether to chat now, and that the application came too late. Nothing is opened here; the sending
 * code hands each result to a modal's `openModal` and supplies the callbacks that run afterwards.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { OpenChatMethod } from '@/net/records';
import type { ProfileGap } from './profileGaps';

const text = textsOf('Tab2_Tutor.TevrinPassRelated');

export const incompleteProfileDialog = (
  gaps: readonly ProfileGap[],
  editProfile: () => void,
): AlertsModalOptions => ({
  title: t('General.reminder'),
  content: (
    <View style={styles.gaps}>
      <Paragraph>{text('completeProfile')}</Paragraph>
      <Paragraph style={[styles.centred, styles.bold]}>
        {gaps.map((gap) => text(`gaps.${gap}`)).join('\n')}
      </Paragraph>
    </View>
  ),
  width: '90%',
  leftWord: t('General.back'),
  rightWord: t('General.go'),
  rightOnPress: editProfile,
});

/** A tap on a button doesn't close this dialog by itself, so that another dialog can take its place. */
export const passQuestion = (
  method: number,
  passes: number,
  close: () => void,
  chatNow: () => void,
): AlertsModalOptions => ({
  title: text('aware'),
  content: (
    <Paragraph style={styles.centred}>
      {method === OpenChatMethod.pass ? (
        `${text('comfirmUseTevrinPass')}${passes}`
      ) : (
        <>
          {`${text('goUsePriorityPass')} \n`}
          <Highlighted color={Colors.NotificationRed}>{text('goUsePriorityPass2')}</Highlighted>
        </>
      )}
    </Paragraph>
  ),
  disabledCloseModal: true,
  leftWord: t('General.back'),
  leftOnPress: close,
  rightWord: text('chatNow'),
  rightOnPress: () => {
    // Closes first, because `chatNow` may open another dialog in the same modal, as it does when
    // the wallet doesn't cover the deposit. Closing afterwards would shut that one.
    close();
    chatNow();
  },
});

/**
 * After a refused application, `onClose` is the form's `loadOpenChatStatus`, so the ways to open a
 * chat are asked for again.
 */
export const tooLateDialog = (onClose: () => void): AlertsModalOptions => ({
  title: text('aware'),
  content: text('sorryTooSlow'),
  middleWord: t('General.back'),
  cancel: onClose,
});

const styles = StyleSheet.create({
  gaps: { gap: 10 },
  centred: { textAlign: 'center' },
  bold: { fontWeight: 'bold' },
});
