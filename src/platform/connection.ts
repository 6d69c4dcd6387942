/** True if a server answers at this address. */
export const isReachable = async (address: string): Promise<boolean> => {
  try {
    await fetch(address, { method: 'HEAD', mode: 'no-cors' });
    return true;
  } catch {
    return false;
  }
};
