import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import type { ScaledPhoto } from './photoScaling';
import { whileSystemScreen } from './systemScreen';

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

const QUALITY = 0.7;

const addressOf = ({ assets }: ImagePicker.ImagePickerResult): string | undefined => assets?.[0]?.uri;

const openLibrary = (options: ImagePicker.ImagePickerOptions): Promise<ImagePicker.ImagePickerResult> =>
  whileSystemScreen(() =>
    ImagePicker.launchImageLibraryAsync({
      quality: QUALITY,
      // Otherwise an iPhone returns its own formats, which most browsers can't show.
      preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
      ...options,
    }),
  );

/** The phone's camera, photo library and files. Each function returns one item, or undefined if the user cancels. */
export const mediaPicker = {
  requestCamera: async (): Promise<boolean> => (await ImagePicker.requestCameraPermissionsAsync()).granted,
  requestPhotos: async (): Promise<boolean> =>
    (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted,

  takePhoto: async (allowsEditing: boolean): Promise<string | undefined> =>
    addressOf(
      await whileSystemScreen(() => ImagePicker.launchCameraAsync({ allowsEditing, quality: QUALITY })),
    ),

  pickFromLibrary: async ({ isVideo, ...options }: LibraryOptions): Promise<string | undefined> =>
    addressOf(await openLibrary({ ...options, mediaTypes: isVideo ? 'videos' : 'images' })),

  /** Returns up to `selectionLimit` photos, in the order in which the user chose them. */
  pickPhotos: async (selectionLimit: number): Promise<ScaledPhoto[]> =>
    (await openLibrary({ allowsMultipleSelection: true, orderedSelection: true, selectionLimit })).assets ??
    [],

  pickFile: async (): Promise<PickedFile | undefined> =>
    (await whileSystemScreen(() => DocumentPicker.getDocumentAsync())).assets?.[0],
};
