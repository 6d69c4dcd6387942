/*
 * Stores the link to a tutor's audio or video introduction in the profile, and serves sample media
 * and a badge. The upload has to come first, because `updateTutorIntroFile` looks for the file in
 * `world.files`. The sample routes don't depend on those uploads.
 */
import { readFileSync } from 'node:fs';
import { done, forCaller, type Handler, refused } from '../handlers';
import type { HttpRoutes } from '../http';
import { picture } from '../letters';

const NOT_POSSIBLE = -1132;
const UNDER_REVIEW = 2;

/** Accepts only a file that this tutor has uploaded. */
const updateTutorIntroFile = forCaller(({ ID, Type, profile }, { fileType, url }, { world }) => {
  // Cuts a link of this host down to the stored name, such as `tutors/7/a.mp4`. Other links stay
  // whole and fail the prefix test. The slash after the ID keeps tutor 7 out of the folder of
  // tutor 70.
  const name = String(url).replace(`${world.host}/objects/`, '');
  if (Type !== 'TUTOR' || !name.startsWith(`tutors/${ID}/`) || !world.files.has(name))
    return refused(NOT_POSSIBLE);
  // Each accepted file starts with this status, also when it replaces an earlier one.
  const media = { url: String(url), status: UNDER_REVIEW };
  if (fileType === 'AUDIO') profile.AudioDetail = media;
  else if (fileType === 'VIDEO') profile.VideoDetail = media;
  else if (fileType === 'VIDEO_PREMIUM')
    profile.PremiumTutor = { ...(profile.PremiumTutor ?? {}), VideoDetail: media };
  else return refused(NOT_POSSIBLE);
  return done();
});

export const tutorMediaHandlers: Record<string, Handler> = {
  'tutor/updateTutorIntroFile': updateTutorIntroFile,
};

const BEST_TUTOR_BADGE = `<svg xmlns="http://www.w3.org/2000/svg" width="210" height="60" viewBox="0 0 70 20">
<rect width="70" height="20" rx="10" fill="#E8A92B"/>
<text x="35" y="14.3" font-family="sans-serif" font-size="12" font-weight="bold" text-anchor="middle" fill="#FFF">最佳導師</text>
</svg>`;

/**
 * The file is read at each request, not when the routes are built. The path is relative, so the
 * server must be started from the folder that contains `local-server`.
 */
export const sample = (name: string, type: string) => () => ({
  type,
  body: readFileSync(`local-server/seeds/media/${name}`),
});

export const tutorMediaRoutes: HttpRoutes = {
  'GET /promote/audio/intro.mp4': sample('audio.mp4', 'audio/mp4'),
  'GET /promote/video/intro.mp4': sample('video.mp4', 'video/mp4'),
  'GET /promote/video/poster-intro.png': sample('poster.png', 'image/png'),
  'GET /app/img/tmp/icon_premium_tutor_best_tutor.png': picture(BEST_TUTOR_BADGE),
};
