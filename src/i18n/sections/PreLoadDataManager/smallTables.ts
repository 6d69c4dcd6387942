/**
 * Two short tables that index.ts spreads, each becoming its own sub-section.
 */
export const smallTableTexts = {
  studentRole: { parent: '家長', student: '學生' },
  withdrawMethod: { BankTransfer: '銀行轉賬' },
} as const;
