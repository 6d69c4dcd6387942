import type { CourseTutorProfile } from '@/net/records';

/** Escapes a web address for an HTML attribute; "" for any other kind of address. */
const attribute = (address = ''): string =>
  /^https?:\/\//i.test(address) ? address.replace(/["'<>&]/g, (sign) => `&#${sign.charCodeAt(0)};`) : '';

const FILLING =
  'style="position:fixed;inset:0;width:100%;height:100%;border:0;background:gray;object-fit:cover"';

/** The HTML of a page that plays a tutor's video; undefined when there is no video. */
export const tutorVideoPage = ({ VideoDetail, video_ref }: CourseTutorProfile): string | undefined => {
  const address = attribute(VideoDetail ? VideoDetail.url : video_ref);
  if (!address) return undefined;
  const player = /youtube|youtu\.be/.test(address)
    ? `<iframe ${FILLING} src="${address}" allowfullscreen></iframe>`
    : `<video ${FILLING} controls playsinline poster="${attribute(VideoDetail?.thumbnail)}"><source src="${address}" type="video/mp4"></video>`;
  return `<meta name="viewport" content="width=device-width">${player}`;
};
