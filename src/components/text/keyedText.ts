import type { ReactNode } from 'react';
import { type TextParams, type TranslationKey, t } from '@/i18n/Translations';

/** What a component shows as its text: a text by key, or else its children. */
export interface KeyedText {
  tx?: TranslationKey;
  txParams?: TextParams;
  children?: ReactNode;
}

export const textOf = ({ tx, txParams, children }: KeyedText): ReactNode => (tx ? t(tx, txParams) : children);
