/**
 * The capital S in `ShipTopUpPage` must match the re-export in index.ts.
 */
export const StudentScholarShipTopUpPage = { scholarship: '獎學金' } as const;
