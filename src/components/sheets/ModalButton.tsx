import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ButtonsProps } from '../buttons/Buttons';
import { Modals, type ModalsProps } from '../layers/Modals';
import { SheetOpener } from './SheetOpener';

export interface ModalButtonHandle {
  openModal(): void;
  closeModal(): void;
}

export interface ModalButtonProps
  extends Pick<ButtonsProps, 'aria-label' | 'hitSlop'>,
    Pick<ModalsProps, 'backgroundColorEdge' | 'onShow'> {
  /** Drawn in place; a tap on it opens the sheet. */
  button?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  /** Called once a tap has opened the sheet. */
  onPress?: () => void;
  /** A tap does nothing; the owner can still open the sheet. */
  disable?: boolean;
  /** False makes a tap beside the content do nothing. */
  modalCancelable?: boolean;
  modalJustifyContent?: ModalsProps['justifyContent'];
  /** Called at every close. */
  cancel?: () => void;
  isVisible?: boolean;
  /** What the sheet holds. */
  children?: ReactNode;
  ref?: Ref<ModalButtonHandle>;
}

/** A control that opens whatever it holds in a layer over the screen. */
export const ModalButton = ({
  button,
  buttonStyle,
  onPress,
  disable,
  modalCancelable,
  modalJustifyContent = 'flex-start',
  backgroundColorEdge,
  onShow,
  cancel,
  isVisible = true,
  children,
  ref,
  ...opener
}: ModalButtonProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const openModal = () => setIsOpen(true);
  const closeModal = () => {
    setIsOpen(false);
    cancel?.();
  };
  useImperativeHandle(ref, () => ({ openModal, closeModal }));
  if (!isVisible) return null;

  return (
    <>
      <SheetOpener {...opener} style={buttonStyle} disabled={disable} openModal={openModal} onPress={onPress}>
        {button}
      </SheetOpener>
      <Modals
        isVisible={isOpen}
        label={opener['aria-label']}
        cancelable={modalCancelable}
        cancel={closeModal}
        justifyContent={modalJustifyContent}
        backgroundColorEdge={backgroundColorEdge}
        onShow={onShow}
      >
        {children}
      </Modals>
    </>
  );
};
