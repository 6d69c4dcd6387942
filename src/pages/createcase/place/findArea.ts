import type { RegionKey } from '@/data/areas';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

export interface FoundArea {
  region: RegionKey;
  district: string;
  address: string[];
}

/** The area whose name is in the address, or whose id is in the list. If there are several, the table's last one. */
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
