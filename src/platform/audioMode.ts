import { setAudioModeAsync } from 'expo-audio';

let allowsRecording = false;

/**
 * Lets clips be heard while the phone is switched to silent, and the microphone be used while something records.
 * Without an argument a running recording keeps the microphone.
 */
export const setAudioMode = (records = allowsRecording): Promise<void> => {
  allowsRecording = records;
  return setAudioModeAsync({ playsInSilentMode: true, allowsRecording });
};
