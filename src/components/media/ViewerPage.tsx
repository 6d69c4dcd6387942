/*
 * Shows its children on a modal layer as high as the screen, under a white header with a back
 * arrow. The arrow and the layer's own cancel both call `onClose`. No visibility is kept here, so
 * the parent has to turn `isShow` off.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { Buttons } from '../buttons/Buttons';
import { Modals } from '../layers/Modals';

export interface ViewerPageProps {
  isShow: boolean;
  label: string;
  onClose: () => void;
  children: ReactNode;
}

/**
 * Read once when the module loads, so `rise` and the styles don't follow a later change of the
 * size.
 */
const { width, height } = ScreenDimensions;

/** A layer on the whole screen, with an arrow to close it. */
export const ViewerPage = ({ isShow, label, onClose, children }: ViewerPageProps) => (
  <Modals
    isVisible={isShow}
    cancel={onClose}
    label={label}
    backgroundColor="grey"
    backgroundColorEdge={Colors.white}
    rise={height}
  >
    <View style={styles.header}>
      <Buttons aria-label={t('General.back')} style={styles.back} onPress={onClose}>
        <Icon name="btn_arrow_left_blue_green" size={22} />
      </Buttons>
    </View>
    <View style={styles.content}>{children}</View>
  </Modals>
);

/**
 * The touch area is wider than the arrow of 22, so the header's padding is reduced by (44 - 22) /
 * 2 = 11 to leave the arrow itself at 8% of the width.
 */
const BACK = 44;

const styles = StyleSheet.create({
  header: {
    width: '100%',
    paddingHorizontal: 0.08 * width - (BACK - 22) / 2,
    backgroundColor: Colors.white,
  },
  back: { width: BACK, height: BACK, alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, width: '100%' },
});
