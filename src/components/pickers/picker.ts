/** A button of a picker, ready to draw. */
export interface PickerButton {
  readonly id: string;
  readonly label: string;
  readonly selected: boolean;
}

/** Buttons under a title, which is empty when the section has none. */
export interface PickerSection {
  readonly title: string;
  readonly buttons: readonly PickerButton[];
}

/** What came of a tap. A refused tap gives back the state as it was. */
export interface PickerOutcome<State> {
  readonly state: State;
  readonly toast?: string;
}
