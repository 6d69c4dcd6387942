/*
 * Turns both callbacks of the browser's geolocation into an answer. A timeout still counts as
 * permitted, just without a position.
 */
import type { PositionAnswer } from './location';

export const readPosition = (limit?: number): Promise<PositionAnswer> =>
  new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ isPermitted: true, position: coords }),
      (error) => resolve({ isPermitted: error.code !== error.PERMISSION_DENIED }),
      { timeout: limit },
    );
  });
