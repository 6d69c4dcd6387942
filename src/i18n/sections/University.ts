/**
 * The Chinese name of the University of Hong Kong.
 */
export const University = {
  hku: '香港大學',
} as const;
