const MARK = [...'/Encrypt'].map((letter) => letter.charCodeAt(0));

/** True if a PDF may need a password. A phone that draws such a file closes the app. */
export const mayBeLocked = (pdf: Uint8Array): boolean => {
  const slash = MARK[0] ?? 0;
  for (let place = pdf.indexOf(slash); place >= 0; place = pdf.indexOf(slash, place + 1))
    if (MARK.every((byte, step) => pdf[place + step] === byte)) return true;
  return false;
};
