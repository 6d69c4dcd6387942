import { findBrowser } from './browser';

/** Unpacks the browser once: workers that did so side by side would start it while another still writes it. */
export const setup = async (): Promise<void> => {
  await findBrowser();
};
