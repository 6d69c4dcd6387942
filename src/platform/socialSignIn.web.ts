import { madeUpSignIns } from './signIn/madeUpIdentities';

export const lacksGoogle = async (): Promise<boolean> => false;

export const { offersSignIn, signInWith } = madeUpSignIns;
