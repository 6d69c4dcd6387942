import { AssetField, addListener, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';
import { redrawPhotos, type ScaledPhoto } from './photoScaling';

/** A photo in the library. Its file may have to be fetched from the user's cloud, so it is read only once it is chosen. */
export interface LibraryPhoto extends ScaledPhoto {
  id: string;
}

/** An iPhone's own photos, for a picker that the app draws itself. */
export const photoLibrary = {
  requestAccess: async (): Promise<boolean> => (await requestPermissionsAsync(false, ['photo'])).granted,

  /** The newest photos first, without the first `skip`. Fewer than `count` mean that there are no more. */
  async list(skip: number, count: number): Promise<LibraryPhoto[]> {
    const photos = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .offset(skip)
      .limit(count)
      .exeForMetadata();
    // The id is an address that an iPhone's picture views can load in any size.
    return photos.map(({ id, width, height }) => ({ id, uri: id, width: width ?? 0, height: height ?? 0 }));
  },

  /** Calls the listener when photos have come or gone, also because the user lets the app see others. */
  onChange(listener: () => void): () => void {
    const subscription = addListener(listener);
    return () => subscription.remove();
  },

  /** Reads the chosen photos. They no longer tell where they were taken. */
  read: (photos: readonly LibraryPhoto[]): Promise<ScaledPhoto[]> => redrawPhotos(photos),
};
