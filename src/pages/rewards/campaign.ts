import { setting } from '@/config/settings';
import { goBack } from '@/managers/navigation';

export const campaignPicture = (name: string) => ({
  uri: `${setting('WEB_HOST')}/app/img/promote/${name}.png`,
});

/** A page that a notification opened leads back to the first tab. */
export const wayBack = (from: string | undefined, showFirstTab: () => void): (() => void) =>
  from === 'CloudMessagingManager' ? showFirstTab : goBack;
