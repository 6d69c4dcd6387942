import { setting } from '@/config/settings';

/** The address of a picture that the platform can change without a new release. */
export const hostedPicture = (name: string): string => `${setting('WEB_HOST')}/app/img/tmp/${name}`;

export const promotionPicture = (name: string): string => `${setting('WEB_HOST')}/app/img/promote/${name}`;
