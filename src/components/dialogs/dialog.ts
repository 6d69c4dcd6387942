import type { ReactNode, Ref } from 'react';
import type { DimensionValue, ScrollViewInstance, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { createListeners } from '@/platform/listeners';
import { SECOND } from '@/tools/durations';
import { doubleTap } from '../buttons/doubleTap';

/** What a dialog shows. An empty text, 0, false or null counts as missing. */
export interface AlertsModalOptions {
  /** A text or an element. */
  title?: ReactNode;
  /** Shown at the left end of the title's line. */
  titleLeft?: ReactNode;
  titleRight?: ReactNode;
  /** Shown above the content. It doesn't scroll. */
  upperContent?: ReactNode;
  content?: ReactNode;
  /** The two buttons side by side. They show only if both have a word. */
  leftWord?: string | null;
  leftOnPress?: (() => void) | null;
  rightWord?: string | null;
  rightOnPress?: (() => void) | null;
  /** Makes the left button the main, filled one, not the right one. */
  isLeftMain?: boolean;
  /** The two buttons one above the other. They show only if both have a word. */
  topWord?: string | null;
  topOnPress?: (() => void) | null;
  bottomWord?: string | null;
  bottomOnPress?: (() => void) | null;
  middleWord?: string | null;
  middleOnPress?: (() => void) | null;
  middleStyle?: StyleProp<ViewStyle>;
  middleTextStyle?: StyleProp<ViewStyle>;
  middleTextColor?: TextStyle['color'];
  showNeverShown?: boolean;
  /** Called at each tap on the "never again" box. */
  neverShownOnPress?: (() => void) | null;
  isCheckedShort?: boolean;
  /** If false, a tap beside the dialog doesn't close it, and during the countdown nothing does. */
  cancelable?: boolean | 0 | null;
  /** If true, the buttons don't close the dialog. */
  disabledCloseModal?: boolean;
  /** Called whenever the dialog closes, whatever closed it. */
  cancel?: (() => void) | null;
  /** For so many seconds the main button can't be pressed. Without this option a countdown that runs goes on. */
  time?: number | null;
  width?: DimensionValue;
  /** If false, the content reaches to the edges of the dialog. */
  padding?: boolean | 0 | null;
  /** By this the page can scroll a long content. */
  contentRef?: Ref<ScrollViewInstance>;
  justifyContent?: 'center' | 'flex-start' | 'flex-end';
}

export interface DialogState {
  isVisible: boolean;
  options: AlertsModalOptions;
  secondsLeft: number;
  isNeverAgain: boolean;
  /** How often the dialog has closed. Used as a `key`, it resets the state of the content at each opening. */
  closings: number;
}

/** For options that are on by default: undefined and null count as true. */
export const isOn = (flag: boolean | 0 | null | undefined): boolean => Boolean(flag ?? true);

/**
 * The behaviour of a dialog, without its looks. One of the kind "fullScreen" can be closed during its countdown, which
 * then goes on.
 */
export const createDialog = (kind: 'card' | 'fullScreen' = 'card') => {
  const changes = createListeners();
  let state: DialogState = {
    isVisible: false,
    options: {},
    secondsLeft: 0,
    isNeverAgain: false,
    closings: 0,
  };
  let ticks: ReturnType<typeof setInterval> | undefined;

  const change = (part: Partial<DialogState>) => {
    state = { ...state, ...part };
    changes.notify();
  };

  const stopCountdown = () => clearInterval(ticks);

  const startCountdown = (seconds: number) => {
    stopCountdown();
    change({ secondsLeft: seconds });
    if (seconds <= 0) return;
    ticks = setInterval(() => {
      change({ secondsLeft: state.secondsLeft - 1 });
      if (state.secondsLeft <= 0) stopCountdown();
    }, SECOND);
  };

  const closeModal = () => {
    if (kind === 'fullScreen') {
      change({ isVisible: false });
    } else {
      if (!state.isVisible || (!isOn(state.options.cancelable) && state.secondsLeft > 0)) return;
      stopCountdown();
      change({ isVisible: false, secondsLeft: 0, closings: state.closings + 1 });
    }
    state.options.cancel?.();
  };

  return {
    subscribe: changes.subscribe,
    getState: () => state,

    openModal(options?: AlertsModalOptions) {
      if (!options) return;
      change({ isVisible: true, options, isNeverAgain: Boolean(options.isCheckedShort) });
      if ('time' in options) startCountdown(options.time || 0);
    },
    closeModal,
    /** Replaces the content of the open dialog, or its place on the screen, as when the keyboard opens. */
    refresh({ content, justifyContent }: Pick<AlertsModalOptions, 'content' | 'justifyContent'> = {}) {
      const { options } = state;
      change({
        options: {
          ...options,
          content: content || options.content,
          justifyContent: justifyContent ?? options.justifyContent,
        },
      });
    },
    /**
     * Calls the handler of a button, then closes the dialog. So if the handler opens this same dialog again, that is
     * closed too, unless the first one had `disabledCloseModal`.
     */
    press(handler: (() => void) | null | undefined) {
      if (!state.isVisible) return;
      const staysOpen = state.options.disabledCloseModal;
      doubleTap.noteSceneChange();
      handler?.();
      if (!staysOpen) closeModal();
    },
    toggleNeverAgain() {
      change({ isNeverAgain: !state.isNeverAgain });
      state.options.neverShownOnPress?.();
    },
    stopCountdown,
  };
};

export type Dialog = ReturnType<typeof createDialog>;
