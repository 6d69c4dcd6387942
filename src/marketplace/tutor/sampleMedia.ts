import { setting } from '@/config/settings';

const FOLDER = `${setting('WEB_HOST')}/promote`;

/** The recording and the video that tutors see as examples. */
export const sampleMedia = {
  audio: `${FOLDER}/audio/intro.mp4`,
  video: `${FOLDER}/video/intro.mp4`,
  poster: `${FOLDER}/video/poster-intro.png`,
};
