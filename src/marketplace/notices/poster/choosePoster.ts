import type { PosterPopupConfig, PosterPopupItem } from '@/session/types';

const UNTIL_CONFIRMED = 0;
const ONCE_A_RUN = 1;

export interface ChosenPoster {
  item: PosterPopupItem;
  /** The storage key that is set when the user confirms the poster. It then isn't shown by itself again. */
  verifyCode?: string;
}

const chosen = (config: PosterPopupConfig, item: PosterPopupItem | undefined): ChosenPoster | undefined => {
  const isRemembered = config.mode === UNTIL_CONFIRMED && item === config.itemList?.[0];
  return item && { item, verifyCode: isRemembered ? config.verifyCode : undefined };
};

/**
 * The poster that greets the user. In modes without a greeting only an item with a `redirect` counts, which opens a
 * place in the app instead.
 */
export const greetingPoster = (config: PosterPopupConfig, time: number): ChosenPoster | undefined => {
  const { mode, itemList = [] } = config;
  const item = itemList[mode === UNTIL_CONFIRMED ? 0 : time % itemList.length];
  return mode === UNTIL_CONFIRMED || mode === ONCE_A_RUN || item?.redirect ? chosen(config, item) : undefined;
};

export const posterOfKey = (config: PosterPopupConfig, key: string): ChosenPoster | undefined =>
  chosen(
    config,
    config.itemList?.find(({ analyticsKey }) => analyticsKey === key),
  );
