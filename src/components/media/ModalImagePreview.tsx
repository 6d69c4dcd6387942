import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import { Touchable } from '../buttons/Touchable';
import { Modals } from '../layers/Modals';
import { useDrag } from '../useDrag';
import { CloseHint } from './CloseHint';
import { follow, gripOf, UNZOOMED } from './zoom';

export interface ModalImagePreviewProps {
  visible: boolean;
  /** The address of the picture. */
  image: string;
  /** Called when the user closes the picture. Must set `visible` to false. */
  onRequestClose?: () => void;
  /** Called if the picture can't be loaded. */
  onFailure?: () => void;
}

/** One picture on the whole screen. It can be enlarged and moved with the fingers. */
export const ModalImagePreview = ({ visible, image, onRequestClose, onFailure }: ModalImagePreviewProps) => (
  <Modals
    isVisible={visible}
    cancel={onRequestClose}
    label={t('Modal.media.picture')}
    backgroundColor={Colors.black}
    backgroundColorEdge={Colors.black}
  >
    <ZoomablePicture address={image} onClose={() => onRequestClose?.()} onFailure={onFailure} />
  </Modals>
);

interface ZoomablePictureProps {
  address: string;
  /** Called by a tap while the picture isn't enlarged. */
  onClose: () => void;
  onFailure?: () => void;
  /**
   * True for a picture in a `Carousel`. While it isn't enlarged, swipes to the side turn the page, and a swipe down
   * closes it.
   */
  isPaged?: boolean;
  onZoom?: (isZoomed: boolean) => void;
}

/** A picture that fills the view around it and can be enlarged. */
export const ZoomablePicture = ({ address, onClose, onFailure, isPaged, onZoom }: ZoomablePictureProps) => {
  const [zoom, setZoom] = useState(UNZOOMED);
  const start = useRef({ zoom, grip: gripOf([], ScreenDimensions), fingers: 0 });
  const dragHandlers = useDrag({
    isMine: (_, { dx, dy, numberActiveTouches }) =>
      numberActiveTouches > 1 ||
      (isPaged && zoom.scale === 1 ? Math.abs(dy) - Math.abs(dx) : Math.hypot(dx, dy)) > SLIP,
    onMove({ nativeEvent: { touches } }, { dy }) {
      const grip = gripOf(touches, ScreenDimensions);
      if (start.current.fingers !== touches.length) start.current = { zoom, grip, fingers: touches.length };
      const next = follow(start.current.zoom, start.current.grip, grip, ScreenDimensions);
      setZoom(next);
      onZoom?.(next.scale > 1);
      if (isPaged && touches.length === 1 && next.scale === 1 && dy > SWIPE_DOWN) onClose();
    },
    onEnd() {
      start.current.fingers = 0;
    },
  });
  return (
    <View style={styles.screen} {...dragHandlers}>
      <Touchable accessible={false} style={styles.screen} onPress={zoom.scale > 1 ? undefined : onClose}>
        <Image
          source={{ uri: address }}
          alt={t('Modal.media.picture')}
          resizeMode="contain"
          onError={onFailure}
          style={[
            styles.screen,
            { transform: [{ translateX: zoom.x }, { translateY: zoom.y }, { scale: zoom.scale }] },
          ]}
        />
      </Touchable>
      <CloseHint onPress={onClose} />
    </View>
  );
};

/** How far a finger may move during a tap. */
const SLIP = 8;
const SWIPE_DOWN = 120;

const styles = StyleSheet.create({ screen: { width: '100%', height: '100%' } });
