import { File } from 'expo-file-system';

/** What the address of a file on this phone ends in: the text after its last dot, or all of it without one. */
export const readExtension = async (uri: string): Promise<string> => uri.slice(uri.lastIndexOf('.') + 1);

/** In bytes. */
export const readSize = async (uri: string): Promise<number> => new File(uri).size;

/** A file as a part of a form. The phone's `fetch` takes anything that has a name, a type and bytes. */
export const formPart = async (uri: string, name: string, type: string): Promise<Blob> =>
  ({ name, type, bytes: () => new File(uri).bytes() }) as Blob & { name: string };

/** Writes a file to an address and gives the HTTP status. The file goes out from disk, however long a video is. */
export const putFile = async (
  uri: string,
  address: string,
  type: string,
  signal: AbortSignal,
): Promise<number> => {
  const { status } = await new File(uri).upload(address, {
    httpMethod: 'PUT',
    headers: { 'Content-Type': type },
    signal,
    // In the background iOS would wait for a lost connection instead of reporting it.
    sessionType: 'foreground',
  });
  return status;
};
