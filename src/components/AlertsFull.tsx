/*
 * Shows a full-screen dialog that its owner drives through a ref instead of props. `openModal`
 * stores the options and the countdown, and the next render draws the title, content and buttons
 * from them. A button runs its handler and then, unless `disabledCloseModal` is set, goes through
 * `closeModal`, which `Modals` also gets as its `cancel`. Closing hides the dialog but keeps the
 * options until the next opening replaces them.
 */
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { ButtonsRow } from './ButtonsRow';
import { DialogButton } from './DialogButton';
import { type AlertsModalOptions, isOn } from './dialog';
import { Modals } from './Modals';
import { overlayInsets } from './Overlay';
import { Sizes } from './Sizes';

/** An empty text, 0, false or null counts as left out. */
export interface AlertsFullOptions
  extends Pick<
    AlertsModalOptions,
    | 'titleRight'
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
  > {
  /**
   * A string gets the title's font and colour and also serves as the label of the dialog. An
   * element is drawn as it is and gives no label.
   */
  title?: string | ReactElement | null;
  content?: ReactElement | null;
}

export interface AlertsFullHandle {
  /**
   * Replaces all options of the previous opening. Without options it does nothing.
   */
  openModal(options?: AlertsFullOptions): void;
  closeModal(): void;
  /**
   * Replaces the content alone and keeps title, buttons and countdown. Empty content changes
   * nothing.
   */
  refresh(options?: Pick<AlertsFullOptions, 'content'>): void;
}

const BACKDROP = '#62626280';
const SECOND = 1000;
/**
 * Read once when the module loads, so the styles below keep these measures.
 */
const { width, height, safeAreaHeight } = ScreenDimensions;

/** Counts down to 0 once a second, whatever happens to the page. */
const useCountdown = () => {
  const [secondsLeft, setSecondsLeft] = useState(0);
  useEffect(() => {
    if (secondsLeft <= 0) return undefined;
    // There is one timeout for each value: 3 becomes 2, 1 and 0, and then no new one starts. The
    // cleanup drops the pending timeout when the count is set anew or the dialog unmounts, so two
    // never run together.
    const tick = setTimeout(() => setSecondsLeft(secondsLeft - 1), SECOND);
    return () => clearTimeout(tick);
  }, [secondsLeft]);
  return [secondsLeft, setSecondsLeft] as const;
};

/** A dialog that fills the screen, for texts that the user has to stay with. The phone's back button leaves it open. */
export const AlertsFull = ({ ref }: { ref?: Ref<AlertsFullHandle> }) => {
  const [isOpen, setIsOpen] = useState(false);
  const [options, setOptions] = useState<AlertsFullOptions>({});
  const [secondsLeft, setSecondsLeft] = useCountdown();

  // `cancel` runs on this path whatever led to it, so it also follows the handler of a button that
  // closes the dialog.
  const closeModal = () => {
    setIsOpen(false);
    options.cancel?.();
  };
  // Without a dependency list the handle is made anew after each render. `closeModal` and
  // `refresh` read `options` from their render, so an older handle would call an outdated `cancel`
  // or bring back old options.
  useImperativeHandle(ref, () => ({
    openModal(opening) {
      if (!opening) return;
      setOptions(opening);
      // A missing time leaves the count as it is, while null sets it to 0.
      if (opening.time !== undefined) setSecondsLeft(opening.time ?? 0);
      setIsOpen(true);
    },
    closeModal,
    refresh: ({ content } = {}) => content && setOptions({ ...options, content }),
  }));

  const press = (handler: AlertsFullOptions['leftOnPress']) => () => {
    // Once a render has closed the dialog, a late press runs neither the handler nor a second
    // `cancel`.
    if (!isOpen) return;
    handler?.();
    if (!options.disabledCloseModal) closeModal();
  };
  const { title, titleRight, content, leftWord, rightWord, middleWord } = options;

  // The left and right buttons appear only as a pair, so one word alone draws neither. The middle
  // button is independent of them and stays disabled, with the seconds as its word, until the
  // count reaches 0.
  return (
    <Modals
      isVisible={isOpen}
      cancelable={isOn(options.cancelable)}
      cancel={closeModal}
      disableBack
      backgroundColor={BACKDROP}
      backgroundColorEdge={BACKDROP}
      justifyContent={options.justifyContent || 'center'}
      label={typeof title === 'string' ? title : undefined}
    >
      <View style={styles.page}>
        <View style={styles.title}>
          {typeof title === 'string' ? (
            <ButtonsRow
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
          {titleRight}
        </View>
        <View style={styles.body}>
          {content && (
            <ScrollView
              bounces={false}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={[styles.content, isOn(options.padding) && styles.contentPadding]}
            >
              {content}
            </ScrollView>
          )}
        </View>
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
        {middleWord && (
          <DialogButton
            word={secondsLeft > 0 ? `餘下 ${secondsLeft} 秒` : middleWord}
            disabled={secondsLeft > 0}
            style={styles.middle}
            onPress={press(options.middleOnPress)}
          />
        )}
      </View>
    </Modals>
  );
};

/**
 * The negative margins of the page are made up for by its padding. With a top inset of 24 the page
 * moves up by 24 and pads 44, so its content starts 20 below the unshifted edge.
 */
const styles = StyleSheet.create({
  /** White to all edges of the screen, below the system's own bars too. */
  page: {
    flex: 1,
    width: '100%',
    marginTop: -overlayInsets.top,
    marginBottom: -overlayInsets.bottom,
    paddingTop: 20 + overlayInsets.top,
    paddingHorizontal: 20,
    paddingBottom: safeAreaHeight,
    backgroundColor: Colors.white,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingVertical: 10,
  },
  titleText: { flexShrink: 1 },
  body: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center' },
  contentPadding: { paddingHorizontal: 0.05 * width, paddingVertical: 0.01 * height },
  row: { flexDirection: 'row', marginTop: 10 },
  half: { flex: 1 },
  middle: { height: 65, marginTop: 10, paddingTop: 5, paddingHorizontal: 5, paddingBottom: 20 },
});
