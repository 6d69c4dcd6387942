/**
 * The unit 日 for days, spread into PreLoadDataManager as its `extendConfirmDate` sub-section.
 */
export const feeTexts = {
  extendConfirmDate: {
    day: '日',
  },
} as const;
