import { setAudioModeAsync } from 'expo-audio';

let allowsRecording = false;

/**
 * Lets clips be heard while the phone is switched to silent, and turns the microphone on or off. Without an argument
 * the microphone stays as it is.
 */
export const setAudioMode = (records = allowsRecording): Promise<void> => {
  allowsRecording = records;
  return setAudioModeAsync({ playsInSilentMode: true, allowsRecording });
};
