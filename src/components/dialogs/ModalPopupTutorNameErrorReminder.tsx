/*
 * Shows a warning card with a translated text, a cross and a confirm button. It keeps no state:
 * both controls call `hideModal`, and the card stays until the owner passes a false
 * `modalVisible`. Tapping either one therefore has the same result, and nothing tells the owner
 * which was used.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { Modals } from '../layers/Modals';
import { Sizes } from '../Sizes';
import { AlertBoxStyles } from '../sharedStyles';
import { ButtonsRow } from '../text/ButtonsRow';
import { DialogButton } from './DialogButton';

export interface ModalPopupTutorNameErrorReminderProps {
  modalVisible: boolean;
  /** Must set `modalVisible` to false. */
  hideModal: () => void;
}

/** Tells what a nickname must not contain. Only its cross and its button close it. */
export const ModalPopupTutorNameErrorReminder = ({
  modalVisible,
  hideModal,
}: ModalPopupTutorNameErrorReminderProps) => (
  <Modals
    isVisible={modalVisible}
    cancelable={false}
    disableBack
    justifyContent="center"
    label={t('Modal.remin')}
  >
    <View style={[AlertBoxStyles.alertBox, styles.box]}>
      <View style={styles.title}>
        <Icon name="icon_errorflag_orange" size={20} />
        <ButtonsRow bold color={Colors.SecondaryOrange} tx="Modal.remin" />
      </View>
      <Buttons
        viewStyles={styles.close}
        style={styles.cross}
        aria-label={t('General.close')}
        onPress={hideModal}
      >
        <Icon name="icon_cross" size={18} />
      </Buttons>
      <ButtonsRow size={Sizes.T6} color={Colors.SecondaryOrange} textAlign="center" tx="Modal.tr" />
      <DialogButton word={t('General.confirm')} style={styles.confirm} onPress={hideModal} />
    </View>
  </Modals>
);

/**
 * `close` takes the cross out of the column, so the `gap` of 12 doesn't count it and the title
 * stays at the top. `cross` gives the icon of 18 an area of 44 by 44 to tap. `paddingTop`
 * overrides `padding` for that one side, and `minHeight` lets the card grow with longer
 * translations.
 */
const styles = StyleSheet.create({
  box: { width: getRelativelyWidth(315), minHeight: 150, padding: 20, paddingTop: 16, gap: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  close: { position: 'absolute', top: 4, right: 4 },
  cross: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', opacity: 0.4 },
  confirm: { width: 160, height: 44 },
});
