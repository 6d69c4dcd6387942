import { AssetField, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';

export interface LibraryPhoto {
  id: string;
  uri: string;
  width: number;
  height: number;
}

/** The phone's own photos, for a picker that the app draws itself. */
export const photoLibrary = {
  requestAccess: async (): Promise<boolean> => (await requestPermissionsAsync(false, ['photo'])).granted,

  /** The newest photos first, without the first `skip`. Fewer than `count` mean that there are no more. */
  async list(skip: number, count: number): Promise<LibraryPhoto[]> {
    const assets = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .offset(skip)
      .limit(count)
      .exe();
    return Promise.all(
      assets.map(async (asset) => {
        const { id, uri, width, height } = await asset.getInfo();
        return { id, uri, width, height };
      }),
    );
  },
};
