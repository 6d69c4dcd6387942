/** The form in which the lessons of a case are arranged. */
export const ModalConfirmCase = { setting: '設定' } as const;
