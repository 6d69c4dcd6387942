import { hasDevHandles } from '@/config/settings';

interface OutsideCall {
  service: string;
  operation: string;
  args: unknown[];
}

/** What the app asked of outside services that only run with an account or on a phone; journeys read it. */
export const outsideCalls: OutsideCall[] = [];

export const recordCall = (service: string, operation: string, ...args: unknown[]): void => {
  if (hasDevHandles) outsideCalls.push({ service, operation, args });
};
