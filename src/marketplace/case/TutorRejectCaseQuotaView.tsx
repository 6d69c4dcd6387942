/*
 * Puts a notice about the refusal limit in front of a tutor's refusal when `refusalCounts` says
 * that it counts. The caller's `askReason` then carries on, and learns from its argument whether
 * the refusal counts. Nothing is sent or stored here: the quota is only read from the tutor's
 * record and displayed.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { type RefusedCase, type RefusingTutor, refusalCounts } from './refusalQuota';

/**
 * Shows 0 refusals left when the tutor's record has no quota.
 */
export const TutorRejectCaseQuotaView = ({ caseRejectQuote = 0 }: { caseRejectQuote?: number }) => (
  <View style={styles.note}>
    <Text style={styles.text}>
      {t('TutorRejectCaseQuotaView.limit_pre')}
      <Text style={styles.bold}>{t('TutorRejectCaseQuotaView.limit_hl')}</Text>
    </Text>
    {(['exempt', 'advice'] as const).map((paragraph) => (
      <Text key={paragraph} style={styles.text}>
        {t(`TutorRejectCaseQuotaView.${paragraph}_pre`)}
        <Text style={styles.orange}>{t(`TutorRejectCaseQuotaView.${paragraph}_hl`)}</Text>
        {t(`TutorRejectCaseQuotaView.${paragraph}_suf`)}
      </Text>
    ))}
    <Text style={styles.text}>{t('TutorRejectCaseQuotaView.left', { value: caseRejectQuote })}</Text>
  </View>
);

/**
 * Begins a refusal. If it would count against the tutor's monthly limit, the tutor is told so first and can still
 * stop. Then `askReason` is called, which may use the same dialog.
 */
export const beginRefusal = (
  dialog: Pick<AlertsModalHandle, 'openModal' | 'closeModal'> | null,
  refused: RefusedCase,
  tutor: RefusingTutor | undefined,
  askReason: (isTutorRejectCount: boolean) => void,
): void => {
  // A refusal that doesn't count goes straight on, in the same call and without touching the
  // dialog.
  if (!refusalCounts(refused, tutor)) {
    askReason(false);
    return;
  }
  // `askReason` is reached only through the right button; cancelling just closes the dialog.
  dialog?.openModal({
    title: t('Modal.note'),
    content: <TutorRejectCaseQuotaView caseRejectQuote={tutor?.CaseRejectQuote} />,
    padding: false,
    cancelable: false,
    disabledCloseModal: true,
    leftWord: t('General.cancel'),
    leftOnPress: dialog.closeModal,
    rightWord: t('Tab3_Tutor.Chatroom.refusetutorial'),
    // Closes first, because `askReason` may open the same dialog again, and a later close would
    // shut that one.
    rightOnPress: () => {
      dialog.closeModal();
      askReason(true);
    },
  });
};

const styles = StyleSheet.create({
  note: { gap: 12, paddingVertical: 12 },
  text: { fontSize: Sizes.T6, lineHeight: 21, color: Colors.ContentGray },
  bold: { fontWeight: 'bold' },
  orange: { color: Colors.SecondaryOrange },
});
