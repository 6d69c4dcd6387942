import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';
import type { VerificationStatus } from '@/net/records';
import { UNDER_REVIEW } from './tutorFacts';

export interface VerificationBadgeProps {
  /** The platform's status, or just whether something is verified. */
  status?: VerificationStatus | boolean;
  /** Shows a failed review as failed. Otherwise it reads "not verified". */
  tellsFailure?: boolean;
}

const wordOf = (status: number, tellsFailure?: boolean): TranslationKey => {
  if (status === 1) return 'General.verified';
  if (status === UNDER_REVIEW) return 'General.pending';
  return tellsFailure && status > UNDER_REVIEW ? 'General.vfail' : 'General.notVerified';
};

/** A filled badge for what the platform has verified, an orange outline for anything else. */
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
