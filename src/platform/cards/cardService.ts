import type { ComponentType } from 'react';

export interface CardFormProps {
  /** What the three fields are called. */
  labels: { number: string; expiry: string; cvc: string };
  /** After each change. What was typed stays inside the form. */
  onChange: (isComplete: boolean) => void;
}

export interface CardToken {
  id: string;
  funding: 'Credit' | 'Debit' | 'Prepaid' | 'Unknown';
}

/** The error is the service's own description, made for the user to read. */
export type CardTokenAnswer = { token: CardToken; error?: undefined } | { token?: undefined; error: string };

export interface CardService {
  CardForm: ComponentType<CardFormProps>;
  /** A token for the card in the form, which must still be drawn when this is called. */
  createCardToken(): Promise<CardTokenAnswer>;
}
