import type { ComponentType } from 'react';

export interface CardFormProps {
  /** The names of the three fields. */
  labels: { number: string; expiry: string; cvc: string };
  /** Called after each change. The card's data itself never leaves the form. */
  onChange: (isComplete: boolean) => void;
}

export interface CardToken {
  id: string;
  funding: 'Credit' | 'Debit' | 'Prepaid' | 'Unknown';
}

/** `error` is a text of the card service for the user. */
export type CardTokenAnswer = { token: CardToken; error?: undefined } | { token?: undefined; error: string };

export interface CardService {
  CardForm: ComponentType<CardFormProps>;
  /** Makes a token for the card in the form. The form must still be open. */
  createCardToken(): Promise<CardTokenAnswer>;
}
