/**
 * The label for the area where someone lives.
 */
export const PersonalFileView = {
  livingArea: '居住地區',
} as const;
