/** A row of the table. */
export interface Figure {
  name: string;
  unit?: string;
  measured: number;
  /** What it is compared with in the same run. */
  against: number;
  /** The highest ratio of the two; with `none`, the measured may not exceed the other at all. */
  limit: number | 'none';
}

export const median = (values: number[]): number =>
  values.toSorted((one, other) => one - other)[values.length >> 1] ?? Number.NaN;

export const isMet = ({ measured, against, limit }: Figure): boolean =>
  limit === 'none' ? measured <= against : measured / against <= limit;

const cellsOf = (figure: Figure) => {
  const { unit, measured, against, limit } = figure;
  const shown = (value: number) => (unit ? `${value.toFixed(1)} ${unit}` : String(value));
  return {
    measured: shown(measured),
    against: shown(against),
    ratio: limit === 'none' ? `${measured - against} more` : (measured / against).toFixed(2),
    'at most': String(limit),
    met: isMet(figure) ? 'yes' : 'NO',
  };
};

export const printTable = (figures: Figure[]): void =>
  console.table(Object.fromEntries(figures.map((figure) => [figure.name, cellsOf(figure)])));
