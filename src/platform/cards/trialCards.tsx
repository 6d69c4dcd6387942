/*
 * Draws the three fields of a card form and makes a token from what was typed, without asking a
 * card service. Each change of text goes through `take`, which puts the digits into the form's
 * state for display and into the module's `inForm`, from which `createCardToken` reads them later.
 * Forms shown at the same time would therefore share their digits.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { recordCall } from '../outsideCalls';
import type { CardFormProps, CardService } from './cardService';
import { isComplete, type TypedCard, tokenOf } from './testCards';

const EMPTY: TypedCard = { number: '', expiry: '', cvc: '' };

/**
 * The digits 1227 are shown as 12/27. The separator appears only with the digit after it, so
 * deleting never gets stuck on it.
 */
const FIELDS = {
  number: { digits: 16, groups: /\d{1,4}/g, between: ' ' },
  expiry: { digits: 4, groups: /\d{1,2}/g, between: '/' },
  cvc: { digits: 4, groups: /\d+/g, between: '' },
};

/**
 * Kept outside the component because `createCardToken` gets no arguments and can't reach the
 * form's state.
 */
let inForm = EMPTY;

const CardForm = ({ labels, onChange }: CardFormProps) => {
  const [card, setCard] = useState(EMPTY);
  useEffect(
    () => () => {
      // After the form has gone, a token is refused as not complete.
      inForm = EMPTY;
    },
    [],
  );
  const field = (name: keyof TypedCard) => {
    const { digits, groups, between } = FIELDS[name];
    const take = (text: string) => {
      // Strips the separators that the display added, before the digits are counted.
      inForm = { ...inForm, [name]: text.replace(/\D/g, '').slice(0, digits) };
      setCard(inForm);
      onChange(isComplete(inForm));
    };
    return (
      <TextInput
        allowFontScaling={false}
        aria-label={labels[name]}
        placeholder={labels[name]}
        placeholderTextColor={Colors.RegularGray}
        inputMode="numeric"
        autoComplete="off"
        style={styles.field}
        value={card[name].match(groups)?.join(between) ?? ''}
        onChangeText={take}
      />
    );
  };
  return (
    <View style={styles.form}>
      <View style={styles.row}>{field('number')}</View>
      <View style={styles.row}>
        {field('expiry')}
        {field('cvc')}
      </View>
    </View>
  );
};

/** Replaces the card service during development. It accepts the numbers of `testCards.ts`. */
export const trialCards: CardService = {
  CardForm,
  async createCardToken() {
    recordCall('cardPayments', 'createToken');
    return tokenOf(inForm);
  },
};

const styles = StyleSheet.create({
  form: { width: '100%', gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 50,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.TagBorderGrey,
    fontSize: 16,
    color: Colors.DarkGray,
    backgroundColor: Colors.white,
  },
});
