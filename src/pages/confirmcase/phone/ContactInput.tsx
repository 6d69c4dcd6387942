/*
 * Shows a form with a suggested name and writes name and number to the phone's address book. Each
 * opening sets the name afresh, and the user may edit it before saving. `save` reports the outcome
 * in a dialog on top of the form. A refusal leaves the form open, while closing the dialog for any
 * other outcome closes both the form and the sheet that holds it.
 */
import { type Ref, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { DialogButton } from '@/components/dialogs/DialogButton';
import { DialogTitle } from '@/components/dialogs/DialogParts';
import { TextField } from '@/components/fields/TextField';
import { Modals } from '@/components/layers/Modals';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { refusedDialog } from '@/components/media/refusedDialog';
import { useBusy } from '@/components/page/useBusy';
import { Sizes } from '@/components/Sizes';
import { AlertBoxStyles } from '@/components/sharedStyles';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { saveContact } from '@/platform/addressBook';
import { otherSideWord } from '../sides';

/**
 * Put directly before a number that comes without it: '12345678' becomes '+85212345678'. The phone
 * sheet dials with the same constant, so the saved and the dialled number agree.
 */
export const COUNTRY_CODE = '+852';

interface ContactInputProps {
  /**
   * Without the country code, which `save` and the displayed line add themselves.
   */
  phoneNumber: string;
  otherName: string;
  /** Closes the sheet that holds the form. */
  closeModal: () => void;
  ref?: Ref<ModalHandle>;
}

/** Saves the other party in the phone's address book, under a name that says who they are. */
export const ContactInput = ({ phoneNumber, otherName, closeModal, ref }: ContactInputProps) => {
  const [name, setName] = useState('');
  // Runs on opening, so edits from an earlier opening are lost and a changed `otherName` is picked
  // up.
  const [isOpen, close] = useModalHandle(ref, () => setName(`${otherName} ${otherSideWord()} (TEVRIN)`));
  const [, whileBusy] = useBusy();
  const dialog = useRef<AlertsModalHandle>(null);

  // Tells three outcomes apart: 'refused' has its own dialog and returns early, 'saved' reports
  // success, and whatever else comes back is reported as a failure.
  const save = async () => {
    const phones = [{ label: 'mobile', number: COUNTRY_CODE + phoneNumber }];
    // The whole text goes into the given name, since the form has one field and doesn't split it.
    const outcome = await saveContact({ givenName: name, familyName: '', phones });
    // Nothing here closes the form, so the name is still there when the user comes back from the
    // settings.
    if (outcome === 'refused')
      return dialog.current?.openModal(refusedDialog(t('Modal.contactsRefused'), t('General.goToSetting')));
    dialog.current?.openModal({
      title: t(outcome === 'saved' ? 'Modal.addsuc' : 'Modal.failadd'),
      content: t(outcome === 'saved' ? 'Modal.addcontact' : 'Modal.failaddcontact'),
      middleWord: t('General.confirm2'),
      cancelable: false,
      // Runs after a failure as well as after success, so another try starts by opening the form
      // again.
      cancel: () => {
        close();
        closeModal();
      },
    });
  };
  const title = t('Modal.addnewcontact');
  return (
    <Modals isVisible={isOpen} label={title} cancel={close} justifyContent="center">
      <View style={[AlertBoxStyles.alertBox, styles.card]}>
        <DialogTitle title={title} />
        <View style={styles.line}>
          <Paragraph>{`${t('Modal.name')}: `}</Paragraph>
          <TextField
            aria-label={t('Modal.name')}
            value={name}
            onChangeText={setName}
            style={[styles.field, name === t('Modal.name') && styles.placeholder]}
          />
        </View>
        <Paragraph>{`${t('Modal.tel')}: ${COUNTRY_CODE} ${phoneNumber}`}</Paragraph>
        <View style={styles.line}>
          <View style={styles.half}>
            <DialogButton kind="secondary" word={t('General.cancel')} onPress={close} />
          </View>
          <View style={styles.half}>
            <DialogButton word={t('General.confirm2')} onPress={() => whileBusy(save)} />
          </View>
        </View>
      </View>
      <AlertsModal ref={dialog} />
    </Modals>
  );
};

/**
 * The two halves share the line equally through `flex: 1`. The field takes what its label leaves,
 * and `minWidth: 0` lets it shrink below the width of a long name.
 */
const styles = StyleSheet.create({
  card: { padding: 20, gap: 12, alignItems: 'stretch' },
  line: { flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 40,
    borderBottomWidth: 1,
    borderBottomColor: Colors.LightGray,
    fontSize: Sizes.T5,
    color: Colors.black,
  },
  placeholder: { fontSize: Sizes.T2, color: '#007FFF' },
});
