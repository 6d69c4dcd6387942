import { type Ref, useImperativeHandle, useState } from 'react';

/** How a page holds a modal that needs nothing to open. */
export interface ModalHandle {
  openModal(): void;
  closeModal(): void;
}

/** Whether a modal that is held by reference is open, and the way to close it. `onOpen` starts it afresh. */
export const useModalHandle = (ref: Ref<ModalHandle> | undefined, onOpen?: () => void) => {
  const [isOpen, setIsOpen] = useState(false);
  const closeModal = () => setIsOpen(false);
  useImperativeHandle(ref, () => ({
    openModal() {
      onOpen?.();
      setIsOpen(true);
    },
    closeModal,
  }));
  return [isOpen, closeModal] as const;
};
