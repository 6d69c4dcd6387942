/*
 * Shows the case of a quick match and, from a button in the header, a dialog that explains the
 * payment. The page and the dialog open separately: the parent opens the page through `ref`, while
 * the button opens the dialog through a ref of its own. No footer is passed, so the page offers no
 * way to change or confirm the case.
 */
import { type Ref, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { MatchCaseRecord } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { CasePage } from './CasePage';

/** The case of a quick match, with a note on how it is paid. */
export const ModalChatroomSpeedDatingCaseDetail = ({
  data,
  ref,
}: {
  data: MatchCaseRecord;
  ref?: Ref<ModalHandle>;
}) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  // Stays private to this component; the parent's `ref` reaches only the page.
  const dialog = useRef<AlertsModalHandle>(null);
  // The note is handed over as an element when the button is pressed, and the dialog has a single
  // button. The optional call does nothing if the dialog isn't mounted.
  const explain = () =>
    dialog.current?.openModal({
      title: t('Tab1_Tutor.CaseListPage.paymode'),
      content: <PayMode />,
      middleWord: t('General.confirm'),
    });
  return (
    <>
      <CasePage
        isVisible={isOpen}
        data={data}
        onClose={closeModal}
        headerRight={
          <Buttons style={styles.button} onPress={explain}>
            <Icon name="icon_info_orange" size={20} />
            <ButtonsRow size={Sizes.T9} color={Colors.SecondaryOrange} tx="Tab1_Tutor.CaseListPage.paymode" />
          </Buttons>
        }
      />
      <AlertsModal ref={dialog} />
    </>
  );
};

/**
 * Scrolls because the text may be longer than the area it gets. `nestedScrollEnabled` lets it
 * scroll on Android even inside another scrolling view.
 */
const PayMode = () => (
  <ScrollView nestedScrollEnabled style={styles.area} contentContainerStyle={styles.paragraphs}>
    <Paragraph>{t('ModalChatroomSpeedDatingCaseDetail.phrase1')}</Paragraph>
    <Paragraph style={styles.warning}>{t('ModalChatroomSpeedDatingCaseDetail.phrase2')}</Paragraph>
    <Paragraph style={styles.question}>{t('ModalChatroomSpeedDatingCaseDetail.phrase3')}</Paragraph>
    <Paragraph>{t('ModalChatroomSpeedDatingCaseDetail.phrase4')}</Paragraph>
  </ScrollView>
);

/**
 * The area takes half of the screen height, for example 400 of 800. It is worked out once, when
 * the module loads, so it doesn't follow a later change of the screen size.
 */
const styles = StyleSheet.create({
  button: { paddingHorizontal: 8, alignItems: 'center' },
  area: { height: ScreenDimensions.height / 2 },
  paragraphs: { gap: 12 },
  warning: { color: Colors.SecondaryOrange },
  question: { fontWeight: 'bold', textAlign: 'center', color: Colors.Logo },
});
