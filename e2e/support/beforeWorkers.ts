import { findBrowser } from './browser';

/**
 * Unpacks the browser before the workers start. Otherwise one worker could start it while another is still unpacking.
 */
export const setup = async (): Promise<void> => {
  await findBrowser();
};
