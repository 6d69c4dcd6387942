import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { getRelativelyWidth } from '@/tools/layout';
import { TopHeaderView, type TopHeaderViewProps } from '../page/TopHeaderView';
import { Sizes } from '../Sizes';
import { Modals } from './Modals';

export interface PageLayerProps {
  isVisible: boolean;
  title?: string;
  /** Names the layer for a screen reader when it has no title. */
  label?: string;
  /** Fills the header, whose title and arrow are then white. */
  barColor?: string;
  /** Without it there is no arrow back. */
  onClose?: () => void;
  /** More of the header, such as `headerRight`. */
  header?: TopHeaderViewProps;
  /** The body reaches to the edges of the screen. */
  isFlush?: boolean;
  /** Stays at the bottom. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page to read that slides over the screen without being a route: a header, and a body that scrolls. */
export const PageLayer = ({
  isVisible,
  title,
  label = title,
  barColor,
  onClose,
  header,
  isFlush,
  footer,
  children,
}: PageLayerProps) => (
  <Modals
    isVisible={isVisible}
    cancel={onClose}
    cancelable={false}
    label={label}
    backgroundColorEdge={Colors.white}
    rise={ScreenDimensions.height}
  >
    <View style={styles.page}>
      <TopHeaderView
        headerText={title}
        headerBackground={barColor}
        headerTextColor={barColor && Colors.white}
        backButtonIcon={barColor ? 'btn_arrow_left_white' : undefined}
        isShowBackButton={Boolean(onClose)}
        backButtonOnPress={onClose}
        {...header}
      />
      <ScrollView contentContainerStyle={!isFlush && styles.body}>{children}</ScrollView>
      {footer ? <View style={styles.footer}>{footer}</View> : null}
    </View>
  </Modals>
);

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', backgroundColor: Colors.white },
  footer: { paddingVertical: 12, alignItems: 'center', gap: 10 },
  body: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingBottom: 32 },
});
