/*
 * Tries out the clipboard, the photo library, the video picker and the player on the device at
 * hand. Each button awaits a platform call and then shows the outcome as a toast, a row of
 * pictures or a playing video. A picked video goes into state, which mounts the player, and its
 * onPlay raises the counter below it.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { showToast } from '@/components/dialogs/showToast';
import { Colors } from '@/config/Colors';
import { copyText } from '@/platform/clipboard';
import { mediaPicker } from '@/platform/mediaPicker';
import { type LibraryPhoto, photoLibrary } from '@/platform/photoLibrary';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { Result } from './Result';
import { Opener, Section } from './Section';
import { PRICE } from './samples';

export const DeviceSection = () => {
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  // Undefined until a video is picked, and the player is not rendered while this is empty.
  const [video, setVideo] = useState<string>();
  // Counts onPlay calls across videos, since picking another one does not reset it.
  const [plays, setPlays] = useState(0);
  // Access has to be granted before the library is listed. On a refusal the photos already shown
  // stay as they are. The call asks for 4 from position 0, and the pictures share one row in equal
  // widths.
  const showPhotos = async () => {
    if (await photoLibrary.requestAccess()) setPhotos(await photoLibrary.list(0, 4));
  };
  return (
    <Section title="剪貼簿、相簿與播放器">
      <Opener
        word="複製學費"
        onPress={async () => showToast((await copyText(PRICE)) ? '已複製' : '未能複製')}
      />
      <Opener word="最新相片" onPress={showPhotos} />
      <View style={styles.photos}>
        {photos.map(({ id, uri }) => (
          <Image key={id} source={{ uri }} style={styles.photo} />
        ))}
      </View>
      <Opener
        word="試播影片"
        onPress={async () =>
          setVideo(
            await mediaPicker.pickFromLibrary({ isVideo: true, allowsEditing: false, aspect: [16, 9] }),
          )
        }
      />
      {video && <VideoPlayer autoPlay uri={video} style={styles.video} onPlay={() => setPlays(plays + 1)} />}
      <Result text={`已播放 ${plays} 次`} />
    </Section>
  );
};

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', gap: 4 },
  photo: { flex: 1, aspectRatio: 1 },
  video: { height: 180, backgroundColor: Colors.black },
});
