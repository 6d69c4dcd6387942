import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { redirectTo } from '@/platform/links';
import { getRelativelyWidth } from '@/tools/layout';
import { type ModalHandle, useModalHandle } from '../handle';

export const COUNTRY_CODE = '+852';

interface ModalChatroomPhoneSaveProps {
  /** Without the country code; absent until the server has told it. */
  phoneNumber?: string;
  otherName?: string;
  ref?: Ref<ModalHandle>;
}

/** The other side's phone number, which a tap dials. */
export const ModalChatroomPhoneSave = ({ phoneNumber, ref }: ModalChatroomPhoneSaveProps) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  const makePhoneCall = () => redirectTo(`tel:${COUNTRY_CODE}${phoneNumber}`);
  return (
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
