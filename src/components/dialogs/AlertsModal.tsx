import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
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

export interface AlertsModalHandle extends Pick<Dialog, 'openModal' | 'closeModal' | 'refresh'> {
  /** A second dialog over this one, there while this one is shown. */
  readonly Alerts: AlertsModalHandle | null;
}

const { width, height } = ScreenDimensions;

/** The app's common dialog. A screen places one for each purpose and opens it by reference. */
export const AlertsModal = ({ ref }: { ref?: Ref<AlertsModalHandle> }) => {
  const [dialog, state] = useDialog();
  const inner = useRef<AlertsModalHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      openModal: dialog.openModal,
      closeModal: dialog.closeModal,
      refresh: dialog.refresh,
      get Alerts() {
        return inner.current;
      },
    }),
    [dialog],
  );

  const { options } = state;
  const hasTitle = Boolean(options.title || options.titleLeft || options.titleRight);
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
    <Buttons
      role="checkbox"
      aria-checked={isChecked}
      style={styles.neverAgain}
      hitSlop={7}
      onPress={dialog.toggleNeverAgain}
    >
      <View style={[styles.box, { borderColor: color }, isChecked && { backgroundColor: color }]}>
        {isChecked && <Icon name="icon_tick" size={Sizes.T5} color={Colors.white} />}
      </View>
      <ButtonsRow size={Sizes.T6} color={color} viewStyles={styles.neverAgainText} tx="Modal.neverAgain" />
    </Buttons>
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
  neverAgain: {
    height: 30,
    marginTop: 15,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
  },
  neverAgainText: { marginLeft: 5 },
  box: {
    width: 1.5 * Sizes.T7,
    height: 1.5 * Sizes.T7,
    marginRight: 2,
    borderRadius: 5,
    borderWidth: Sizes.line,
    alignItems: 'center',
    justifyContent: 'center',
  },
  main: { height: 50, marginTop: 10, paddingVertical: 5 },
});
