/*
 * Draws a dialog whose state lives in a store outside React's own state, made by `createDialog`.
 * The owner calls the handle, the store changes, and `useSyncExternalStore` renders the card again
 * from the new state. Presses, the checkbox and closing go back to the same store, so the parts
 * below hold no state of their own. Each dialog also nests another of its kind, reached through
 * `Alerts`.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Buttons } from './Buttons';
import { ButtonsRow } from './ButtonsRow';
import { DialogButton } from './DialogButton';
import { type AlertsModalOptions, createDialog, type Dialog, type DialogState, isOn } from './dialog';
import { Modals } from './Modals';
import { Sizes } from './Sizes';

/**
 * The first three members are the store's own functions, so a call from outside takes the same
 * path as one from within the dialog.
 */
export interface AlertsModalHandle extends Pick<Dialog, 'openModal' | 'closeModal' | 'refresh'> {
  /** A second dialog over this one, there while this one is shown. */
  readonly Alerts: AlertsModalHandle | null;
}

const { width, height } = ScreenDimensions;

/**
 * The last two digits are the opacity: 80 of FF in hexadecimal, about half.
 */
const BACKDROP = '#62626280';

/**
 * Numbers count as text too, so that they get the text styles and are never placed bare outside a
 * text element, which React Native rejects.
 */
const isText = (content: unknown): content is string | number =>
  typeof content === 'string' || typeof content === 'number';

/** The app's common dialog. A screen places one for each purpose and opens it by reference. */
export const AlertsModal = ({ ref }: { ref?: Ref<AlertsModalHandle> }) => {
  // `createDialog` is passed, not called, so that React runs it for the first render only. The
  // same store then serves until the component unmounts.
  const [dialog] = useState(createDialog);
  // Both functions are handed over detached from `dialog`, so they must not rely on `this`.
  // `getState` has to return the same object until something changes, or React would render
  // without end.
  const state = useSyncExternalStore(dialog.subscribe, dialog.getState);
  const inner = useRef<AlertsModalHandle>(null);

  useImperativeHandle(
    ref,
    () => ({
      openModal: dialog.openModal,
      closeModal: dialog.closeModal,
      refresh: dialog.refresh,
      // A getter, because the inner dialog mounts and unmounts with the shown content. A plain
      // property would keep the value that the ref had when the handle was made, which may be
      // null.
      get Alerts() {
        return inner.current;
      },
    }),
    [dialog],
  );
  // The effect does nothing on mount. It returns `stopCountdown` as its cleanup, so that no
  // countdown outlives the component.
  useEffect(() => dialog.stopCountdown, [dialog]);

  const { isVisible, options } = state;
  // The component renders itself inside `Modals`. This ends only because a hidden `Modals` leaves
  // out its children; if it rendered them while hidden, the nesting would have no end. The card
  // takes 0.8 of the screen's width unless the options give one, so 320 on a screen of 400.
  return (
    <Modals
      isVisible={isVisible}
      cancelable={isOn(options.cancelable)}
      cancel={dialog.closeModal}
      backgroundColor={BACKDROP}
      backgroundColorEdge={BACKDROP}
      justifyContent={options.justifyContent || 'center'}
      label={isText(options.title) ? String(options.title) : undefined}
    >
      <View style={[styles.card, { width: options.width || 0.8 * width }]}>
        <Title {...options} />
        {options.upperContent}
        <Content {...options} />
        {options.showNeverShown && <NeverAgainBox isChecked={state.isNeverAgain} dialog={dialog} />}
        <DialogButtons state={state} dialog={dialog} />
      </View>
      <AlertsModal ref={inner} />
    </Modals>
  );
};

/**
 * `titleLeft` is placed absolutely and doesn't shift the centred title, whereas `titleRight`
 * stands in the row beside it and moves it. The title may shrink, so a long one wraps and leaves
 * room for `titleRight`.
 */
