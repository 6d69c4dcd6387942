/**
 * Gives no device id, so callers must cope with null.
 */
export const readDeviceId = async (): Promise<string | null> => null;

export const createRandomId = (): string => crypto.randomUUID();
