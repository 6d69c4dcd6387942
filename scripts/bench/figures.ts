/** A row of the table. */
export interface Figure {
  name: string;
  unit?: string;
  measured: number;
  /** The value that it is compared with, from the same run. */
  against: number;
  /** The highest allowed ratio of the two, or by how much `measured` may be higher than `against`. */
  limit: number | { more: number };
}

/**
 * The average of the middle half of the values. Like a median it ignores outliers, but it doesn't jump by a whole
 * frame.
 */
export const typical = (values: number[]): number => {
  const quarter = Math.floor(values.length / 4);
  const middle = values.toSorted((one, other) => one - other).slice(quarter, values.length - quarter);
  return middle.reduce((sum, value) => sum + value, 0) / middle.length;
};

export const isMet = ({ measured, against, limit }: Figure): boolean =>
  typeof limit === 'number' ? measured / against <= limit : measured - against <= limit.more;

const cellsOf = (figure: Figure) => {
  const { unit, measured, against, limit } = figure;
  const shown = (value: number) => (unit ? `${value.toFixed(1)} ${unit}` : String(value));
  return {
    measured: shown(measured),
    against: shown(against),
    ratio: typeof limit === 'number' ? (measured / against).toFixed(2) : `${measured - against} more`,
    'at most': typeof limit === 'number' ? String(limit) : `${limit.more} more`,
    met: isMet(figure) ? 'yes' : 'NO',
  };
};

export const printTable = (figures: Figure[]): void =>
  console.table(Object.fromEntries(figures.map((figure) => [figure.name, cellsOf(figure)])));
