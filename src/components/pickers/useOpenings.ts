import { useState } from 'react';

export interface Callbacks<SetValue> {
  /** Called with the whole choice after each change. */
  setValue?: SetValue;
  /** Called when the user has finished. */
  confirm?: () => void;
}

/**
 * Handles opening and closing a picker. The callbacks passed to an opening are used until a later opening passes
 * others.
 */
export const useOpenings = <SetValue, Options extends Callbacks<SetValue>>(own: Callbacks<SetValue> = {}) => {
  const [isOpen, setIsOpen] = useState(false);
  /** Counts the openings. Used as a `key`, it resets the picker each time. */
  const [count, setCount] = useState(0);
  const [options, setOptions] = useState<Options>();
  const { setValue = own.setValue, confirm = own.confirm } = options ?? {};
  return {
    isOpen,
    count,
    options,
    setValue,
    confirm,
    open(opening: Options) {
      const { setValue = options?.setValue, confirm = options?.confirm } = opening;
      setOptions({ ...opening, setValue, confirm });
      setCount(count + 1);
      setIsOpen(true);
    },
    close: () => setIsOpen(false),
  };
};
