import { setting } from '@/config/settings';
import type { CardService } from './cardService';
import { stripeCards } from './stripeCards';

export type { CardFormProps, CardToken, CardTokenAnswer } from './cardService';

/** The condition is spelled out so that the bundler leaves the test cards out of a release. */
export const { CardForm, createCardToken }: CardService =
  process.env.EXPO_PUBLIC_DEV_HANDLES === 'true' && !setting('STRIPE_PUBLIC_KEY')
    ? require('./trialCards').trialCards
    : stripeCards;
