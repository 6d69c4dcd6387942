import { setStringAsync } from 'expo-clipboard';

/** True once the text is on the clipboard. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
