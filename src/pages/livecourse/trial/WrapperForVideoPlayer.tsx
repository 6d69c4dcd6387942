import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDrawer } from '@/components/page/useDrawer';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { lockLandscape, lockPortrait } from '@/platform/orientation';
import { words } from '../common/words';
import { CornerButton } from '../video/CornerButton';
import { VimeoPlayer } from '../video/VimeoPlayer';

const RATIO = 631.69 / 335.92;

/** The hosted player at the top of a page. In full screen, it covers the page and turns the screen. */
export const WrapperForVideoPlayer = (video: { videoId?: string; hash?: string }) => {
  const [isFullScreen, setIsFullScreen] = useState(false);
  useEffect(() => {
    if (!isFullScreen) return;
    lockLandscape();
    return lockPortrait;
  }, [isFullScreen]);
  // The back button ends full screen first. So does a page that opens, as pages are made for an upright screen.
  useDrawer(isFullScreen ? () => setIsFullScreen(false) : undefined);
  const toggleFullScreen = () => setIsFullScreen(!isFullScreen);
  return (
    <View style={[styles.box, isFullScreen ? styles.fullScreen : styles.inFlow]}>
      <VimeoPlayer {...video} />
      <CornerButton
        side="left"
        icon="btn_arrow_left_white"
        label={t('General.back')}
        onPress={isFullScreen ? toggleFullScreen : goBack}
      />
      <CornerButton
        side="right"
        icon={isFullScreen ? 'icon_leave_full_screen' : 'icon_full_screen'}
        label={words(isFullScreen ? 'player.leaveFullScreen' : 'player.fullScreen')}
        onPress={toggleFullScreen}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: Colors.black },
  inFlow: { width: '100%', aspectRatio: RATIO },
  fullScreen: { position: 'absolute', inset: 0, zIndex: 99 },
});
