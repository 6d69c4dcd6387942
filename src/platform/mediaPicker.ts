import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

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

/** The camera, the photo library and the files of the phone. Each brings one item, or nothing when the user cancels. */
export const mediaPicker = {
  requestCamera: async (): Promise<boolean> => (await ImagePicker.requestCameraPermissionsAsync()).granted,
  requestPhotos: async (): Promise<boolean> =>
    (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted,

  takePhoto: async (allowsEditing: boolean): Promise<string | undefined> =>
    addressOf(await ImagePicker.launchCameraAsync({ allowsEditing, quality: QUALITY })),

  pickFromLibrary: async ({ isVideo, ...options }: LibraryOptions): Promise<string | undefined> =>
    addressOf(
      await ImagePicker.launchImageLibraryAsync({
        ...options,
        mediaTypes: isVideo ? 'videos' : 'images',
        quality: QUALITY,
      }),
    ),

  pickFile: async (): Promise<PickedFile | undefined> =>
    (await DocumentPicker.getDocumentAsync()).assets?.[0],
};
