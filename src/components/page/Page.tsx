import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { goBack } from '@/managers/navigation';
import { AlertsModal } from '../dialogs/AlertsModal';
import { BusyLayer } from './BusyLayer';
import { InputGuard } from './InputGuard';
import { SafeScreen } from './SafeScreen';
import { TopHeaderView, type TopHeaderViewProps } from './TopHeaderView';
import { type BackKeyMode, useHardwareBack } from './useHardwareBack';
import type { PageHandle } from './usePage';

interface PageProps {
  page: PageHandle;
  title?: string;
  /** Further options of the header, such as `headerRight`. False for a page that draws its own header. */
  header?: TopHeaderViewProps | false;
  /** Called by the header's arrow and the phone's back button. Null on the first page of a tab, which has no arrow. */
  onBack?: (() => void) | null;
  /** Called by the phone's back button, if that does something else than the arrow. */
  onBackKey?: () => void;
  backKeyMode?: BackKeyMode;
  /**
   * True if the page has entries that aren't sent or saved yet. A link or notification then asks the user before it
   * opens another page.
   */
  isForm?: boolean;
  backgroundColor?: ColorValue;
  /** Shown at the bottom, above the keyboard, such as the page's main button. It doesn't scroll. */
  footer?: ReactNode;
  /** The content. It fills the page. To make it scroll, use a `PageScroll` or a `PagedList`. */
  children: ReactNode;
}

/** The frame of a page: header, content, footer, dialog, and a spinner during a change. */
export const Page = ({
  page,
  title,
  header,
  onBack = goBack,
  onBackKey,
  backKeyMode,
  isForm,
  backgroundColor,
  footer,
  children,
}: PageProps) => {
  const unlessPaying = (leave: (() => void) | null) =>
    page.waiting === 'payment' ? () => {} : leave ? () => leave() : undefined;
  const back = unlessPaying(onBack);
  useHardwareBack(unlessPaying(onBackKey ?? onBack), backKeyMode);
  return (
    <SafeScreen
      topColor={header ? header.headerBackground : undefined}
      bottomColor={footer ? undefined : backgroundColor}
    >
      {header !== false && (
        <TopHeaderView
          border
          headerText={title}
          isShowBackButton={onBack !== null}
          backButtonOnPress={back}
          crossButtonOnPress={back}
          {...header}
        />
      )}
      <View style={styles.fill}>
        <View style={[styles.fill, { backgroundColor }]}>{children}</View>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
        <BusyLayer waiting={page.waiting} />
      </View>
      <AlertsModal ref={page.dialog} />
      {isForm && <InputGuard />}
    </SafeScreen>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footer: { paddingVertical: 12, alignItems: 'center' },
});
