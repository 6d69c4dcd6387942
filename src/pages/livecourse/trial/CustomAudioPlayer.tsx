/*
 * Shows a card with a play button, a slider and the time for one sound clip. `useClipPlayer` holds
 * the clip and its state; the card draws that state and sends presses and slider moves back to the
 * player.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { SliderRow } from '@/components/fields/SliderRow';
import { Spinner } from '@/components/loading/LoadViews';
import { PauseSign } from '@/components/media/PauseSign';
import { timeToString } from '@/components/media/timeToString';
import { useClipPlayer } from '@/components/media/useClips';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { words } from '../common/words';

/** Plays a trial lesson's recording. It pauses when another page opens. */
export const CustomAudioPlayer = ({ url, onPlay }: { url: string; onPlay: () => void }) => {
  // Until the length is known, 0 stands in for it, so the slider and the time text have a number
  // to work with. `onPlay` is handed over as `setNowSound`, and `canPlay` never holds the clip
  // back.
  const [player, { isLoading, hasFailed, isPlaying, position, duration = 0 }] = useClipPlayer(url, {
    canPlay: () => true,
    setNowSound: onPlay,
  });
  // The empty list makes this run once, after the card first appears.
  useEffect(player.prepare, []);
  // Nothing happens on focus: the effect just returns `player.pause` as its cleanup, which runs
  // when the page loses focus or goes away. Without `useCallback`, a new function at each render
  // would run that cleanup and stop the sound.
  useFocusEffect(useCallback(() => player.pause, [player]));
  return (
    <View style={[layout.card, layout.row, styles.card]}>
      <Buttons
        aria-label={words(isPlaying ? 'player.pause' : 'player.play')}
        style={styles.button}
        onPress={isPlaying ? player.pause : player.play}
      >
        {isPlaying ? (
          <PauseSign color={Colors.white} />
        ) : (
          <Icon name="icon_play" size={24} color={Colors.white} />
        )}
      </Buttons>
      <View style={layout.fill}>
        <Line look="strong">{words('player.audio')}</Line>
        <SliderRow
          aria-label={words('player.audio')}
          minimumValue={0}
          maximumValue={duration}
          value={position}
          onValueChange={player.seek}
        />
        {isLoading ? (
          <Spinner />
        ) : (
          <Line look="note">
            {hasFailed ? t('Modal.media.failed') : `${timeToString(position)} / ${timeToString(duration)}`}
          </Line>
        )}
      </View>
    </View>
  );
};

/**
 * The radius is half of 52, which makes the button a circle.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  button: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Logo,
  },
});
