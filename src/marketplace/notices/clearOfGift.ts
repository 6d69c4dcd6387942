/**
 * Styles for the end of a list over which the floating gift button lies. With this space the last row can be scrolled
 * clear of the button.
 */
export const CLEAR_OF_GIFT = {
  /** For the student's button at the left edge. */
  floating: { paddingBottom: 176 },
  /** For the same button if the list ends with a line of text, which may stand beside the button. */
  floatingBesideEndText: { paddingBottom: 112 },
  /** For the tutor's button, which is higher than the tab bar. */
  onTabBar: { paddingBottom: 32 },
};
