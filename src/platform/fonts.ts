/** Phones bring letters for Chinese; only browsers may lack them. */
export const loadFonts = (): void => {};
