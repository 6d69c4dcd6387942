import { setting } from '@/config/settings';

const readAddress = (address: unknown): URL | undefined =>
  typeof address === 'string' && URL.canParse(address) ? new URL(address) : undefined;

const isUpload = ({ origin, pathname }: URL): boolean =>
  setting('MEDIA_ADDRESSES')
    .split(',')
    .filter(Boolean)
    .some((place) => {
      const folder = new URL(place);
      return folder.origin === origin && pathname.startsWith(folder.pathname);
    });

/**
 * The address of a file in a chat, if the file may be opened: it lies where uploads are kept, or where they may have moved
 * since this app was built. See `needsConsent()` before loading it.
 */
export const uploadedFile = (address: unknown): string | undefined => {
  const url = readAddress(address);
  return url && (isUpload(url) || url.protocol === 'https:') ? url.href : undefined;
};

/**
 * True for a file outside the known places of uploads. It could tell its sender when and from where it is opened, so it
 * is loaded only once the user has asked for it.
 */
export const needsConsent = (address: string): boolean => {
  const url = readAddress(address);
  return url?.protocol === 'https:' && !isUpload(url);
};
