/*
 * Drives `createDialog` by its methods and reads the outcome from `getState`, without rendering
 * anything. Each test makes its own dialog, so no options or countdown pass from one to the next.
 * The clock is faked: `advanceTimersByTime` runs the ticks of the countdown at once, and
 * `getTimerCount` tells whether its interval has been cleared.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createDialog } from './dialog';

// Must come before a dialog opens with a `time`, or its interval would run on the real clock.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const isVisible = (dialog: ReturnType<typeof createDialog>) => dialog.getState().isVisible;

describe('a dialog', () => {
  it('runs the handler of a button, then closes once, whatever the handler did', () => {
    const calls: string[] = [];
    const dialog = createDialog();
    dialog.openModal({ content: 'first', cancel: () => calls.push('cancel') });
    dialog.press(() => {
      calls.push('handler');
      // The handler closes the dialog itself. The close that `press` adds afterwards finds it
      // hidden and returns early, so `cancel` is recorded once.
      dialog.closeModal();
    });
    dialog.press(() => calls.push('second tap'));
    expect(calls).toEqual(['handler', 'cancel']);
  });

  it('closes what a handler opened on it, unless the dialog of the button is told to stay', () => {
    const dialog = createDialog();
    dialog.openModal({ content: 'first' });
    // `press` reads `disabledCloseModal` before it calls the handler. The flag of the second
    // options therefore comes too late to keep them open.
    dialog.press(() => dialog.openModal({ content: 'second', disabledCloseModal: true }));
    expect(isVisible(dialog)).toBe(false);

    dialog.openModal({ content: 'first', disabledCloseModal: true });
    dialog.press(() => dialog.openModal({ content: 'second' }));
    expect(dialog.getState()).toMatchObject({ isVisible: true, options: { content: 'second' } });
    dialog.press(null);
    expect(isVisible(dialog)).toBe(false);
  });

  it('starts afresh at every opening and lets its content and its place be changed', () => {
    const dialog = createDialog();
    dialog.openModal({ title: 'title', content: 'first', isCheckedShort: true });
    // Opening replaces the options as a whole, so the title of the first opening is gone and the
    // box is unticked again.
    dialog.openModal({ content: 'second' });
    dialog.refresh({ content: 'third' });
    dialog.refresh({ justifyContent: 'flex-start' });
    expect(dialog.getState()).toMatchObject({
      options: { content: 'third', justifyContent: 'flex-start' },
      isNeverAgain: false,
    });
    expect(dialog.getState().options.title).toBeUndefined();
  });
});

describe('the countdown of a dialog', () => {
  it('keeps a dialog open that cannot be cancelled, and counts down to 0', () => {
    const dialog = createDialog();
    dialog.openModal({ cancelable: false, time: 5, middleWord: 'OK' });
    vi.advanceTimersByTime(4000);
    // Ignored: 5 - 4 leaves 1 second, and the dialog isn't cancelable.
    dialog.closeModal();
    expect(dialog.getState()).toMatchObject({ isVisible: true, secondsLeft: 1 });
    // The first of these seconds brings the count to 0 and clears the interval, so the other four
    // can't make it negative.
    vi.advanceTimersByTime(5000);
    expect(dialog.getState().secondsLeft).toBe(0);
    expect(vi.getTimerCount()).toBe(0);
    dialog.closeModal();
    expect(isVisible(dialog)).toBe(false);
  });

  it('goes on when the dialog is opened again without a time, and ends with a new one', () => {
    const dialog = createDialog();
    dialog.openModal({ cancelable: false, time: 5 });
    vi.advanceTimersByTime(2000);
    // Options without the key `time` leave the countdown alone, so 5 - 2 = 3 stays.
    dialog.openModal({ cancelable: false, content: 'changed' });
    expect(dialog.getState().secondsLeft).toBe(3);
    // Here the key is present, and null counts as 0: the old interval is cleared and no new one
    // starts.
    dialog.openModal({ cancelable: false, time: null });
    expect(dialog.getState().secondsLeft).toBe(0);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('ends when a cancelable dialog closes', () => {
    const dialog = createDialog();
    dialog.openModal({ time: 5 });
    dialog.closeModal();
    expect(dialog.getState()).toMatchObject({ isVisible: false, secondsLeft: 0 });
    expect(vi.getTimerCount()).toBe(0);
  });

  it('goes on behind a dialog that filled the screen, which closes whenever it is told to', () => {
    const dialog = createDialog('fullScreen');
    dialog.openModal({ cancelable: false, time: 5 });
    // Closing this kind only hides it. The interval runs on, so 5 - 2 = 3 seconds are left while
    // it is invisible.
    dialog.closeModal();
    vi.advanceTimersByTime(2000);
    expect(dialog.getState()).toMatchObject({ isVisible: false, secondsLeft: 3 });
    dialog.openModal({ content: 'second' });
    expect(dialog.getState()).toMatchObject({ isVisible: true, secondsLeft: 3 });
  });
});
