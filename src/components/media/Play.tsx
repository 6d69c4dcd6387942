/*
 * Plays one voice clip, with a button, a slider and a line below for the time, a spinner or a
 * failure text. `useClipPlayer` supplies the controls and the state of the clip, while the
 * position sought by the finger is kept here. A drag calls `player.hold` at its start, then
 * updates the sought position, and seeks at its end. The address serves as the key of `Player`, so
 * another address starts with fresh state.
 */
import { useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { SliderRow } from '../fields/SliderRow';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import type { ClipOwner } from './clipPlayer';
import { PauseSign } from './PauseSign';
import { timeToString } from './timeToString';
import { useClipPlayer } from './useClips';

export interface PlayProps extends ClipOwner {
  url: string;
  /** The length in seconds, if it is known before the clip is loaded. */
  duration?: number;
  /** Style of the row with the button and the slider. */
  style?: StyleProp<ViewStyle>;
}

/** The player of a voice message. */
export const Play = (props: PlayProps) => <Player key={props.url} {...props} />;

const Player = ({ url, duration, style, ...owner }: PlayProps) => {
  const [player, clip] = useClipPlayer(url, owner);
  // Set only during a drag, and shown before the clip's own position: with the clip at 12 and the
  // thumb at 30, the text tells the time for 30. A sought 0 counts too, as only undefined falls
  // back to the clip.
  const [soughtPosition, setSoughtPosition] = useState<number>();
  const seek = (position: number) => {
    // If the sought position were kept, the text would stand still while the clip plays on.
    setSoughtPosition(undefined);
    player.seek(position);
  };
  return (
    <View>
      <View style={[styles.row, style]}>
        <Buttons
          aria-label={t(clip.isPlaying ? 'Modal.media.pause' : 'Modal.media.play')}
          style={styles.button}
          onPress={clip.isPlaying ? player.pause : player.play}
        >
          {clip.isPlaying ? <PauseSign color="#A9AFAF" /> : <Icon name="icon_play" size={20} />}
        </Buttons>
        <View style={styles.slider}>
          <SliderRow
            aria-label={t('Modal.media.position')}
            minimumValue={0}
            maximumValue={clip.duration ?? duration ?? 0}
            value={clip.position}
            minimumTrackTintColor={Colors.PrimaryGreen}
            thumbStyle={styles.thumb}
            onSlidingStart={player.hold}
            onValueChange={setSoughtPosition}
            onSlidingComplete={seek}
          />
        </View>
      </View>
      <View style={styles.time}>
        {clip.isLoading ? (
          <ActivityIndicator size="small" color={Colors.PrimaryGreen} />
        ) : (
          <ButtonsRow
            size={Sizes.T6}
            color={clip.hasFailed ? Colors.NotificationRed : Colors.PrimaryGreen}
            role={clip.hasFailed ? 'alert' : undefined}
          >
            {clip.hasFailed ? t('Modal.media.failed') : timeToString(soughtPosition ?? clip.position)}
          </ButtonsRow>
        )}
      </View>
    </View>
  );
};

/**
 * Also the left margin of the time, which puts the text below the start of the slider and not
 * below the button.
 */
const BUTTON = 45;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: BUTTON, height: BUTTON, alignItems: 'center', justifyContent: 'center' },
  slider: { flex: 1 },
  thumb: { borderWidth: 0, backgroundColor: Colors.PrimaryGreen },
  time: { height: 20, marginLeft: BUTTON, alignItems: 'flex-start' },
});
