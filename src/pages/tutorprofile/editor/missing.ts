export interface Missing {
  missingInput: readonly string[];
  missingReading?: readonly string[];
}

/** The labels of the rows whose condition is true. */
export const labelsWhere = (...rows: [isMissing: unknown, label: string][]): string[] =>
  rows.flatMap(([isMissing, label]) => (isMissing ? label : []));
