import { goBack } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import { promotionPicture } from '@/net/hostedPicture';

export const campaignPicture = (name: string) => ({ uri: promotionPicture(`${name}.png`) });

/** A page that a notification opened leads back to the first tab. */
export const wayBack = (from: string | undefined, showFirstTab: () => void): (() => void) =>
  isFromPush(from) ? showFirstTab : goBack;
