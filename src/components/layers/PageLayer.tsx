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
  /** The layer's name for screen readers if it has no title. */
  label?: string;
  /** The colour of the header. With it, title and arrow are white. */
  barColor?: string;
  /** Called by the arrow back. Without it there is no arrow. */
  onClose?: () => void;
  /** Further options of the header, such as `headerRight`. */
  header?: TopHeaderViewProps;
  /** Without side margins. */
  isFlush?: boolean;
  /** Shown below the content. It doesn't scroll. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A layer that looks like a page but has no route: a header, and a content that scrolls. */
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
