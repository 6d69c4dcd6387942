/*
 * Copies text through the browser's clipboard, and answers false if that fails.
 */
import { recordCall } from './outsideCalls';

export const copyText = async (text: string): Promise<boolean> => {
  recordCall('clipboard', 'copy', text);
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};
