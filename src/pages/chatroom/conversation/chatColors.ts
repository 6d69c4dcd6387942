/**
 * Colours the conversation's components share, such as highlightedText for day headings.
 */
export const ChatColors = {
  own: '#F2F8F7',
  other: '#D9F2EF',
  highlighted: '#E8FBF9',
  text: '#226171',
  highlightedText: '#36AF9F',
  read: '#34b7f1',
} as const;
