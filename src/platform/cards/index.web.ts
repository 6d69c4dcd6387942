/*
 * Takes both the card form and its tokens from the trial cards.
 */
import { trialCards } from './trialCards';

export const { CardForm, createCardToken } = trialCards;
