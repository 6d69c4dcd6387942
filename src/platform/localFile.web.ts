/**
 * Reads a file chosen in a browser, which has a `blob:` or `data:` address. Its type tells what the extension tells on
 * a phone.
 */
const read = async (uri: string): Promise<Blob> => (await fetch(uri)).blob();

export const readExtension = async (uri: string): Promise<string> =>
  (await read(uri)).type.split('/')[1] ?? '';

export const readSize = async (uri: string): Promise<number> => (await read(uri)).size;

export const formPart = async (uri: string, name: string, type: string): Promise<Blob> =>
  new File([await read(uri)], name, { type });

export const putFile = async (
  uri: string,
  address: string,
  type: string,
  signal: AbortSignal,
): Promise<number> => {
  const body = await read(uri);
  const { status } = await fetch(address, { method: 'PUT', headers: { 'Content-Type': type }, body, signal });
  return status;
};
