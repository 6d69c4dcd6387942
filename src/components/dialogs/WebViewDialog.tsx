/*
 * Shows a web page on a dimmed layer, with a close button above it. It has no state of its own:
 * the button only calls `onClose`, and the layer goes when the owner sets `isShow` to false.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { Buttons } from '../buttons/Buttons';
import { Modals } from '../layers/Modals';
import { WebPage } from '../page/WebPage';

export interface WebViewDialogProps {
  url: string;
  isShow: boolean;
  /** Called by the close button. Must set `isShow` to false. */
  onClose: () => void;
}

const { width, height } = ScreenDimensions;
const BACKDROP = '#00000070';

/** A web page above the current screen. */
export const WebViewDialog = ({ url, isShow, onClose }: WebViewDialogProps) => (
  <Modals
    opensSystemScreens
    isVisible={isShow}
    cancelable={false}
    disableBack
    backgroundColor={BACKDROP}
    backgroundColorEdge={BACKDROP}
    justifyContent="center"
    rise={height}
  >
    <View style={styles.header}>
      <Buttons aria-label={t('General.close')} style={styles.close} hitSlop={5} onPress={onClose}>
        <Icon name="btn_cross_white" size={30} />
      </Buttons>
    </View>
    <WebPage url={url} style={styles.page} />
  </Modals>
);

/**
 * On a screen of 400 by 800 the page is 340 by 680, which leaves 120 for the header, whose button
 * takes 45. `flexGrow: 0` holds the page to that height.
 */
const styles = StyleSheet.create({
  header: { width: '90%', alignItems: 'flex-start' },
  close: { padding: 5, marginBottom: 5 },
  page: { flexGrow: 0, width: 0.85 * width, height: 0.85 * height, borderRadius: 20 },
});
