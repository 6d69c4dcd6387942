/*
 * Uses the made-up identities for each sign-in service in a browser.
 */
import { madeUpSignIns } from './signIn/madeUpIdentities';

export const { offersSignIn, signInWith } = madeUpSignIns;
