import { hasDevHandles } from '@/config/settings';

interface OutsideCall {
  service: string;
  operation: string;
  args: unknown[];
}

/** Calls to outside services that need an account or a phone. Journeys read them here. */
export const outsideCalls: OutsideCall[] = [];

export const recordCall = (service: string, operation: string, ...args: unknown[]): void => {
  if (hasDevHandles) outsideCalls.push({ service, operation, args });
};
