export const University = {} as const;
