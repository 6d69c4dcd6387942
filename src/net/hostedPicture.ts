import { setting } from '@/config/settings';

/** The address of a picture that the platform can change without a new release. */
export const hostedPicture = (name: string): string => `${setting('WEB_HOST')}/app/img/tmp/${name}`;

/** A picture that is a whole page of a guide. */
export const tutorialPicture = (name: string): string =>
  `${setting('WEB_HOST')}/app/img/tutorial/${name}.png`;

export const promotionPicture = (name: string): string => `${setting('WEB_HOST')}/app/img/promote/${name}`;
