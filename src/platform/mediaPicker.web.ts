import type { LibraryOptions, PickedFile } from './mediaPicker';
import { isRefused } from './refusedPermissions.web';

/** Lets the user choose a file of this kind; nothing when the choice is cancelled. */
const chooseFile = (accept = '', capture = ''): Promise<PickedFile | undefined> =>
  new Promise((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, capture });
    input.onchange = () => {
      const file = input.files?.[0];
      resolve(file && { uri: URL.createObjectURL(file), name: file.name, size: file.size });
    };
    input.oncancel = () => resolve(undefined);
    input.click();
  });

export const mediaPicker = {
  requestCamera: async (): Promise<boolean> => !isRefused('camera'),
  requestPhotos: async (): Promise<boolean> => !isRefused('photos'),
  takePhoto: async (_allowsEditing: boolean): Promise<string | undefined> =>
    (await chooseFile('image/*', 'environment'))?.uri,
  pickFromLibrary: async ({ isVideo }: LibraryOptions): Promise<string | undefined> =>
    (await chooseFile(isVideo ? 'video/*' : 'image/*'))?.uri,
  pickFile: (): Promise<PickedFile | undefined> => chooseFile(),
};
