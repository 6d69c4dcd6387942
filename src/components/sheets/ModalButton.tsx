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
    Pick<ModalsProps, 'backgroundColorEdge'> {
  /** Shown on the page. A tap on it opens the sheet. */
  button?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  /** Called when a tap has opened the sheet. */
  onPress?: () => void;
  /** If true, a tap doesn't open the sheet. The page can still open it through `ref`. */
  disable?: boolean;
  /** If false, a tap beside the content does nothing. */
  modalCancelable?: boolean;
  modalJustifyContent?: ModalsProps['justifyContent'];
  /** Called each time the sheet closes. */
  cancel?: () => void;
  isVisible?: boolean;
  /** The content of the sheet. */
  children?: ReactNode;
  ref?: Ref<ModalButtonHandle>;
}

/** A button that opens its `children` in a layer. */
export const ModalButton = ({
  button,
  buttonStyle,
  onPress,
  disable,
  modalCancelable,
  modalJustifyContent = 'flex-start',
  backgroundColorEdge,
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
      >
        {children}
      </Modals>
    </>
  );
};
