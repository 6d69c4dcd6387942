import type { CardToken, CardTokenAnswer } from './cardService';

/** The digits of the three fields. */
export interface TypedCard {
  number: string;
  expiry: string;
  cvc: string;
}

const TEST_CARDS: Record<string, { brand: string; funding: CardToken['funding'] }> = {
  '4242424242424242': { brand: 'visa', funding: 'Credit' },
  '5555555555554444': { brand: 'mastercard', funding: 'Credit' },
  '378282246310005': { brand: 'amex', funding: 'Credit' },
  '4000056655665556': { brand: 'visa', funding: 'Debit' },
};

export const isComplete = ({ number, expiry, cvc }: TypedCard): boolean =>
  number.length === (number.startsWith('3') ? 15 : 16) &&
  /^(0[1-9]|1[0-2])\d\d$/.test(expiry) &&
  cvc.length >= 3;

/**
 * A token whose id holds the card's data, for the local server; the real one asks the card service for them. A number
 * that isn't a test card is refused.
 */
export const tokenOf = (typed: TypedCard): CardTokenAnswer => {
  if (!isComplete(typed)) return { error: 'Card details not complete' };
  const card = TEST_CARDS[typed.number];
  if (!card) return { error: 'Your card was declined.' };
  const [month, year] = [typed.expiry.slice(0, 2), `20${typed.expiry.slice(2)}`];
  const id = ['tok', card.brand, typed.number.slice(-4), month, year].join('_');
  return { token: { id, funding: card.funding } };
};
