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
  /** More of the header, such as `headerRight`; false for a page that draws its own. */
  header?: TopHeaderViewProps | false;
  /** What the header's arrow and the phone's back button do; null on the first page of a tab, which has no arrow. */
  onBack?: (() => void) | null;
  /** For a back button that does something else than the arrow. */
  onBackKey?: () => void;
  backKeyMode?: BackKeyMode;
  /** It holds what the user has yet to send or save, so a link or a notification asks before it leads away. */
  isForm?: boolean;
  backgroundColor?: ColorValue;
  /** Stays at the bottom, above the keyboard, such as the page's main button. */
  footer?: ReactNode;
  /** Fills the page and does not scroll by itself: a `PageScroll`, a `PagedList` or any view. */
  children: ReactNode;
}

/** The frame of a page: header, body, footer, dialog, and what shows while a change is under way. */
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