const Title = ({ title, titleLeft, titleRight }: AlertsModalOptions) =>
  title || titleLeft || titleRight ? (
    <View style={styles.title}>
      {isText(title) ? (
        <ButtonsRow
          role="heading"
          bold
          size={Sizes.T2}
          color={Colors.Logo}
          textAlign="center"
          viewStyles={styles.titleText}
        >
          {title}
        </ButtonsRow>
      ) : (
        title
      )}
      {titleRight && <View style={styles.titleRight}>{titleRight}</View>}
      {titleLeft && <View style={styles.titleLeft}>{titleLeft}</View>}
    </View>
  ) : null;

/**
 * Empty content draws no scroll area at all, so the card closes up around the title and buttons.
 */
const Content = ({ content, padding }: AlertsModalOptions) =>
  content ? (
    <ScrollView
      style={styles.content}
      contentContainerStyle={isOn(padding) && styles.contentPadding}
      bounces={false}
      showsVerticalScrollIndicator={false}
    >
      {isText(content) ? (
        <ButtonsRow color={Colors.gray} viewStyles={styles.text}>
          {content}
        </ButtonsRow>
      ) : (
        content
      )}
    </ScrollView>
  ) : null;

/**
 * The tick shows `isNeverAgain` from the store, and a press only asks the store to toggle it. The
 * box therefore changes with the next state, not by itself.
 */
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

/**
 * The three groups are independent and may appear together, but left and right, like top and
 * bottom, need both words to be drawn. The countdown holds back only the middle button.
 */
const DialogButtons = ({ state, dialog }: { state: DialogState; dialog: Dialog }) => {
  const { options, secondsLeft } = state;
  const { leftWord, rightWord, topWord, bottomWord, middleWord } = options;
  // Goes through the store even when there is no handler, so that `dialog.press` decides what
  // follows every press.
  const press = (handler: AlertsModalOptions['leftOnPress']) => () => dialog.press(handler);
  return (
    <>
      {leftWord && rightWord && (
        <View style={styles.row}>
          <View style={styles.half}>
            <DialogButton kind="secondary" word={leftWord} onPress={press(options.leftOnPress)} />
          </View>
          <View style={styles.half}>
            <DialogButton word={rightWord} onPress={press(options.rightOnPress)} />
          </View>
        </View>
      )}
      {topWord && bottomWord && (
        <View style={styles.column}>
          <DialogButton word={topWord} onPress={press(options.topOnPress)} />
          <DialogButton kind="secondary" word={bottomWord} onPress={press(options.bottomOnPress)} />
        </View>
      )}
      {middleWord && (
        <DialogButton
          word={secondsLeft > 0 ? `${t('Modal.remain')}${secondsLeft}${t('Modal.sec')}` : middleWord}
          disabled={secondsLeft > 0}
          style={options.middleStyle || styles.middle}
          pillStyle={options.middleTextStyle || undefined}
          textColor={options.middleTextColor || undefined}
          onPress={press(options.middleOnPress)}
        />
      )}
    </>
  );
};

/**
 * The content doesn't grow, so a short text keeps the card small. It may shrink and is capped at
 * 0.7 of the screen's height, 560 of 800, beyond which it scrolls while the buttons stay in view.
 */
const styles = StyleSheet.create({
  card: {
    maxHeight: '100%',
    padding: 20,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
  },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: 10 },
  titleText: { flexShrink: 1 },
  titleRight: { marginLeft: 5 },
  titleLeft: { position: 'absolute', left: 0 },
  content: { flexGrow: 0, flexShrink: 1, maxHeight: 0.7 * height },
  contentPadding: { paddingHorizontal: 0.05 * width, paddingVertical: 0.01 * height },
  /** A short text stands in the middle; a long one fills the width and keeps its left edge. */
  text: { alignSelf: 'center' },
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
  row: { flexDirection: 'row', marginTop: 10 },
  half: { flex: 1 },
  column: { marginTop: 10 },
  middle: { height: 50, marginTop: 10, paddingVertical: 5 },
});
