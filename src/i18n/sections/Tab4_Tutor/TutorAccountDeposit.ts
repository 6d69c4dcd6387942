/** Topping up the tutor's wallet. */
export const TutorAccountDeposit = {
  add: '增值',
} as const;
