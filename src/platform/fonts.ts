/** Phones have a Chinese font; only browsers may lack one. */
export const loadFonts = (): void => {};
