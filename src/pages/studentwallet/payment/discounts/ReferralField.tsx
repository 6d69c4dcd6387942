/*
 * Renders the input for a referral phone number, with a mark beside it that shows how the check
 * stands. It holds neither the number nor the result: text goes up through onChangeText, leaving
 * the field calls onBlur, and the parent hands back phone and state. Hiding the keyboard blurs the
 * field by code, so that way out ends in the same onBlur.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BoxField } from '@/components/fields/BoxField';
import type { TextFieldHandle } from '@/components/fields/TextField';
import { Spinner } from '@/components/loading/LoadViews';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { SectionTitle } from '../Notes';
import type { ReferralState } from './useDiscount';

/**
 * Only the two settled states have a mark. While 'checking', the spinner takes its place, and
 * 'none' shows nothing.
 */
const MARKS = {
  confirmed: { icon: 'icon_green_tick', label: 'Payment.referralConfirmed' },
  refused: { icon: 'icon_orange_alert', label: 'Payment.referralRefused' },
} as const;

interface ReferralFieldProps {
  phone: string;
  state: ReferralState;
  onChangeText: (text: string) => void;
  onBlur: () => void;
}

/** The phone number of a former student who takes the same course. */
export const ReferralField = ({ phone, state, onChangeText, onBlur }: ReferralFieldProps) => {
  const field = useRef<TextFieldHandle>(null);
  // Android's back button closes the keyboard but keeps the focus. Leave the field, so that its number is checked.
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    // Without the removal, a listener would stay behind after each visit to the page.
    return () => listener.remove();
  }, []);
  return (
    <View>
      <SectionTitle text={t('Payment.referralTitle')} />
      <View style={styles.row}>
        <BoxField
          ref={field}
          placeholder={t('Payment.referralPlaceholder')}
          keyboardType="number-pad"
          returnKeyType="done"
          style={styles.field}
          value={phone}
          onChangeText={onChangeText}
          onBlur={onBlur}
        />
        {state === 'checking' && <Spinner />}
        {(state === 'confirmed' || state === 'refused') && (
          <NamedPicture aria-label={t(MARKS[state].label)}>
            <Icon name={MARKS[state].icon} size={22} />
          </NamedPicture>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1 },
});
