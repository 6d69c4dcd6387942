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
 * since this app was built.
 */
export const uploadedFile = (address: unknown): string | undefined => {
  const url = readAddress(address);
  return url && (isUpload(url) || url.protocol === 'https:') ? url.href : undefined;
};
