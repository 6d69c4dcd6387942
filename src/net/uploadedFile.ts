import { setting } from '@/config/settings';

/**
 * The address of a file that someone sent, if it lies where uploads are kept. From any other address its sender could
 * learn when and from where it is read.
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
