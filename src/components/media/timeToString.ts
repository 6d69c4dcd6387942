import { padLeadingZeros } from '@/tools/texts';

/** Seconds as a clock shows them, such as 1:05. */
export const timeToString = (seconds: number | null | undefined): string => {
  if (typeof seconds !== 'number' || !Number.isFinite(seconds)) return '--:--';
  const whole = Math.floor(seconds);
  return `${Math.floor(whole / 60)}:${padLeadingZeros(whole % 60, 2)}`;
};
