/*
 * Collects card details, checks them and hands them to the callback. What is typed passes through
 * the formatters of cardRules on its way into the state, so the fields show the grouped text at
 * once. Paying runs cardProblem first: a mistake ends in a toast, and a card without one goes to
 * the callback with the grouping removed. The card's state is emptied only after that.
 */
import { useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { WideButton } from '@/components/buttons/WideButton';
import { showToast } from '@/components/dialogs/showToast';
import { TextField } from '@/components/fields/TextField';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { CARD_BRANDS, CardBrand } from '@/img/CardBrand';
import { useParams } from '@/managers/useParams';
import { serverTime } from '@/platform/clock';
import { leaveWallet } from '../leaveWallet';
import { cardProblem, formatExpiry, formatNumber, getDefaultDollar } from './cardRules';

const text = textsOf('Tab4_Tutor.TutorCreditCardPage');

/**
 * Both the starting state and what the form returns to after the card is handed over.
 */
const NO_CARD = { cardNumber: '', expiredDate: '', cvc: '' };

interface TutorCreditCardPageProps {
  /**
   * Gets the number without spaces, and the month and year as two digits each, such as '03' and
   * '27'.
   */
  callback?: (number: string, month: string, year: string, cvc: string) => void;
}

/** A form for card details. They stay in the page: they are never logged, stored or sent. */
export const TutorCreditCardPage = ({ callback }: TutorCreditCardPageProps) => {
  const page = usePage();
  const { price } = useParams<'TutorCreditCardPage'>();
  // Holds the number and expiry as displayed, with spaces and slash. The rules in cardProblem
  // expect the slash, so the grouping may only be removed after the check.
  const [card, setCard] = useState(NO_CARD);
  const [ownerName, setOwnerName] = useState('');

  const pay = () => {
    const problem = cardProblem(card, serverTime());
    // The problem doubles as a text key, so each key that cardProblem can return needs a text
    // under TutorCreditCardPage.
    if (problem) return showToast(text(problem));
    // '03/27' becomes '03' and '27'. The empty defaults are there for the types: cardProblem has
    // already insisted on MM/YY.
    const [month = '', year = ''] = card.expiredDate.split('/');
    try {
      callback?.(card.cardNumber.replace(/\s/g, ''), month, year, card.cvc);
      // Reached only if the callback didn't throw. Moving it before the call would lose the typed
      // details when the callback fails.
      setCard(NO_CARD);
    } catch {
      // The form keeps the card for another try. Don't report the error, which could contain the card's number.
    }
  };

  const brands = (
    <View style={styles.brands}>
      {CARD_BRANDS.map((brand) => (
        <CardBrand key={brand} brand={brand} />
      ))}
    </View>
  );
  // The number field's limit of 19 characters is 16 digits plus the three spaces that formatNumber
  // puts between groups of four.
  return (
    <Page isForm page={page} title={text('creditCard')} onBack={leaveWallet}>
      <PageScroll contentContainerStyle={styles.body}>
        <LabelValueRow
          bold
          label={text('TopupValue')}
          value={`$${getDefaultDollar(price)}`}
          valueColor={Colors.TitleGreen}
        />
        <LabelValueRow label={text('acceptCCard')} value={brands} />
        <CardField
          label={text('cardNum')}
          placeholder="•••• •••• •••• ••••"
          keyboardType="number-pad"
          maxLength={19}
          value={card.cardNumber}
          onChangeText={(typed) => setCard({ ...card, cardNumber: formatNumber(typed) })}
        />
        <CardField
          label={text('cardHolder')}
          placeholder="e.g. CHAN TAI MAN"
          maxLength={20}
          value={ownerName}
          onChangeText={setOwnerName}
        />
        <View style={styles.pair}>
          <CardField
            label={text('ExpireDate')}
            placeholder="MM/YY"
            maxLength={7}
            value={card.expiredDate}
            onChangeText={(typed) => setCard({ ...card, expiredDate: formatExpiry(typed) })}
          />
          <CardField
            label={text('securityCode')}
            placeholder="•••"
            keyboardType="number-pad"
            maxLength={3}
            value={card.cvc}
            onChangeText={(cvc) => setCard({ ...card, cvc })}
          />
        </View>
        <WideButton buttonType="btn_rectangle_green" buttonText={text('pay')} marginTop={140} onClick={pay} />
      </PageScroll>
    </Page>
  );
};

/**
 * The label serves twice, as visible text and as the input's aria-label. The caller's props are
 * spread first, so the label, autoCorrect and style set here win over them.
 */
const CardField = ({ label, ...input }: TextInputProps & { label: string }) => (
  <View style={styles.field}>
    <ButtonsRow size={Sizes.T7} color={Colors.ContentGray}>
      {label}
    </ButtonsRow>
    <TextField {...input} aria-label={label} autoCorrect={false} style={styles.input} />
  </View>
);

const styles = StyleSheet.create({
  body: { flexGrow: 0, gap: 12 },
  brands: { flexDirection: 'row', gap: 6 },
  pair: { flexDirection: 'row', gap: 20 },
  field: { flexGrow: 1, flexShrink: 1 },
  input: {
    height: 42,
    fontSize: Sizes.T4,
    color: Colors.DarkGray,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
});
