import { AppStatusManager } from './AppStatusManager';
import { AsyncStorageManager } from './AsyncStorageManager';
import type { CaseDraft } from './caseDraft';

const KEY = 'STUDENT_ADDRESS_INFO';

export type CaseAddress = Pick<CaseDraft, 'Address' | 'DetailAddress' | 'AddressCoordinate'>;

/** The address of the last case posted on this phone. Only the student who posted it can read it. */
export const lastAddress = {
  read(): CaseAddress | undefined {
    const stored = AsyncStorageManager.getCache<CaseAddress & { SID?: number }>(KEY);
    return stored?.SID === AppStatusManager.getId() ? stored : undefined;
  },
  save: ({ Address, DetailAddress, AddressCoordinate }: CaseAddress): Promise<void> =>
    AsyncStorageManager.save(KEY, {
      Address,
      DetailAddress,
      AddressCoordinate,
      SID: AppStatusManager.getId(),
    }),
};
