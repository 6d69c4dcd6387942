/**
 * Gives the focused input or textarea, otherwise null.
 */
export const focusedField = (): Element | null =>
  document.activeElement?.matches('input, textarea') ? document.activeElement : null;
