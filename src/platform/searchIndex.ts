import { createListeners } from './listeners';
import { recordCall } from './outsideCalls';

export interface SearchItem {
  uniqueIdentifier: string;
  domain: string;
  title: string;
  contentDescription: string;
  keywords: string[];
  thumbnailName: string;
}

/** Items that the phone's own search shows for this app. */
export const indexSearchItems = (items: SearchItem[]): void => recordCall('searchIndex', 'index', items);

/** Taps on those items, by their identifier. */
export const searchItemTaps = createListeners<[id: string]>();
