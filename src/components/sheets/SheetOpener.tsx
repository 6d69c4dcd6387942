import { Buttons, type ButtonsProps } from '../buttons/Buttons';

export interface SheetOpenerProps extends Omit<ButtonsProps, 'onPress'> {
  openModal: () => void;
  /** Called when the sheet has been opened. */
  onPress?: () => void;
}

/** The control on the page that opens a sheet by a tap. */
export const SheetOpener = ({ openModal, onPress, children, ...button }: SheetOpenerProps) =>
  children ? (
    <Buttons
      {...button}
      onPress={() => {
        openModal();
        onPress?.();
      }}
    >
      {children}
    </Buttons>
  ) : null;
