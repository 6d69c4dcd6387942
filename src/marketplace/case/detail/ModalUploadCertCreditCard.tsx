/*
 * Shows a tutor two steps, uploading a certificate and binding a card, and how far they have got.
 * The component holds no state: the flags and the actions come in as props, and a press only calls
 * the caller's function. A finished step turns grey and gets a line saying so above its note. The
 * notes under the second step also depend on the certificate, so `checkCert` changes both halves
 * of the box.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { Sizes } from '@/components/Sizes';
import { AlertBoxStyles } from '@/components/sharedStyles';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';

/**
 * All are optional, so that `CaseDetail` can pass them through from pages that don't use the
 * prompt; it then stays hidden.
 */
export interface ModalUploadCertCreditCardProps {
  showModal?: boolean;
  /** True if a certificate has been uploaded. */
  checkCert?: boolean;
  /**
   * Marks the second step as done and also disables its button. The first step stays pressable
   * after an upload.
   */
  isBindCardOrDeposit?: boolean;
  /**
   * Called when the layer is cancelled. The caller must then set `showModal` to false, since
   * nothing here hides it.
   */
  hideModal?: () => void;
  uploadCert?: () => void;
  bindCard?: () => void;
}

/**
 * The line break belongs to the text, so an unfinished step leaves no blank line above its note.
 */
const completedLine = (isDone?: boolean) => (isDone ? `${t('Modal.completed')}\n` : '');

/** The two steps that a tutor must take before teaching a course, with a tick at those that are done. */
export const ModalUploadCertCreditCard = ({
  showModal = false,
  checkCert,
  isBindCardOrDeposit,
  hideModal,
  uploadCert,
  bindCard,
}: ModalUploadCertCreditCardProps) => (
  <Modals isVisible={showModal} cancel={hideModal} label={t('Modal.tip')} justifyContent="center">
    <View style={[AlertBoxStyles.alertBox, styles.box]}>
      <ButtonsRow role="heading" bold size={Sizes.T2} color={Colors.Logo} textAlign="center" tx="Modal.tip" />
      <ButtonsRow size={Sizes.T5} color={Colors.gray} textAlign="center" tx="Modal.tipcontent" />
      <Step tx="Modal.upload" isDone={checkCert} onPress={uploadCert} />
      <Text style={[styles.note, styles.centred]}>
        {completedLine(checkCert)}
        {t('Modal.tipnote')}
      </Text>
      <Step tx="Modal.bind" isDone={isBindCardOrDeposit} disabled={isBindCardOrDeposit} onPress={bindCard} />
      <Text style={styles.note}>
        {`${completedLine(isBindCardOrDeposit)}${t('Modal.note2')}:\n`}
        {checkCert ? t('Modal.tt3') : <NotesBeforeUpload />}
      </Text>
    </View>
  </Modals>
);

/**
 * Shown until the certificate is uploaded, then replaced by a single text. The nested `Text` lets
 * the orange words run on within the sentence.
 */
const NotesBeforeUpload = () => (
  <Text>
    {`1. ${t('Modal.tt')}\n2.${t('Modal.tt2_1')} `}
    <Text style={styles.orange}>{t('Modal.tt2_2')}</Text>
    {t('Modal.tt2_3')}
  </Text>
);

interface StepProps {
  tx: TranslationKey;
  isDone?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

/**
 * `isDone` affects just the colour and is kept out of the props for `Buttons`. Whether the step
 * can be pressed is up to `disabled`.
 */
const Step = ({ tx, isDone, ...button }: StepProps) => (
  <Buttons style={[styles.step, isDone && styles.done]} {...button}>
    <ButtonsRow color={Colors.white} tx={tx} />
  </Buttons>
);

/**
 * `stretch` makes the buttons as wide as the box.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'stretch', gap: 10, padding: 20 },
  step: {
    height: 44,
    marginTop: 6,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.PrimaryGreen,
  },
  done: { backgroundColor: Colors.LightGray },
  note: { fontSize: Sizes.T8, lineHeight: 18, color: Colors.RegularGray },
  centred: { textAlign: 'center' },
  orange: { color: Colors.SecondaryOrange },
});
