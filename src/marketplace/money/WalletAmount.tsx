/*
 * Draws a labelled amount from a wallet that the caller loads, so several of these can share one
 * load. Until there is a value it shows a spinner, or after a failure a line that loads again when
 * pressed.
 */
import { Buttons } from '@/components/buttons/Buttons';
import { Spinner } from '@/components/loading/LoadViews';
import type { Load } from '@/components/loading/useLoad';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import type { Wallet } from './balance';

interface WalletAmountProps {
  wallet: Load<Wallet>;
  shows: 'balance' | 'net';
  label: string;
}

/** One amount of the wallet on the account tab. A debt is red. The amount stays if a later load fails. */
export const WalletAmount = ({ wallet: { value, failed, reload }, shows, label }: WalletAmountProps) => {
  // This tests the wallet and not the amount, so a balance of 0 is shown as $0.
  if (!value)
    return failed ? (
      <Buttons hitSlop={12} onPress={reload}>
        <ButtonsRow
          size={Sizes.T7}
          color={Colors.SecondaryOrange}
        >{`${t('Kit.loadFailed')}，${t('Kit.retry')}`}</ButtonsRow>
      </Buttons>
    ) : (
      <Spinner />
    );
  // The minus goes before the dollar sign: -20 is written as -$20, hence the absolute value below.
  const isDebt = value[shows] < 0;
  return (
    <ButtonsRow size={Sizes.T6} color={Colors.RegularGray}>
      {`${label}: `}
      <Text
        style={{ fontSize: Sizes.T2, fontWeight: 'bold', color: isDebt ? Colors.NotificationRed : BRAND }}
      >
        {`${isDebt ? '-' : ''}$${Math.abs(value[shows])}`}
      </Text>
    </ButtonsRow>
  );
};
