import { AccessibilityInfo } from 'react-native';
import { isInForeground } from './appState';

/** What is announced while the microphone is on. */
let waiting: string[] | undefined;

/**
 * Has the phone's screen reader say a text, after what it is saying. Browsers lack this: they speak what has the role
 * "alert" by themselves.
 */
export const announce = (text: string): void => {
  if (waiting) waiting.push(text);
  else if (isInForeground()) AccessibilityInfo.announceForAccessibilityWithOptions?.(text, { queue: true });
};

/** Announcements wait while the microphone is on, or else they would be heard in the recording. */
export const holdAnnouncements = (isMicrophoneOn: boolean): void => {
  const texts = waiting ?? [];
  waiting = isMicrophoneOn ? texts : undefined;
  if (!isMicrophoneOn) texts.forEach(announce);
};
