import { useState } from 'react';

export interface Callbacks<SetValue> {
  /** Called with the whole choice after every change. */
  setValue?: SetValue;
  /** Called when the choice is done. */
  confirm?: () => void;
}

/** The openings of a picker. Their callbacks stay in force until a later opening brings its own. */
export const useOpenings = <SetValue, Options extends Callbacks<SetValue>>(own: Callbacks<SetValue> = {}) => {
  const [isOpen, setIsOpen] = useState(false);
  /** Tells one opening from the next, so that each starts afresh. */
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
