import { setting } from '@/config/settings';

/** The host of the platform's pages and pictures: the web site's, unless it has one of its own. */
export const apiHost = (): string => setting('API_HOST') || setting('WEB_HOST');

/** The address of a picture that the platform can change without a new release. */
export const hostedPicture = (name: string): string => `${apiHost()}/app/img/tmp/${name}`;

/** A picture that is a whole page of a guide. */
export const tutorialPicture = (name: string): string => `${apiHost()}/app/img/tutorial/${name}.png`;

export const promotionPicture = (name: string): string => `${apiHost()}/app/img/promote/${name}`;

/** A picture that stands on the web site: `promote/banner.png`. */
export const webPicture = (path: string): string => `${setting('WEB_HOST')}/app/img/${path}`;
