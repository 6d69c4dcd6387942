import type { LibraryOptions, PickedFile } from './mediaPicker';
import type { ScaledPhoto } from './photoScaling';
import { isRefused } from './refusedPermissions.web';
import { whileSystemScreen } from './systemScreen';

/** Fails if one of the app's layers is open: on an iPhone it would cover the system's screen. */
const checkNothingLiesAbove = async (): Promise<void> => {
  await new Promise(requestAnimationFrame);
  const layers = [...document.querySelectorAll('[aria-modal]')];
  if (layers.some((layer) => layer.checkVisibility()))
    throw new Error('A layer covers the screen of the system');
};

/** Lets the user choose files of this kind; none when the choice is cancelled. */
const chooseFiles = (accept = '', more: { capture?: string; multiple?: boolean } = {}): Promise<File[]> =>
  whileSystemScreen(async () => {
    await checkNothingLiesAbove();
    return new Promise((resolve) => {
      const input = Object.assign(document.createElement('input'), { type: 'file', accept, ...more });
      input.onchange = () => resolve([...(input.files ?? [])]);
      input.oncancel = () => resolve([]);
      input.click();
    });
  });

const chooseFile = async (...choice: Parameters<typeof chooseFiles>): Promise<PickedFile | undefined> => {
  const [file] = await chooseFiles(...choice);
  return file && { uri: URL.createObjectURL(file), name: file.name, size: file.size };
};

const photoIn = async (file: File): Promise<ScaledPhoto> => {
  const { width, height } = await createImageBitmap(file);
  return { uri: URL.createObjectURL(file), width, height };
};

export const mediaPicker = {
  requestCamera: async (): Promise<boolean> => !isRefused('camera'),
  requestPhotos: async (): Promise<boolean> => !isRefused('photos'),
  takePhoto: async (_allowsEditing: boolean): Promise<string | undefined> =>
    (await chooseFile('image/*', { capture: 'environment' }))?.uri,
  pickFromLibrary: async ({ isVideo }: LibraryOptions): Promise<string | undefined> =>
    (await chooseFile(isVideo ? 'video/*' : 'image/*'))?.uri,
  pickPhotos: async (selectionLimit: number): Promise<ScaledPhoto[]> =>
    Promise.all((await chooseFiles('image/*', { multiple: true })).slice(0, selectionLimit).map(photoIn)),
  pickFile: (): Promise<PickedFile | undefined> => chooseFile(),
};
