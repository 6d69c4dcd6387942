import { reloadAppAsync } from 'expo';

/** Starts the app anew, with nothing but what it has stored. */
export const restartApp = (): void => void reloadAppAsync();
