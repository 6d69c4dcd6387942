import { Buttons, type ButtonsProps } from '../buttons/Buttons';

export interface SheetOpenerProps extends Omit<ButtonsProps, 'onPress'> {
  openModal: () => void;
  /** The owner's own, called once the sheet is open. */
  onPress?: () => void;
}

/** What stands in a form in place of a sheet; a tap opens the sheet. */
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
