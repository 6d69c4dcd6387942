import { isSetUp } from '@/config/providers';
import type { CardService } from './cardService';
import { stripeCards } from './stripeCards';

export type { CardFormProps, CardToken, CardTokenAnswer } from './cardService';

/**
 * `hasDevHandles` isn't used here: only with the condition written out does the bundler leave the test cards out of a
 * release.
 */
const withoutProvider: CardService =
  process.env.EXPO_PUBLIC_DEV_HANDLES === 'true'
    ? require('./trialCards').trialCards
    : { CardForm: () => null, createCardToken: async () => ({ error: 'Card payments are not set up' }) };

export const { CardForm, createCardToken } = isSetUp('Stripe') ? stripeCards : withoutProvider;
