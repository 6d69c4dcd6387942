/** The clauses of a part of the terms as one text, each with its number: 7.1, 7.2 and so on. */
export const clauses = (part: number, ...texts: string[]): string =>
  texts.map((text, index) => `${part}.${index + 1} ${text}`).join('\n\n');
