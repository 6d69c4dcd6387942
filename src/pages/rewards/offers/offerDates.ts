import { PARTNER_OFFERS_END } from '@/data/campaigns';

export type OfferName = 'referral' | 'A' | 'B' | 'C' | 'D' | 'E';

const OFFER_E_START = 1_663_084_800_000;
const OFFER_E_POPUP_END = 1_673_712_000_000;
const OFFER_E_PLACE = 4;

const ORDER = {
  Student: ['A', 'referral', 'B', 'D', 'E'],
  Tutor: ['A', 'B', 'C', 'D', 'E'],
} as const;

const isRunning = (offer: OfferName, time: number): boolean =>
  offer === 'referral' ||
  offer === 'C' ||
  (time < PARTNER_OFFERS_END && (offer !== 'E' || time >= OFFER_E_START));

export const offersAt = (reader: keyof typeof ORDER, time: number): OfferName[] =>
  ORDER[reader].filter((offer) => isRunning(offer, time));

/** The popup shows beside one card of the list. It is due for two weeks longer than offer E itself. */
export const isOfferEPopupDue = (place: number, time: number): boolean =>
  place === OFFER_E_PLACE && time >= OFFER_E_START && time < OFFER_E_POPUP_END;
