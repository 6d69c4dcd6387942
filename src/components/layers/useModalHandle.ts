import { type Ref, useImperativeHandle, useState } from 'react';

/** The `ref` by which a page opens a modal. `Opening` are the arguments of `openModal`; most modals have none. */
export interface ModalHandle<Opening extends unknown[] = []> {
  openModal(...opening: Opening): void;
  closeModal(): void;
}

/**
 * For a modal that is opened through its `ref`: whether it is open, and a function to close it. `onOpen` is called at
 * each opening, to reset its state.
 */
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
