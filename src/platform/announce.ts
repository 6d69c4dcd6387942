import { AccessibilityInfo } from 'react-native';
import { isInForeground } from './appState';

/**
 * Has the phone's screen reader say a text, after what it is saying. Browsers lack this: they speak what has the role
 * "alert" by themselves.
 */
export const announce = (text: string): void => {
  if (isInForeground()) AccessibilityInfo.announceForAccessibilityWithOptions?.(text, { queue: true });
};
