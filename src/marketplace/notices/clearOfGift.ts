/** Room at the end of a list, as high as the gift stands over it, so that the last row can be scrolled clear. */
export const CLEAR_OF_GIFT = {
  /** A student's, which floats at the left edge. */
  floating: { paddingBottom: 176 },
  /** The same, where a line of text ends the list: it has its place beside the gift. */
  floatingBesideEndText: { paddingBottom: 112 },
  /** A tutor's, which rises out of the tab bar. */
  onTabBar: { paddingBottom: 32 },
};
