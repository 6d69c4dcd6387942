/*
 * Draws a card dialog and gives its owner a handle to open, close, refresh and read it. The dialog
 * object from `useDialog` holds the state. The parts inside the card draw from that state's
 * options and send presses back to the dialog object, which leads to the next drawing. While it is
 * visible, the component also mounts a closed copy of itself in its own layer, so that a second
 * dialog can be opened above the first.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { TickBox } from '../fields/TickBox';
import { Sizes } from '../Sizes';
import {
  ChoiceButtons,
  DialogContent,
  DialogLayer,
  DialogTitle,
  MainButton,
  StackedButtons,
  useDialog,
} from './DialogParts';
import type { Dialog } from './dialog';

export interface AlertsModalHandle extends Pick<Dialog, 'openModal' | 'closeModal' | 'refresh' | 'getState'> {
  /** A second dialog above this one. Null while this one is closed. */
  readonly Alerts: AlertsModalHandle | null;
}

const { width, height } = ScreenDimensions;

/** The app's usual dialog. A page has one for each purpose, and opens it through its `ref`. */
export const AlertsModal = ({ ref }: { ref?: Ref<AlertsModalHandle> }) => {
  const [dialog, state] = useDialog();
  const inner = useRef<AlertsModalHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      openModal: dialog.openModal,
      closeModal: dialog.closeModal,
      refresh: dialog.refresh,
      getState: dialog.getState,
      // A getter, because the inner dialog mounts only after this one has opened. A plain property
      // would keep the null from the moment the handle was made.
      get Alerts() {
        return inner.current;
      },
    }),
    [dialog],
  );

  const { options } = state;
  // `DialogTitle` draws its row even when it is empty, and the row's padding would leave a gap of
  // 20 above the content.
  const hasTitle = Boolean(options.title || options.titleLeft || options.titleRight);
  // The inner dialog depends on `isVisible`, which ends the recursion: a closed dialog mounts no
  // further one. When `closings` changes, the key replaces the inner dialog with a new one that
  // has none of the old state.
  return (
    <DialogLayer dialog={dialog} state={state}>
      <View style={[styles.card, { width: options.width || 0.8 * width }]}>
        {hasTitle && <DialogTitle {...options} />}
        {options.upperContent || null}
        <DialogContent {...options} style={styles.content} />
        {options.showNeverShown && <NeverAgainBox isChecked={state.isNeverAgain} dialog={dialog} />}
        <ChoiceButtons dialog={dialog} state={state} />
        <StackedButtons dialog={dialog} state={state} />
        <MainButton dialog={dialog} state={state} style={styles.main} />
      </View>
      {state.isVisible && <AlertsModal key={state.closings} ref={inner} />}
    </DialogLayer>
  );
};

const NeverAgainBox = ({ isChecked, dialog }: { isChecked: boolean; dialog: Dialog }) => {
  const color = AppStatusManager.getDarkColor();
  return (
    <TickBox
      label={t('Modal.neverAgain')}
      color={color}
      labelColor={color}
      isTicked={isChecked}
      onChange={dialog.toggleNeverAgain}
      style={styles.neverAgain}
    />
  );
};

const styles = StyleSheet.create({
  card: {
    maxHeight: '94%',
    padding: 20,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
  },
  content: { flexGrow: 0, flexShrink: 1, maxHeight: 0.7 * height },
  neverAgain: { marginTop: 8, marginBottom: -7, paddingHorizontal: 10 },
  main: { height: 50, marginTop: 10, paddingVertical: 5 },
});
