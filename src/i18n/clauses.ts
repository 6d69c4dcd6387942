/** Joins the clauses of one part of the terms into a text and numbers them: 7.1, 7.2 and so on. */
export const clauses = (part: number, ...texts: string[]): string =>
  texts.map((text, index) => `${part}.${index + 1} ${text}`).join('\n\n');
