import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { overlayInsets } from '../layers/Overlay';
import { ChoiceButtons, DialogContent, DialogLayer, DialogTitle, MainButton, useDialog } from './DialogParts';
import type { AlertsModalOptions, Dialog } from './dialog';

/** The options of `AlertsModal` that this dialog has. An empty text, 0, false or null counts as missing. */
export type AlertsFullOptions = Pick<
  AlertsModalOptions,
  | 'title'
  | 'titleRight'
  | 'content'
  | 'padding'
  | 'leftWord'
  | 'leftOnPress'
  | 'rightWord'
  | 'rightOnPress'
  | 'middleWord'
  | 'middleOnPress'
  | 'cancelable'
  | 'disabledCloseModal'
  | 'cancel'
  | 'time'
  | 'justifyContent'
>;

export interface AlertsFullHandle extends Pick<Dialog, 'closeModal' | 'refresh'> {
  openModal(options?: AlertsFullOptions): void;
}

/** A dialog that fills the screen, for texts that the user should read. The phone's back button doesn't close it. */
export const AlertsFull = ({ ref }: { ref?: Ref<AlertsFullHandle> }) => {
  const [dialog, state] = useDialog('fullScreen');
  useImperativeHandle(ref, () => dialog, [dialog]);
  const { options } = state;
  return (
    <DialogLayer dialog={dialog} state={state} disableBack>
      <View style={styles.page}>
        <DialogTitle {...options} />
        <View style={styles.body}>
          <DialogContent {...options} contentStyle={styles.content} />
        </View>
        <ChoiceButtons dialog={dialog} state={state} />
        <MainButton dialog={dialog} state={state} style={styles.main} />
      </View>
    </DialogLayer>
  );
};

const styles = StyleSheet.create({
  /** White up to the edges of the screen, also behind the system's bars. */
  page: {
    flex: 1,
    width: '100%',
    marginTop: -overlayInsets.top,
    marginBottom: -overlayInsets.bottom,
    paddingTop: 20 + overlayInsets.top,
    paddingHorizontal: 20,
    paddingBottom: ScreenDimensions.safeAreaHeight,
    backgroundColor: Colors.white,
  },
  body: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center' },
  main: { height: 65, marginTop: 10, paddingTop: 5, paddingBottom: 20 },
});
