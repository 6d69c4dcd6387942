import { reloadAppAsync } from 'expo';

/** Restarts the app. Only what it has stored is left. */
export const restartApp = (): void => void reloadAppAsync();
