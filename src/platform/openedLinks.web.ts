import { createListeners } from './listeners';

const links = createListeners<[address: string]>();

/** In a browser `?link=` in the address gives the link that opened the app. */
export const getOpeningLink = async (): Promise<string | null> =>
  new URLSearchParams(location.search).get('link');

export const onLink = links.subscribe;

/** Journeys open a link in the running app with this. */
export const openLink = links.notify;
