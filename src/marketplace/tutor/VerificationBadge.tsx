import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';
import type { VerificationStatus } from '@/net/records';

export const UNDER_REVIEW = 2;

export interface VerificationBadgeProps {
  /** A status of the platform, or plainly whether something is verified. */
  status?: VerificationStatus | boolean;
  /** Tells a failed review from one that never took place. */
  tellsFailure?: boolean;
}

const wordOf = (status: number, tellsFailure?: boolean): TranslationKey => {
  if (status === 1) return 'General.verified';
  if (status === UNDER_REVIEW) return 'General.pending';
  return tellsFailure && status > UNDER_REVIEW ? 'General.vfail' : 'General.notVerified';
};

/** Filled for what the platform has verified, an orange outline for everything else. */
export const VerificationBadge = ({ status = 0, tellsFailure }: VerificationBadgeProps) => {
  const isVerified = Number(status) === 1;
  return (
    <ButtonsRow
      bold
      size={Sizes.T9}
      color={isVerified ? Colors.white : Colors.SecondaryOrange}
      viewStyles={[styles.pill, isVerified && styles.verified]}
      tx={wordOf(Number(status), tellsFailure)}
    />
  );
};

const styles = StyleSheet.create({
  pill: {
    height: 20,
    paddingHorizontal: 8,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: Colors.SecondaryOrange,
    justifyContent: 'center',
  },
  verified: { borderColor: Colors.Logo, backgroundColor: Colors.Logo },
});
