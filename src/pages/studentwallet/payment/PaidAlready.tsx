import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import {
  type StudentTransaction,
  type StudentTransactionHistoryEntry,
  TransactionStatus,
} from '@/net/records';

/** A payment on the web that was begun and left has no receipt that staff could check. */
const isBeingChecked = ({ Action, Status, Platform }: StudentTransaction): boolean =>
  Action === 'DP' && Status === TransactionStatus.waiting && Platform !== 'AliPayBusiness';

/**
 * Tells a student not to pay again while an earlier payment for these lessons waits for its check. Place it above the
 * payment methods: whoever comes back from one of them has them in sight, not the page's top.
 */
export const PaidAlready = ({ history = [] }: { history?: StudentTransactionHistoryEntry[] }) => {
  const waiting = history.flatMap(({ TransactionStudent }) => TransactionStudent ?? []).find(isBeingChecked);
  if (!waiting) return null;
  return (
    <ButtonsRow size={Sizes.T6} color={Colors.SecondaryOrange} viewStyles={styles.note}>
      {t('Payment.maybePaid', { sum: `$${waiting.Amount}` })}
    </ButtonsRow>
  );
};

const styles = StyleSheet.create({
  note: {
    padding: 12,
    borderWidth: 1,
    borderColor: Colors.SecondaryOrange,
    borderRadius: Sizes.selectorRadius,
  },
});
