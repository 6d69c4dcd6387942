import { type Ref, useImperativeHandle, useState } from 'react';

/** How a page holds a modal; most need nothing to open. */
export interface ModalHandle<Opening extends unknown[] = []> {
  openModal(...opening: Opening): void;
  closeModal(): void;
}

/** Whether a modal that is held by reference is open, and the way to close it. `onOpen` starts it afresh. */
export const useModalHandle = <Opening extends unknown[] = []>(
  ref: Ref<ModalHandle<Opening>> | undefined,
  onOpen?: (...opening: NoInfer<Opening>) => void,
) => {
  const [isOpen, setIsOpen] = useState(false);
  const closeModal = () => setIsOpen(false);
  useImperativeHandle(ref, () => ({
    openModal(...opening) {
      onOpen?.(...opening);
      setIsOpen(true);
    },
    closeModal,
  }));
  return [isOpen, closeModal] as const;
};
