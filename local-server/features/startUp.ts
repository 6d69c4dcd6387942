/*
 * Maps each method and path to a function that answers with a picture, JSON or HTML. The slide
 * routes and the links in the version answer are both built from the names in `slides`, so a new
 * slide gets its route and its link together. Version requests are noted in `world.fetched`, and
 * push tokens are collected in `world.pushTokens`.
 */
import { done } from '../handlers';
import { type HttpRoutes, json } from '../http';
import { COURSE_QUESTION } from '../seeds/courses';
import { promotionRoutes, promotions } from '../seeds/promotions';
import { slides } from '../seeds/slides';
import type { PushToken } from '../world';

/** What the app requests at the start: version check, reference data and push token; also crash reports. */
export const startUpRoutes: HttpRoutes = {
  ...Object.fromEntries(Object.entries(slides).map(([name, slide]) => [`GET /slides/${name}.svg`, slide])),
  ...promotionRoutes,
  'GET /version': ({ url, headers }, world) => {
    // The host comes from the request, so the links lead back to the address under which the
    // client reached the server.
    const pictures = Object.keys(slides).map((name) => `http://${headers.host}/slides/${name}.svg`);
    world.fetched.push(`${url.pathname}${url.search}`);
    // A text in `rawBody` replaces the whole JSON answer. Otherwise `answer` is spread last, so a
    // `newest_version` set in `world.version` wins over the 94 below.
    const { rawBody, ...answer } = world.version;
    return typeof rawBody === 'string'
      ? { type: 'text/html', body: rawBody }
      : json({
          maintenance_mode: false,
          newest_version: 94,
          welcome_msg: '',
          image_link: { tutor: pictures, student: pictures },
          livecourse_version: [],
          LiveCourseQuestion: COURSE_QUESTION,
          ...promotions(String(headers.host)),
          ...answer,
        });
  },
  'GET /StaticData/data': () =>
    json({
      HKDSESubject: [
        { id: 'chinese', name: '中國語文' },
        { id: 'english', name: '英國語文' },
        { id: 'math', name: '數學' },
      ],
      HKALESubject: [{ id: 'ue', name: '英語運用' }],
    }),
  'POST /notification': ({ body }, world) => {
    const { token, Platform, SID, TID } = JSON.parse(body.toString()) as PushToken;
    world.pushTokens.push({ token, Platform, SID, TID });
    return json(done());
  },
  'POST /crash': () => json({}),
};
