import { setAudioModeAsync } from 'expo-audio';
import { holdAnnouncements } from './announce';
import { deviceOS } from './device';

let allowsRecording = false;

/**
 * Lets clips be heard while the phone is switched to silent, and turns the microphone on or off. Without an argument
 * the microphone stays as it is. An Android phone needs neither, and would move the sound from the headphones to its
 * loudspeaker.
 */
export const setAudioMode = async (records = allowsRecording): Promise<void> => {
  allowsRecording = records;
  holdAnnouncements(records);
  if (deviceOS() === 'ios') await setAudioModeAsync({ playsInSilentMode: true, allowsRecording });
};
