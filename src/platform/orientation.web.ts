/*
 * Records requests to turn the screen; nothing is turned.
 */
import { recordCall } from './outsideCalls';

export const lockPortrait = (): void => recordCall('orientation', 'lockPortrait');

export const lockLandscape = (): void => recordCall('orientation', 'lockLandscape');
