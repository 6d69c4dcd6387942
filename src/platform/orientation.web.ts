import { recordCall } from './outsideCalls';

export const lockPortrait = (): void => recordCall('orientation', 'lockPortrait');
