/*
 * Shows pictures in three ways: one at full width, a group of framed ones, and a strip of small
 * ones with a preview. The group builds on Picture, while the strip draws its own images at a
 * fixed height. Addresses serve as React keys in both lists, so they should be unique within a
 * list.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ModalImagePreview } from '@/components/media/ModalImagePreview';
import type { CoursePicture } from '@/net/records';
import { layout } from './layout';
import { words } from './words';

/** `alt` describes the picture. Leave it out when the element around the picture has a label. */
export const Picture = ({ url, aspectRatio, alt = '' }: CoursePicture & { alt?: string }) => (
  <Image
    alt={alt}
    source={url}
    contentFit="contain"
    style={{ width: '100%', aspectRatio: aspectRatio || 1 }}
  />
);

/**
 * A missing list renders nothing. Descriptions count from 1, so the picture at index 0 is read out
 * as number 1.
 */
export const PictureGroup = ({ pictures = [] }: { pictures?: CoursePicture[] }) =>
  pictures.map((picture, place) => (
    <View key={picture.url} style={layout.frame}>
      <Picture {...picture} alt={words('picture', { number: place + 1 })} />
    </View>
  ));

/** Small pictures in a row or a column. A tap enlarges one. */
export const PictureStrip = ({ addresses, isUpright }: { addresses?: string[]; isUpright?: boolean }) => {
  // One preview serves the whole strip, and a tap puts the tapped address in it. Closing changes
  // only `visible` and keeps the address, so the image isn't emptied while the modal goes away.
  const [preview, setPreview] = useState({ visible: false, image: '' });
  if (!addresses?.length) return null;
  const pictures = addresses.map((image, place) => (
    <Buttons
      key={image}
      aria-label={words('picture', { number: place + 1 })}
      onPress={() => setPreview({ visible: true, image })}
    >
      <Image alt="" source={image} contentFit="contain" style={styles.small} />
    </Buttons>
  ));
  return (
    <View style={styles.strip}>
      {isUpright ? (
        pictures
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {pictures}
        </ScrollView>
      )}
      <ModalImagePreview {...preview} onRequestClose={() => setPreview({ ...preview, visible: false })} />
    </View>
  );
};

/**
 * The gap is used twice: between the pictures inside the scrolling row, and in the outer view,
 * where it separates upright pictures.
 */
const styles = StyleSheet.create({
  strip: { gap: 10 },
  small: { minWidth: 216, height: 120, borderRadius: 8 },
});
