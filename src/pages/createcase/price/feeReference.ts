/** The kinds of tutor, in the order of the columns in `priceData`. */
export const TUTOR_KINDS = ['uni', 'unigrad', 'full', 'current'] as const;

/**
 * Derived from the array, so a new kind is added there. Each row of `priceData` is a tuple of
 * four, which then has to grow as well.
 */
export type TutorKind = (typeof TUTOR_KINDS)[number];

/** The usual fees for one-to-one lessons, by level. */
export const priceData: Record<string, readonly [string, string, string, string]> = {
  K: ['$100-140', '$170-270', '~$210', '~$360'],
  P1: ['$110-140', '$170-270', '~$210', '~$360'],
  P2: ['$110-150', '$180-280', '~$210', '~$360'],
  P3: ['$110-150', '$180-280', '~$210', '~$360'],
  P4: ['$120-160', '$190-290', '~$250', '~$400'],
  P5: ['$120-160', '$190-290', '~$250', '~$400'],
  P6: ['$130-170', '$200-300', '~$250', '~$400'],
  F1: ['$140-180', '$210-310', '~$300', '~$450'],
  F2: ['$140-180', '$210-310', '~$300', '~$450'],
  F3: ['$150-190', '$220-320', '~$300', '~$450'],
  F4: ['$150-190', '$220-320', '~$350', '~$500'],
  F5: ['$160-200', '$230-330', '~$350', '~$500'],
  F6: ['$160-200', '$230-330', '~$350', '~$500'],
  U: ['$200-230', '$240-340', '~$400', '~$600'],
  ADULT: ['$200-230', '$240-340', '~$400', '~$600'],
};

/**
 * `wizard` and `form` double as the two versions of the fee dialog, which reads `row[version]`;
 * renaming one means renaming both. The same figures appear for one-to-one and group lessons.
 */
export const MUSIC_FEES = [
  { name: 'Case.rook', wizard: '$170-190', form: '$200-250' },
  { name: 'Case.middle', wizard: '$200-250', form: '$230-300' },
  { name: 'Case.high', wizard: '$260-320', form: '$320-400' },
  { name: 'Case.top', wizard: '$330-380', form: '$380-480' },
] as const;

/**
 * Both versions of the dialog show these same figures; only the heading of the fee column differs
 * between them.
 */
export const GROUP_FEES = [
  { name: 'Case.pri', fee: '$110-$210' },
  { name: 'Case.jun', fee: '$130-$230' },
  { name: 'Case.sen', fee: '$160-$260' },
] as const;
