import { setting } from '@/config/settings';

/** Machines for development and tests often have no Chinese letters, so the page asks the local server for some. */
export const loadFonts = (): void => {
  const sheet = document.createElement('link');
  sheet.rel = 'stylesheet';
  sheet.href = `${setting('WEB_HOST')}/fonts.css`;
  document.head.append(sheet);
};
