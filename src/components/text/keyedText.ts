import type { ReactNode } from 'react';
import { type TextParams, type TranslationKey, t } from '@/i18n/Translations';

/** The text of a component: `tx` is its key in `i18n`; without it `children` are shown. */
export interface KeyedText {
  tx?: TranslationKey;
  txParams?: TextParams;
  children?: ReactNode;
}

export const textOf = ({ tx, txParams, children }: KeyedText): ReactNode => (tx ? t(tx, txParams) : children);
