export interface Missing {
  missingInput: readonly string[];
  missingReading?: readonly string[];
}

/** The labels whose condition holds. */
export const labelsWhere = (...rows: [isMissing: unknown, label: string][]): string[] =>
  rows.flatMap(([isMissing, label]) => (isMissing ? label : []));
