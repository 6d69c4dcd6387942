/**
 * A single payment label, kept as an object like the other sections.
 */
export const StudentAccountDepositPage = { pay: '付款' } as const;
