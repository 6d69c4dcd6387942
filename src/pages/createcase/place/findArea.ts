import type { RegionKey } from '@/data/areas';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

export interface FoundArea {
  region: RegionKey;
  district: string;
  address: string[];
}

/** The area that a street address names, or that a list of ids holds. Of several, the last in the table counts. */
export const findArea = (where: string | readonly string[]): FoundArea | undefined => {
  const table = PreLoadDataManager.getAddressDataDistrict();
  return table.key
    .flatMap((region) =>
      Object.entries(table[region].district).flatMap(([district, areas]) =>
        areas
          .filter(({ id, name }) => where.includes(name) || where.includes(id))
          .map(({ id }) => ({ region, district, address: [id] })),
      ),
    )
    .at(-1);
};
