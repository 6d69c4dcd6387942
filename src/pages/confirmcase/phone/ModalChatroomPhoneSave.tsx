/*
 * Gives its opener two separate things through one handle: a sheet that shows the number and dials
 * it, and a form that saves it as a contact. `isOpen` governs only the sheet; the form keeps its
 * own state and is reached through a ref. Until the number is there, the sheet shows a substitute
 * text on a disabled row, and the form isn't rendered at all.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { Sizes } from '@/components/Sizes';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { redirectTo } from '@/platform/links';
import { getRelativelyWidth } from '@/tools/layout';
import { COUNTRY_CODE, ContactInput } from './ContactInput';

/**
 * `addContact` is optional in the type, so a caller has to allow for its absence even though the
 * sheet below provides it.
 */
export interface PhoneSheetHandle extends ModalHandle {
  /** Offers to save the number in the address book. */
  addContact?(): void;
}

interface ModalChatroomPhoneSaveProps {
  /** Without the country code; undefined until it has loaded. */
  phoneNumber?: string;
  otherName?: string;
  ref?: Ref<PhoneSheetHandle>;
}

/** The other party's phone number. A tap dials it. */
export const ModalChatroomPhoneSave = ({ phoneNumber, otherName = '', ref }: ModalChatroomPhoneSaveProps) => {
  const [isOpen, setIsOpen] = useState(false);
  // Null as long as there is no number, because the form is rendered only with one.
  const form = useRef<ModalHandle>(null);
  // Goes to the form as well, which calls it after a contact was saved or failed to save. If the
  // sheet was never opened, it changes nothing.
  const closeModal = () => setIsOpen(false);
  useImperativeHandle(ref, () => ({
    openModal: () => setIsOpen(true),
    closeModal,
    // Opens the form without the sheet, which works because the two are siblings. Before the
    // number has loaded, the call does nothing.
    addContact: () => form.current?.openModal(),
  }));
  // Needs a number: without one the link would end in the word "undefined". The row is disabled in
  // that case, so a tap can't get here.
  const makePhoneCall = () => redirectTo(`tel:${COUNTRY_CODE}${phoneNumber}`);
  // An empty string counts as no number, just like undefined: the row is disabled, the substitute
  // text appears and the form is left out.
  return (
    <>
      <Sheet
        isVisible={isOpen}
        cancel={closeModal}
        title={t('Modal.addnewcontact')}
        left={<SheetWord text={t('General.cancel')} onPress={closeModal} />}
      >
        <Buttons disabled={!phoneNumber} style={styles.row} onPress={makePhoneCall}>
          <Icon name="icon_phone_full_gray" size={28} />
          <View style={styles.words}>
            <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} tx="Modal.voice" />
            <ButtonsRow bold={Boolean(phoneNumber)} color={phoneNumber ? Colors.Logo : Colors.RegularGray}>
              {phoneNumber || t('Modal.phoneUnknown')}
            </ButtonsRow>
          </View>
        </Buttons>
      </Sheet>
      {phoneNumber ? (
        <ContactInput ref={form} phoneNumber={phoneNumber} otherName={otherName} closeModal={closeModal} />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    paddingVertical: 18,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
  },
  words: { flex: 1, gap: 2 },
});
