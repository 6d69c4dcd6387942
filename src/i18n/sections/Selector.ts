/**
 * The label of a choice that selects everything in a list.
 */
export const Selector = {
  all: '全選',
} as const;
