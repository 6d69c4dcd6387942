import type { ReactNode, Ref } from 'react';
import type { DimensionValue, ScrollView, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { createListeners } from '@/platform/listeners';
import { SECOND } from '@/tools/durations';
import { doubleTap } from '../buttons/doubleTap';

/** What a dialog shows. An empty text, 0, false or null counts as left out. */
export interface AlertsModalOptions {
  /** A text, or an element that is drawn as it is. */
  title?: ReactNode;
  /** Laid over the left end of the title row. */
  titleLeft?: ReactNode;
  titleRight?: ReactNode;
  /** Stands above the content and does not scroll. */
  upperContent?: ReactNode;
  content?: ReactNode;
  /** The buttons side by side show only when both have a word. */
  leftWord?: string | null;
  leftOnPress?: (() => void) | null;
  rightWord?: string | null;
  rightOnPress?: (() => void) | null;
  /** The left one of the two is filled, in place of the right one. */
  isLeftMain?: boolean;
  /** The stacked buttons show only when both have a word. */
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
  /** Called at every tap on the never-again box. */
  neverShownOnPress?: (() => void) | null;
  isCheckedShort?: boolean;
  /** False: a tap beside the dialog does nothing, and while the countdown runs nothing closes it. */
  cancelable?: boolean | 0 | null;
  /** The buttons leave the dialog open. */
  disabledCloseModal?: boolean;
  /** Called at every close, whatever closed the dialog. */
  cancel?: (() => void) | null;
  /** Seconds that hold the main button back. Left out, a running countdown goes on. */
  time?: number | null;
  width?: DimensionValue;
  /** False: the content reaches to the edges of the card. */
  padding?: boolean | 0 | null;
  /** Lets the opener scroll a long content. */
  contentRef?: Ref<ScrollView>;
  justifyContent?: 'center' | 'flex-start' | 'flex-end';
}

export interface DialogState {
  isVisible: boolean;
  options: AlertsModalOptions;
  secondsLeft: number;
  isNeverAgain: boolean;
  /** How often it has closed: what belongs to one opening is keyed by this. */
  closings: number;
}

/** A switch that is on unless it is turned off. */
export const isOn = (flag: boolean | 0 | null | undefined): boolean => Boolean(flag ?? true);

/**
 * What a dialog does, apart from how it looks. One that fills the screen closes whenever it is told to, and its
 * countdown goes on behind the scenes.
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
    /** Replaces the content of the open dialog, or moves it, such as out of the keyboard's way. */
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
     * A button runs its handler first; what that opens on this same dialog is closed with it, unless the dialog of the
     * button has `disabledCloseModal`.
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
