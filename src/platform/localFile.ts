import { File } from 'expo-file-system';

/**
 * The extension of a file on this phone: the text after the last dot of its address, or the whole address without a
 * dot.
 */
export const readExtension = async (uri: string): Promise<string> => uri.slice(uri.lastIndexOf('.') + 1);

/** The size of a file, in bytes. */
export const readSize = async (uri: string): Promise<number> => new File(uri).size;

/** A file as part of a form. The phone's `fetch` accepts any object with a name, a type and bytes. */
export const formPart = async (uri: string, name: string, type: string): Promise<Blob> =>
  ({ name, type, bytes: () => new File(uri).bytes() }) as Blob & { name: string };

/**
 * Uploads a file to an address and returns the HTTP status. The file is read from disk bit by bit, so that a long
 * video needn't fit into memory.
 */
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
    // A background session of iOS would wait for a lost connection instead of reporting it.
    sessionType: 'foreground',
  });
  return status;
};
