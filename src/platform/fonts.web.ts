import { setting } from '@/config/settings';

/** Machines for development and tests often have no Chinese font, so the page loads one from the local server. */
export const loadFonts = (): void => {
  const sheet = document.createElement('link');
  sheet.rel = 'stylesheet';
  sheet.href = `${setting('WEB_HOST')}/fonts.css`;
  document.head.append(sheet);
};
