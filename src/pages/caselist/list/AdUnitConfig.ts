/*
 * Builds, once at import, a fixed table from ad slot to unit id. In production each entry is
 * looked up in a map parsed from one settings string, and a slot absent from it gets an empty id,
 * not an error.
 */
import { ServerConfig } from '@/config/ServerConfig';
import { setting } from '@/config/settings';

const isProduction = ServerConfig.ENVIRONMENT === 'PRODUCTION';

/**
 * The setting holds comma-separated pairs: "A=1,B=2" gives A the id 1 and B the id 2. Spaces are
 * kept, and a repeated slot keeps its last id.
 */
const releaseUnits = new Map(
  setting('AD_UNITS')
    .split(',')
    .map((pair) => pair.split('='))
    .map(([slot, id]) => [slot, id]),
);

const unit = (slot: string, kind: 'banner' | 'interstitial' | 'rewarded'): string =>
  isProduction ? (releaseUnits.get(slot) ?? '') : `test/${kind}`;

/** The advertising service's unit for each slot and system; outside a release, its test unit for that kind of ad. */
export const AdUnitConfig = {
  IOS_BANNER_CASELIST_ITEM: unit('IOS_BANNER_CASELIST_ITEM', 'banner'),
  IOS_BANNER_TUTORLIST_ITEM: unit('IOS_BANNER_TUTORLIST_ITEM', 'banner'),
  IOS_FULLSCREEN_CASE_DETAIL: unit('IOS_FULLSCREEN_CASE_DETAIL', 'interstitial'),
  IOS_REWARD_DAILY_SIGNIN: unit('IOS_REWARD_DAILY_SIGNIN', 'rewarded'),
  ANDROID_BANNER_CASELIST_ITEM: unit('ANDROID_BANNER_CASELIST_ITEM', 'banner'),
  ANDROID_BANNER_TUTORLIST_ITEM: unit('ANDROID_BANNER_TUTORLIST_ITEM', 'banner'),
  ANDROID_FULLSCREEN_CASE_DETAIL: unit('ANDROID_FULLSCREEN_CASE_DETAIL', 'interstitial'),
  ANDROID_REWARD_DAILY_SIGNIN: unit('ANDROID_REWARD_DAILY_SIGNIN', 'rewarded'),
};
