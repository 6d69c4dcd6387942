/** From then on the partners' dated offers are gone, and the card for referrals comes first. */
export const PARTNER_OFFERS_END = 1_672_502_400_000;
