/** Whether anything answers at an address. */
export const isReachable = async (address: string): Promise<boolean> => {
  try {
    await fetch(address, { method: 'HEAD', mode: 'no-cors' });
    return true;
  } catch {
    return false;
  }
};
