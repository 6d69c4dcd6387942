/** The wheels of the time sheet, for screen readers. */
export const ModalTimeSelector = { hour: '時', minute: '分' } as const;
