import { recordCall } from './outsideCalls';

const handlers: (() => boolean)[] = [];

/**
 * `capture`: text fields would keep the key to themselves. `isComposing`: Escape then cancels a word that is being
 * composed.
 */
globalThis.addEventListener?.(
  'keydown',
  (event) => {
    if (event.key !== 'Escape' || event.isComposing) return;
    for (const handler of handlers.toReversed()) if (handler()) return;
  },
  { capture: true },
);

/** In a browser the Escape key stands for the phone's back button. */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  const entry = () => handler();
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
};

export const exitApp = (): void => recordCall('device', 'exitApp');
