import { randomUUID } from 'expo-crypto';
import * as DocumentPicker from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { deviceOS } from './device';
import { readExtension } from './localFile';
import { redrawPhotos, type ScaledPhoto } from './photoScaling';
import { whileSystemScreen } from './systemScreen';
import { eraseVideoFacts } from './videoFacts';

export interface PickedFile {
  uri: string;
  name: string;
  /** In bytes; some files don't say. */
  size?: number;
}

export interface LibraryOptions {
  isVideo: boolean;
  allowsEditing: boolean;
  /** Proportions of the crop, width to height. */
  aspect: [number, number];
}

/** Pictures come as they are, and are compressed when they are drawn anew. */
const PICTURE: ImagePicker.ImagePickerOptions = { mediaTypes: 'images', quality: 1 };

/**
 * Otherwise an iPhone hands over the original, with the parts that the user has cut away. Android phones play this
 * format too.
 */
const VIDEO: ImagePicker.ImagePickerOptions = {
  mediaTypes: 'videos',
  videoExportPreset: ImagePicker.VideoExportPreset.H264_1920x1080,
};

const openLibrary = (options: ImagePicker.ImagePickerOptions): Promise<ImagePicker.ImagePickerResult> =>
  whileSystemScreen(() =>
    ImagePicker.launchImageLibraryAsync({
      // Otherwise an iPhone returns its own formats, which most browsers can't show.
      preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
      ...options,
    }),
  );

const picturesIn = ({ assets }: ImagePicker.ImagePickerResult): Promise<ScaledPhoto[]> =>
  redrawPhotos(assets ?? []);

const pictureIn = async (result: ImagePicker.ImagePickerResult): Promise<string | undefined> =>
  (await picturesIn(result))[0]?.uri;

/** Wipes out where a chosen video was taken. It is the app's own copy. */
const withoutFacts = (uri: string): string => {
  try {
    const file = new File(uri).open();
    eraseVideoFacts(file);
    file.close();
  } catch (error) {
    console.warn('A video may still tell where it was taken', error);
  }
  return uri;
};

const PICTURE_NAME = /\.(?:png|jpe?g)$/i;
const VIDEO_NAME = /\.(?:mp4|m4v|mov)$/i;

/** Judges a file also by its name, since some apps that hand over files don't tell their type. */
const isOf = (
  { name, mimeType }: DocumentPicker.DocumentPickerAsset,
  type: 'image/' | 'video/',
  names: RegExp,
): boolean => mimeType?.startsWith(type) || names.test(name);

/** Copies a file of another app. The copy has a new name with the old ending. */
const ownCopy = async ({ uri, name }: PickedFile): Promise<string> => {
  const copy = new File(Paths.cache, `${randomUUID()}.${await readExtension(name)}`);
  await new File(uri).copy(copy);
  return copy.uri;
};

/**
 * The phone's camera, photo library and files. Each function returns one item, or undefined if the user cancels.
 * Pictures and videos no longer tell where they were taken.
 */
export const mediaPicker = {
  requestCamera: async (): Promise<boolean> => (await ImagePicker.requestCameraPermissionsAsync()).granted,
  requestPhotos: async (): Promise<boolean> =>
    (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted,

  takePhoto: async (allowsEditing: boolean): Promise<string | undefined> =>
    pictureIn(await whileSystemScreen(() => ImagePicker.launchCameraAsync({ ...PICTURE, allowsEditing }))),

  async pickFromLibrary({ isVideo, ...options }: LibraryOptions): Promise<string | undefined> {
    if (!isVideo) return pictureIn(await openLibrary({ ...options, ...PICTURE }));
    const video = (await openLibrary({ ...options, ...VIDEO })).assets?.[0];
    return video && withoutFacts(video.uri);
  },

  /** Returns up to `selectionLimit` photos, in the order in which the user chose them. */
  pickPhotos: async (selectionLimit: number): Promise<ScaledPhoto[]> =>
    picturesIn(
      await openLibrary({
        ...PICTURE,
        allowsMultipleSelection: true,
        orderedSelection: true,
        selectionLimit,
      }),
    ),

  /** Returns a refusal instead of the file if `refusalOf` gives one. */
  async pickFile<Refusal extends string>(
    refusalOf: (file: PickedFile) => Refusal | undefined,
  ): Promise<PickedFile | Refusal | undefined> {
    // On Android the picker itself would copy any file, however large, and the app would stand still meanwhile.
    const copyToCacheDirectory = deviceOS() === 'ios';
    const choice = await whileSystemScreen(() => DocumentPicker.getDocumentAsync({ copyToCacheDirectory }));
    const chosen = choice.assets?.[0];
    const refusal = chosen && refusalOf(chosen);
    if (!chosen || refusal) return refusal;
    const file = copyToCacheDirectory ? chosen : { ...chosen, uri: await ownCopy(chosen) };
    if (isOf(file, 'video/', VIDEO_NAME)) withoutFacts(file.uri);
    if (!isOf(file, 'image/', PICTURE_NAME)) return file;
    const [picture] = await redrawPhotos([file]);
    return { ...file, ...picture };
  },
};
