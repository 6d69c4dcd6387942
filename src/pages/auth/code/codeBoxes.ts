/** The boxes of a one-time code from left to right, each with one character or none. */
export type CodeBoxes = readonly string[];

export const CODE_LENGTH = 4;
export const emptyBoxes: CodeBoxes = Array(CODE_LENGTH).fill('');

const empty = (boxes: CodeBoxes, index: number): CodeBoxes =>
  boxes.map((character, box) => (box === index ? '' : character));

interface Change {
  boxes: CodeBoxes;
  /** The index of the box to focus; undefined leaves the focus where it is. */
  focus?: number;
}

/** A code pasted before the character that the box held; pasted after it, the code is at the text's end anyway. */
const isPastedBefore = (held: string, text: string): boolean =>
  text.length > CODE_LENGTH && text.endsWith(held) && !text.startsWith(held);

/**
 * Handles the new text of a box. Longer text spreads into the empty boxes to the right, while filled boxes keep their
 * character. Only a whole code, such as that of a second message, replaces everything.
 */
export const typeIntoBox = (boxes: CodeBoxes, index: number, text: string): Change => {
  if (text === '') return { boxes: empty(boxes, index) };
  if (text.length >= CODE_LENGTH) {
    const code = isPastedBefore(boxes[index] ?? '', text)
      ? text.slice(0, CODE_LENGTH)
      : text.slice(-CODE_LENGTH);
    return { boxes: [...code], focus: CODE_LENGTH - 1 };
  }
  return {
    boxes: boxes.map((character, box) => character || (text[box - index] ?? '')),
    focus: Math.min(index + text.length, CODE_LENGTH - 1),
  };
};

/** A backspace in an empty box empties the box before it. */
export const eraseBefore = (boxes: CodeBoxes, index: number): Change | undefined =>
  index > 0 && boxes[index] === '' ? { boxes: empty(boxes, index - 1), focus: index - 1 } : undefined;
