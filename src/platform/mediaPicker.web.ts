/*
 * Lets the user choose files through the browser's own file dialog, and gives them back as object
 * addresses. Pictures pass through `redrawPhotos` on the way, while videos and other files stay as
 * they are. Every choice goes through `chooseFiles`, which first makes sure that no layer of the
 * app is open.
 */
import type { LibraryOptions, PickedFile } from './mediaPicker';
import { redrawPhotos, type ScaledPhoto } from './photoScaling';
import { isRefused } from './refusedPermissions.web';
import { whileSystemScreen } from './systemScreen';

/** Fails if one of the app's layers is open: on an iPhone it would cover the system's screen. */
const checkNothingLiesAbove = async (): Promise<void> => {
  // Gives a layer that is just being closed one frame to leave the page.
  await new Promise(requestAnimationFrame);
  const layers = [...document.querySelectorAll('[aria-modal]')];
  // Layers that are in the page but hidden don't count.
  if (layers.some((layer) => layer.checkVisibility()))
    throw new Error('A layer covers the screen of the system');
};

/** Lets the user choose files of this kind; none when the choice is cancelled. */
const chooseFiles = (accept = '', more: { capture?: string; multiple?: boolean } = {}): Promise<File[]> =>
  whileSystemScreen(async () => {
    await checkNothingLiesAbove();
    return new Promise((resolve) => {
      // A new input for each choice: a reused one would report no change when the same file is
      // chosen again.
      const input = Object.assign(document.createElement('input'), { type: 'file', accept, ...more });
      input.onchange = () => resolve([...(input.files ?? [])]);
      // Without this a cancelled choice would leave the caller waiting for ever.
      input.oncancel = () => resolve([]);
      input.click();
    });
  });

const addressOf = (file: File): string => URL.createObjectURL(file);

const picturesIn = (files: File[]): Promise<ScaledPhoto[]> =>
  redrawPhotos(files.map((file) => ({ uri: addressOf(file), mimeType: file.type })));

/**
 * Cuts the list before redrawing, so at most one picture is worked on; an empty list ends as
 * undefined.
 */
const choosePicture = async (...choice: Parameters<typeof chooseFiles>): Promise<string | undefined> =>
  (await picturesIn((await chooseFiles(...choice)).slice(0, 1)))[0]?.uri;

export const mediaPicker = {
  requestCamera: async (): Promise<boolean> => !isRefused('camera'),
  requestPhotos: async (): Promise<boolean> => !isRefused('photos'),
  takePhoto: (_allowsEditing: boolean): Promise<string | undefined> =>
    choosePicture('image/*', { capture: 'environment' }),
  async pickFromLibrary({ isVideo }: LibraryOptions): Promise<string | undefined> {
    if (!isVideo) return choosePicture('image/*');
    const [file] = await chooseFiles('video/*');
    return file && addressOf(file);
  },
  // The browser's dialog knows no upper limit, so surplus photos are dropped here: with a limit of
  // 3, five chosen files give the first three.
  pickPhotos: async (selectionLimit: number): Promise<ScaledPhoto[]> =>
    picturesIn((await chooseFiles('image/*', { multiple: true })).slice(0, selectionLimit)),
  async pickFile<Refusal extends string>(
    refusalOf: (file: PickedFile) => Refusal | undefined,
  ): Promise<PickedFile | Refusal | undefined> {
    const [file] = await chooseFiles();
    if (!file) return undefined;
    const chosen = { uri: addressOf(file), name: file.name, size: file.size };
    const refusal = refusalOf(chosen);
    // Comes before the redrawing, so no work is spent on a refused picture.
    if (refusal) return refusal;
    const [picture] = file.type.startsWith('image/') ? await picturesIn([file]) : [];
    // The redrawn picture's fields replace those of the chosen file. For other files `picture` is
    // undefined, and spreading it changes nothing.
    return { ...chosen, ...picture };
  },
};
