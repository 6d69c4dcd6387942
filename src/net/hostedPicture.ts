import { setting } from '@/config/settings';

/** The address of a picture that the platform can change without a new release. */
export const hostedPicture = (name: string): string => `${setting('WEB_HOST')}/app/img/tmp/${name}`;

/** A page of a guide that is a picture. */
export const tutorialPicture = (name: string): string =>
  `${setting('WEB_HOST')}/app/img/tutorial/${name}.png`;

export const promotionPicture = (name: string): string => `${setting('WEB_HOST')}/app/img/promote/${name}`;
