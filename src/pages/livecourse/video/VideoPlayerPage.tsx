/*
 * Fills a dark screen with one video and a close button. The `type` parameter picks the player:
 * "vimeo" uses `vid` and `hash`, and anything else plays `url`.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SafeScreen } from '@/components/page/SafeScreen';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { lockPortrait } from '@/platform/orientation';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { layout } from '../common/layout';
import { CornerButton } from './CornerButton';
import { VimeoPlayer } from './VimeoPlayer';

/** Plays one video in full screen. Only the plain player has a button to turn the screen. */
export const VideoPlayerPage = () => {
  const { type, url, vid, hash } = useParams<'VideoPlayerPage'>();
  // Set by the plain player through `onFullScreen`; here it hides the status bar.
  const [isHorizontalMode, setIsHorizontalMode] = useState(false);
  useEffect(() => {
    AnalyticsManager.setCurrentScreen('S_VideoPlayer');
    // This is returned as the cleanup, not called here: leaving the page turns the screen upright
    // again, however the video was left.
    return lockPortrait;
  }, []);
  // The close button comes after the player so that it is drawn on top of it.
  return (
    <SafeScreen backgroundColor={Colors.black}>
      <StatusBar style="light" hidden={isHorizontalMode} />
      <View style={layout.fill}>
        {type === 'vimeo' ? (
          <VimeoPlayer videoId={vid} hash={hash} />
        ) : (
          <VideoPlayer autoPlay uri={url ?? ''} style={layout.fill} onFullScreen={setIsHorizontalMode} />
        )}
        <CornerButton side="left" icon="btn_cross_white" label={t('General.close')} onPress={goBack} />
      </View>
    </SafeScreen>
  );
};
