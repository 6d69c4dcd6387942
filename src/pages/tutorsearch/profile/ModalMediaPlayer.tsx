/*
 * Plays one video or sound in a modal over the dimmed page. The caller owns the visibility: the
 * modal's cancel and the corner button both call onRequestClose, and nothing closes until the
 * caller then sets visible to false.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { Play } from '@/components/media/Play';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { VideoPlayer } from '@/platform/VideoPlayer';

const DIM = '#00000080';

interface ModalMediaPlayerProps {
  visible: boolean;
  label: string;
  type: 'VIDEO' | 'AUDIO';
  /**
   * Goes to the player as it is. There is no view for a missing address, so the caller must have
   * one before rendering this.
   */
  url: string;
  onRequestClose: () => void;
}

/**
 * A video fills the modal, starts by itself and is paused whenever visible is false. A sound gets
 * a white strip in the middle instead.
 */
export const ModalMediaPlayer = ({ visible, label, type, url, onRequestClose }: ModalMediaPlayerProps) => (
  <Modals
    opensSystemScreens
    isVisible={visible}
    label={label}
    cancel={onRequestClose}
    backgroundColor={DIM}
    backgroundColorEdge={DIM}
    justifyContent="center"
    rise={0}
  >
    {type === 'AUDIO' ? (
      <View style={styles.strip}>
        <Play url={url} canPlay={() => true} />
      </View>
    ) : (
      <VideoPlayer uri={url} autoPlay isPaused={!visible} style={StyleSheet.absoluteFill} />
    )}
    <Buttons
      aria-label={t('General.close')}
      viewStyles={styles.corner}
      style={styles.close}
      onPress={onRequestClose}
    >
      <Icon name="btn_cross_white" size={26} />
    </Buttons>
  </Modals>
);

/**
 * The padding of 9 on both sides of the 26 wide icon makes the close button 44 across, so the
 * radius of 22 turns it into a circle.
 */
const styles = StyleSheet.create({
  strip: {
    alignSelf: 'stretch',
    marginHorizontal: 20,
    padding: 14,
    borderRadius: 12,
    backgroundColor: Colors.White,
  },
  corner: { position: 'absolute', top: 8, left: 14 },
  /** Opaque, since the page's own back arrow lies right behind it. */
  close: { padding: 9, borderRadius: 22, backgroundColor: Colors.DarkGray },
});
