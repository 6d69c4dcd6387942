import { recordCall } from './outsideCalls';

const handlers: (() => boolean)[] = [];

/** Heard before the fields, which keep their keys to themselves. While a word is composed, Escape belongs to it. */
globalThis.addEventListener?.(
  'keydown',
  (event) => {
    if (event.key !== 'Escape' || event.isComposing) return;
    for (const handler of handlers.toReversed()) if (handler()) return;
  },
  { capture: true },
);

/** In a browser the Escape key plays the phone's back button. */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  const entry = () => handler();
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
};

export const exitApp = (): void => recordCall('device', 'exitApp');
