/**
 * From this time on the partners' offers with an end date are hidden, and the card for inviting friends comes first.
 */
export const PARTNER_OFFERS_END = 1_672_502_400_000;
