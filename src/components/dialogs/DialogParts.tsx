/*
 * Holds the building blocks from which the dialogs are put together. `useDialog` creates the
 * dialog object and subscribes the component to its state; the layer, title, content and button
 * parts are then drawn from that state. A press goes to `dialog.press` with the handler from the
 * options, so the parts keep no state of their own. A button part draws nothing when a word it
 * needs is missing, which lets a dialog include them without checks.
 */
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import { Modals, type ModalsProps } from '../layers/Modals';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { DialogButton } from './DialogButton';
import { type AlertsModalOptions, createDialog, type Dialog, type DialogState, isOn } from './dialog';

const BACKDROP = '#62626280';

/**
 * Tells plain text, which needs a text component around it, from ready-made elements, which are
 * drawn as they are. Numbers count as text too.
 */
const isText = (content: unknown): content is string | number =>
  typeof content === 'string' || typeof content === 'number';

/** True for a text that fits into one or two lines. */
const isShort = (text: string): boolean => text.length <= 32 && !text.includes('\n');

/** Makes a dialog for a component, and returns it with what it shows now. */
export const useDialog = (kind?: Parameters<typeof createDialog>[0]) => {
  // The function form of `useState` creates the dialog once, at the first drawing. A `kind` that
  // changes later has no effect.
  const [dialog] = useState(() => createDialog(kind));
  // Returns the cleanup itself, so the countdown is stopped when the component goes away. The
  // method is passed on without its object, so it must not rely on `this`; the same holds for
  // `subscribe` and `getState` below.
  useEffect(() => dialog.stopCountdown, [dialog]);
  // `getState` must return the same object until something has changed. A new object at each call
  // would make React draw the component again without end.
  return [dialog, useSyncExternalStore(dialog.subscribe, dialog.getState)] as const;
};

/**
 * Both must come from the same `useDialog` call: the parts draw what `state` says, but send
 * presses to `dialog`.
 */
interface DialogProps {
  dialog: Dialog;
  state: DialogState;
}

interface DialogLayerProps extends DialogProps, Pick<ModalsProps, 'disableBack'> {
  children: ReactNode;
}

/**
 * The dimmed screen behind a dialog. Screen readers announce the dialog by its title, or without one by its content.
 */
export const DialogLayer = ({ dialog, state, disableBack, children }: DialogLayerProps) => {
  const { title, content, cancelable, justifyContent } = state.options;
  // The label is the first of title and content that is a non-empty text. With an icon as title
  // and 'Sure?' as content it is 'Sure?'; if both are elements, it is undefined.
  return (
    <Modals
      isVisible={state.isVisible}
      cancelable={isOn(cancelable)}
      cancel={dialog.closeModal}
      disableBack={disableBack}
      backgroundColor={BACKDROP}
      backgroundColorEdge={BACKDROP}
      justifyContent={justifyContent || 'center'}
      label={[title, content].filter(Boolean).find(isText)?.toString()}
    >
      {children}
    </Modals>
  );
};

/**
 * `titleLeft` is taken out of the row, so it doesn't push the title off centre. `titleRight` stays
 * in the row and shares the centred space with the title, which shrinks if both don't fit.
 */
export const DialogTitle = ({ title, titleLeft, titleRight }: AlertsModalOptions) => (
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
      <View style={styles.titleText}>{title || null}</View>
    )}
    {titleRight || null}
    {titleLeft ? <View style={styles.titleLeft}>{titleLeft}</View> : null}
  </View>
);

/**
 * `style` is for the scrolling frame and can limit its height; `contentStyle` is for what scrolls
 * inside it. The padding switched on by `padding` is applied after `contentStyle`, so it wins over
 * the same properties there.
 */
interface DialogContentProps extends Pick<AlertsModalOptions, 'content' | 'contentRef' | 'padding'> {
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * A text of up to 32 characters without a line break is centred; one of 33, or one with a line
 * break, is aligned left.
 */
export const DialogContent = ({ content, contentRef, padding, style, contentStyle }: DialogContentProps) =>
  content ? (
    <ScrollView
      ref={contentRef}
      style={style}
      contentContainerStyle={[contentStyle, isOn(padding) && styles.contentPadding]}
      bounces={false}
      showsVerticalScrollIndicator={false}
    >
      {isText(content) ? (
        <ButtonsRow
          color={Colors.gray}
          textAlign={isShort(String(content)) ? 'center' : 'left'}
          viewStyles={styles.text}
        >
          {content}
        </ButtonsRow>
      ) : (
        content
      )}
    </ScrollView>
  ) : null;

/** `leftWord` and `rightWord`, side by side. */
export const ChoiceButtons = ({ dialog, state: { options } }: DialogProps) =>
  options.leftWord && options.rightWord ? (
    <View style={[styles.buttons, styles.row]}>
      <View style={styles.half}>
        <DialogButton
          kind={options.isLeftMain ? 'primary' : 'secondary'}
          word={options.leftWord}
          onPress={() => dialog.press(options.leftOnPress)}
        />
      </View>
      <View style={styles.half}>
        <DialogButton
          kind={options.isLeftMain ? 'secondary' : 'primary'}
          word={options.rightWord}
          onPress={() => dialog.press(options.rightOnPress)}
        />
      </View>
    </View>
  ) : null;

/** `topWord` and `bottomWord`, one above the other. */
export const StackedButtons = ({ dialog, state: { options } }: DialogProps) =>
  options.topWord && options.bottomWord ? (
    <View style={styles.buttons}>
      <DialogButton word={options.topWord} onPress={() => dialog.press(options.topOnPress)} />
      <DialogButton
        kind="secondary"
        word={options.bottomWord}
        onPress={() => dialog.press(options.bottomOnPress)}
      />
    </View>
  ) : null;

interface MainButtonProps extends DialogProps {
  /**
   * Used only if the options have no `middleStyle`, which replaces it as a whole.
   */
  style: StyleProp<ViewStyle>;
}

/** `middleWord`. During a countdown it can't be pressed, and shows the seconds left. */
export const MainButton = ({ dialog, state: { options, secondsLeft }, style }: MainButtonProps) => {
  // With `secondsLeft` at 3, the 3 stands between the two translated words and the button is
  // disabled. At 0 the button shows `middleWord` and can be pressed.
  const isHeldBack = secondsLeft > 0;
  // The `|| undefined` turns null and empty values into undefined, because `DialogButton` uses its
  // default text colour only for undefined.
  return options.middleWord ? (
    <DialogButton
      word={isHeldBack ? `${t('Modal.remain')}${secondsLeft}${t('Modal.sec')}` : options.middleWord}
      disabled={isHeldBack}
      style={options.middleStyle || style}
      pillStyle={options.middleTextStyle || undefined}
      textColor={options.middleTextColor || undefined}
      onPress={() => dialog.press(options.middleOnPress)}
    />
  ) : null;
};

/**
 * Read once when the module loads. On a screen of 400 by 800, `contentPadding` is 20 at the sides
 * and 8 above and below.
 */
const { width, height } = ScreenDimensions;

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingVertical: 10,
  },
  titleText: { flexShrink: 1 },
  titleLeft: { position: 'absolute', left: 0 },
  contentPadding: { paddingHorizontal: 0.05 * width, paddingVertical: 0.01 * height },
  text: { alignSelf: 'center' },
  /** Makes these buttons as wide together as the main button; the area that can be pressed is wider. */
  buttons: { marginTop: 10, marginHorizontal: -5 },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
});
