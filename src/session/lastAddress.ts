import { AppStatusManager } from './AppStatusManager';
import { AsyncStorageManager } from './AsyncStorageManager';
import type { CaseDraft } from './caseDraft';

const KEY = 'STUDENT_ADDRESS_INFO';

export type CaseAddress = Pick<CaseDraft, 'Address' | 'DetailAddress' | 'AddressCoordinate'>;

type StoredAddress = CaseAddress & { SID?: number };

const stored = () => AsyncStorageManager.getCache<StoredAddress>(KEY);

/** The address of the last case posted on this phone. Only the student who posted it can read it. */
export const lastAddress = {
  read(): CaseAddress | undefined {
    const address = stored();
    return address?.SID === AppStatusManager.getId() ? address : undefined;
  },
  /** Deletes it together with the student's account. */
  async deleteOf(userId: number | null): Promise<void> {
    if (stored()?.SID === userId) await AsyncStorageManager.delete(KEY);
  },
  async deleteOwnerless(): Promise<void> {
    const address = await AsyncStorageManager.get<StoredAddress>(KEY);
    if (address && !address.SID) await AsyncStorageManager.delete(KEY);
  },
  save: ({ Address, DetailAddress, AddressCoordinate }: CaseAddress): Promise<void> =>
    AsyncStorageManager.save(KEY, {
      Address,
      DetailAddress,
      AddressCoordinate,
      SID: AppStatusManager.getId(),
    }),
};
