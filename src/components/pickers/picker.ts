/** A button of a picker, ready to draw. */
export interface PickerButton {
  readonly id: string;
  readonly label: string;
  readonly selected: boolean;
}

/** Buttons with a title; "" if the section has none. */
export interface PickerSection {
  readonly title: string;
  readonly buttons: readonly PickerButton[];
}

/** The result of a tap. If the tap was refused, `state` is the old one and `toast` tells why. */
export interface PickerOutcome<State> {
  readonly state: State;
  readonly toast?: string;
}
