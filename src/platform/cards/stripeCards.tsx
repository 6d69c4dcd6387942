/*
 * Lets Stripe's own field take the card and turns it into a token. The form starts the library
 * first and then reports only whether the card is complete. `createCardToken` is given no card
 * data, since the library takes it from the field on the page.
 */
import { CardField, createToken, initStripe } from '@stripe/stripe-react-native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { reportError } from '../crashReports';
import type { CardFormProps, CardService } from './cardService';

const CARD_STYLE = {
  backgroundColor: Colors.white,
  borderColor: Colors.TagBorderGrey,
  borderWidth: 1,
  borderRadius: 8,
  textColor: Colors.DarkGray,
  placeholderColor: Colors.RegularGray,
};

/**
 * Starts Stripe when the form opens. If that waited until the card is sent, the form could be closed before the token
 * is made.
 */
const CardForm = ({ labels: { number, expiry, cvc }, onChange }: CardFormProps) => {
  const [isStarted, setIsStarted] = useState(false);
  useEffect(() => {
    // If the start fails, the error is reported and the empty box stays.
    initStripe({ publishableKey: setting('STRIPE_PUBLIC_KEY') }).then(() => setIsStarted(true), reportError);
  }, []);
  // The box has the field's size, so the page doesn't jump when the field appears.
  if (!isStarted) return <View style={styles.field} />;
  return (
    <CardField
      aria-label={number}
      postalCodeEnabled={false}
      placeholders={{ number, expiration: expiry, cvc }}
      cardStyle={CARD_STYLE}
      style={styles.field}
      onCardChange={({ complete }) => onChange(complete)}
    />
  );
};

export const stripeCards: CardService = {
  CardForm,
  async createCardToken() {
    const { token, error } = await createToken({ type: 'Card' });
    if (error) return { error: error.localizedMessage ?? error.message };
    // A token that comes without card details still counts, with its funding as `Unknown`.
    return { token: { id: token.id, funding: token.card?.funding ?? 'Unknown' } };
  },
};

const styles = StyleSheet.create({ field: { width: '100%', height: 50 } });
