/*
 * Shows a post's photos as a swipeable strip with a counter, and the tapped photo in a zoomable
 * full-screen viewer. The strip keeps the current place, which decides where the viewer starts or
 * which single photo it gets. The viewer keeps its own zoom state, so that a drag moves within an
 * enlarged picture instead of turning the page. A separate back button is meant to lie over the
 * photos.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { Carousel } from '@/components/lists/Carousel';
import { ZoomablePicture } from '@/components/media/ModalImagePreview';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { goBack } from '@/managers/navigation';
import { ScreenDimensions } from '@/platform/screen';

const { width } = ScreenDimensions;
const SHADE = '#00000070';

interface PagedPhoto {
  /**
   * Also serves as the React key in the strip, so the photos of one post need different addresses.
   */
  address: string;
  /** Fills the whole width and cuts off what is too high. */
  isCut?: boolean;
}

interface PhotoPagerProps {
  photos: readonly PagedPhoto[];
  height: number;
  /** True when the full-screen view pages through all photos, instead of showing only the one that was tapped. */
  viewsAll: boolean;
  /**
   * Gets the place counted from 0, while the counter on screen starts at 1: place 0 of 3 photos
   * reads "1/3".
   */
  onTurn?: (place: number) => void;
  onOpen?: () => void;
}

/** A post's photos to swipe through, with their counter. A tap opens them in full screen. */
export const PhotoPager = ({ photos, height, viewsAll, onTurn, onOpen }: PhotoPagerProps) => {
  // Shared by the counter and the viewer. With `viewsAll` the viewer gets all photos and starts at
  // this place. Otherwise it gets a list of one: at place 2 of 5 that is `slice(2, 3)`, with 0 as
  // its start.
  const [place, setPlace] = useState(0);
  const [isViewing, setIsViewing] = useState(false);
  const turn = (shown: number) => {
    setPlace(shown);
    onTurn?.(shown);
  };
  // The callback runs before the viewer is shown, so the parent hears of the tap first.
  const open = () => {
    onOpen?.();
    setIsViewing(true);
  };
  return (
    <View style={[styles.area, { height }]}>
      <Carousel dots="none" onTurn={turn}>
        {photos.map(({ address, isCut }, index) => (
          <Buttons
            key={address}
            class="TouchableWithoutFeedback"
            aria-label={t('SharedPosts.picker.photo', { place: index + 1 })}
            onPress={open}
          >
            <Image source={address} alt="" contentFit={isCut ? 'cover' : 'contain'} style={{ height }} />
          </Buttons>
        ))}
      </Carousel>
      {photos.length > 1 && <Text style={styles.counter}>{`${place + 1}/${photos.length}`}</Text>}
      <ModalZoomImageList
        isVisible={isViewing}
        photos={viewsAll ? photos : photos.slice(place, place + 1)}
        start={viewsAll ? place : 0}
        onClose={() => setIsViewing(false)}
      />
    </View>
  );
};

/** The back button of a page that starts with photos instead of a header. */
export const BackOverPhotos = ({ onPress = goBack }: { onPress?: () => void }) => (
  <Buttons
    aria-label={t('General.back')}
    viewStyles={styles.corner}
    style={styles.back}
    hitSlop={8}
    onPress={onPress}
  >
    <Icon name="btn_arrow_left_white" size={20} />
  </Buttons>
);

interface ViewerProps {
  isVisible: boolean;
  photos: readonly PagedPhoto[];
  start: number;
  onClose: () => void;
}

/**
 * Pages are exactly one screen wide, which `pagingEnabled` relies on to stop at whole photos.
 * `getItemLayout` lets the list open at `start` without measuring the earlier pages: with a width
 * of 375, page 2 lies at offset 750.
 */
const ModalZoomImageList = ({ isVisible, photos, start, onClose }: ViewerProps) => {
  const [isZoomed, setIsZoomed] = useState(false);
  // The zoom state outlives the closing, because the component stays mounted. Without the reset, a
  // viewer closed while zoomed would open again with paging switched off.
  const close = () => {
    setIsZoomed(false);
    onClose();
  };
  return (
    <Modals
      isVisible={isVisible}
      cancel={close}
      label={t('Modal.media.picture')}
      backgroundColor={Colors.black}
      backgroundColorEdge={Colors.black}
    >
      <FlatList
        horizontal
        pagingEnabled
        scrollEnabled={!isZoomed}
        showsHorizontalScrollIndicator={false}
        style={styles.page}
        data={photos}
        initialScrollIndex={start}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        renderItem={({ item }) => (
          <View style={[styles.page, styles.tall]}>
            <ZoomablePicture isPaged address={item.address} onClose={close} onZoom={setIsZoomed} />
          </View>
        )}
      />
    </Modals>
  );
};

const styles = StyleSheet.create({
  area: { backgroundColor: Colors.BackgroundNearlyWhite },
  counter: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    paddingHorizontal: 10,
    borderRadius: 11,
    overflow: 'hidden',
    lineHeight: 22,
    fontSize: Sizes.T8,
    color: Colors.white,
    backgroundColor: SHADE,
  },
  corner: { position: 'absolute', top: 12, left: 12 },
  back: { padding: 7, borderRadius: 17, backgroundColor: SHADE },
  page: { width },
  tall: { height: ScreenDimensions.height },
});
