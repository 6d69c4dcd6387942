import type { Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { accountHandlers } from './account';
import { accountSettingHandlers } from './accountSettings';
import { chatHandlers } from './chat';
import { controlRoutes } from './control';
import { fileHandlers, fileRoutes } from './files';
import { geocodingRoutes } from './geocoding';
import { guideRoutes } from './guides';
import { phonesRoutes } from './phones';
import { profileHandlers } from './profiles';
import { promotionPictureRoutes } from './promotionPictures';
import { signUpHandlers } from './signUp';
import { startUpRoutes } from './startUp';
import { tutorMediaHandlers, tutorMediaRoutes } from './tutorMedia';

/** The services that the server answers on its socket, by app and name. */
export const handlers: Record<string, Handler> = {
  ...accountHandlers,
  ...chatHandlers,
  ...signUpHandlers,
  ...fileHandlers,
  ...profileHandlers,
  ...accountSettingHandlers,
  ...tutorMediaHandlers,
};

/** What it answers over HTTP, besides the files for browsers. */
export const httpRoutes: HttpRoutes = {
  ...startUpRoutes,
  ...controlRoutes,
  ...fileRoutes,
  ...tutorMediaRoutes,
  ...geocodingRoutes,
  ...guideRoutes,
  ...phonesRoutes,
  ...promotionPictureRoutes,
};
