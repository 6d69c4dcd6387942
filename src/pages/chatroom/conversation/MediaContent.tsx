/*
 * Draws a message's attachment: a player for a recording, a row to tap for a document, a thumbnail
 * for a photo, or nothing. Taps on a document or photo go through the room, by its pdfReader
 * handle or its urlModalImage state, so no viewer is drawn inside the bubble.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Play } from '@/components/media/Play';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import type { ChatItem } from '../model/items';
import { useRoom } from '../room/Room';
import { roomText } from '../roomText';
import { ChatColors } from './chatColors';

/** Always true: players stop each other, and the recorder stops them all. */
const canPlay = () => true;

/** A photo is kept on disk, so that it is fetched only once. */
const Photo = ({ image }: { image: string }) => {
  const room = useRoom();
  // The icon lies under the image, which fills the same box, so it is what the user sees until the
  // picture is drawn over it.
  return (
    <Buttons
      aria-label={roomText('photo')}
      style={styles.photo}
      onPress={() => room.set({ urlModalImage: image })}
    >
      <Icon name="icon_picture" size={32} color={Colors.LightGray2} />
      <Image source={image} alt="" cachePolicy="disk" contentFit="cover" style={StyleSheet.absoluteFill} />
    </Buttons>
  );
};

/** The recording, document or photo in a bubble. The first two are loaded only when they are tapped. */
export const MediaContent = ({ item: { audio, pdf, image } }: { item: ChatItem }) => {
  const room = useRoom();
  // The order decides when an item holds several: audio comes before pdf, and pdf before image. A
  // recording without a url, or with a duration of 0, falls through to the next check.
  if (audio?.url && audio.duration)
    return (
      <View style={styles.player}>
        <Play url={audio.url} duration={audio.duration} canPlay={canPlay} />
      </View>
    );
  if (pdf?.url && pdf.fileName)
    return (
      <Buttons style={styles.file} onPress={() => room.handles.pdfReader.current?.openModal(pdf.url)}>
        <Icon name="icon_pdf" size={28} />
        <Text numberOfLines={2} style={styles.fileName}>
          {pdf.fileName}
        </Text>
      </Buttons>
    );
  return image ? <Photo key={image} image={image} /> : null;
};

const inBubble = { marginHorizontal: 6, marginVertical: 2, borderRadius: 10, alignItems: 'center' } as const;

/**
 * The player's width is worked out once, when the module loads: 216 on a screen 360 wide. A later
 * change of screen width doesn't reach it.
 */
const styles = StyleSheet.create({
  player: { width: 0.6 * ScreenDimensions.width, paddingRight: 14 },
  file: { ...inBubble, flexDirection: 'row', gap: 8, padding: 10, backgroundColor: Colors.superLightGray },
  fileName: { flexShrink: 1, fontSize: Sizes.T6, color: ChatColors.text },
  photo: {
    ...inBubble,
    width: 150,
    height: 100,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
});
