import { goBack } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import { promotionPicture } from '@/net/hostedPicture';

export const campaignPicture = (name: string) => ({ uri: promotionPicture(`${name}.png`) });

/** Leads back to the first tab if a notification opened the page, and else to the page before. */
export const wayBack = (from: string | undefined, showFirstTab: () => void): (() => void) =>
  isFromPush(from) ? showFirstTab : goBack;
