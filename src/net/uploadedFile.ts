import { setting } from '@/config/settings';

/**
 * The address of a file in a chat, if it lies where uploads are kept. A file at any other address could tell its
 * sender when and from where it is opened.
 */
export const uploadedFile = (address: unknown): string | undefined => {
  if (typeof address !== 'string' || !URL.canParse(address)) return undefined;
  const { origin, pathname, href } = new URL(address);
  const isKeptIn = (place: string) => {
    const folder = new URL(place);
    return folder.origin === origin && pathname.startsWith(folder.pathname);
  };
  return setting('MEDIA_ADDRESSES').split(',').filter(Boolean).some(isKeptIn) ? href : undefined;
};
