import { AppStatusManager } from './AppStatusManager';
import { AsyncStorageManager } from './AsyncStorageManager';
import { storedLoginId } from './storedLoginId';

/**
 * Call it once the user's new address has been saved. A saved login that names the account by its address would be
 * refused at the next start.
 */
export const noteNewEmail = async (email: string): Promise<void> => {
  const [role, userId] = [AppStatusManager.getUserType(), AppStatusManager.getId()];
  AppStatusManager.setEmail(email);
  const { loginId, loginToken, formerIds = [] } = await AsyncStorageManager.getUserLoginKey(role);
  if (!loginId?.includes('@') || loginId === email || AppStatusManager.getId() !== userId) return;
  AppStatusManager.setLoginId(email);
  const earlier = [loginId, ...formerIds.filter((id) => id !== email)];
  await AsyncStorageManager.saveLoginKey({ loginId: email, loginToken, formerIds: earlier });
  if ((await storedLoginId.read()) === loginId) await storedLoginId.save(email);
};
