/*
 * Shows the chatroom's rules in a dialog that a tutor can confirm only with the box ticked. The
 * dialog is given finished content, so each change of the box opens it again with new content. The
 * tick is reported to the caller as well, which passes it back as `isTicked` the next time.
 * `onAgreed` runs after a confirmation with the box ticked; cancelling just closes the dialog.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { TickBox } from '@/components/fields/TickBox';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';

const text = textsOf('Tab3_Tutor.Chatroom');

/**
 * Asks a tutor to agree to the chatroom's rules. The page keeps the state of the tick box, so that it is still ticked
 * when the dialog opens again.
 */
export const showTutorUnlockChatroomAgreement = (
  dialog: AlertsModalHandle | null,
  { isTicked: wasTicked, onTick }: { isTicked: boolean; onTick: (isTicked: boolean) => void },
  onAgreed: () => void,
): void => {
  // `isTicked` is fixed for each drawing, and the confirm button of that drawing reads the same
  // value. Without a dialog the optional call skips its arguments too, so nothing is shown and
  // `onAgreed` isn't called.
  const draw = (isTicked: boolean, isMissed: boolean) =>
    dialog?.openModal({
      title: t('Modal.note'),
      content: (
        <View style={styles.note}>
          <Paragraph>{text('tutorChatroomAgreement_Content1')}</Paragraph>
          <Paragraph>
            {text('tutorChatroomAgreement_Content2_pre')}
            <Highlighted>{text('tutorChatroomAgreement_Content2_hl')}</Highlighted>
            {text('tutorChatroomAgreement_Content2_suf')}
          </Paragraph>
          <TickBox
            label={text('tutorChatroomAgree')}
            isTicked={isTicked}
            style={[styles.box, isMissed && styles.missed]}
            onChange={(ticks) => {
              onTick(ticks);
              // Unticking passes `draw(false, true)`, so the red border appears at once and not
              // just after a try to confirm. Ticking passes `draw(true, false)` and removes it.
              draw(ticks, !ticks);
            }}
          />
        </View>
      ),
      padding: false,
      cancelable: false,
      disabledCloseModal: true,
      leftWord: t('General.cancel'),
      leftOnPress: dialog.closeModal,
      rightWord: t('General.confirm2'),
      rightOnPress: () => {
        // Keeps the dialog open and marks the box. The agreement is reached only past this line.
        if (!isTicked) return draw(false, true);
        dialog.closeModal();
        onAgreed();
      },
    });
  // Opens without the red border, even if the box isn't ticked yet.
  draw(wasTicked, false);
};

const styles = StyleSheet.create({
  note: { gap: 12, paddingVertical: 10 },
  box: {
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: Sizes.buttonRadius,
    borderColor: Colors.transparent,
  },
  missed: { borderColor: Colors.NotificationRed },
});
