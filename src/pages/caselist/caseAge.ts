import { HOUR } from '@/tools/durations';

const EARLY_BIRD_HOURS = 2;
const FINAL_CALL_FROM = 36;

/** From `hour` on, up to and including `until`, the platform's fee is `price` dollars less. */
const FINAL_CALL_STEPS = [
  { hour: FINAL_CALL_FROM, until: 48, price: 10 },
  { hour: 48, until: 72, price: 20 },
  { hour: 72, until: 7 * 24, price: 50 },
] as const;

export const isEarlyBird = (age: number): boolean => age < EARLY_BIRD_HOURS * HOUR;

export const finalCall = (age: number) =>
  age >= FINAL_CALL_FROM * HOUR ? FINAL_CALL_STEPS.find(({ until }) => age <= until * HOUR) : undefined;
