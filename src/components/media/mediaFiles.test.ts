/*
 * Checks which files are refused, and for which of the two reasons.
 */
import { expect, it } from 'vitest';
import { type FileKind, refusalOf } from './mediaFiles';

/**
 * Exactly 20 * 1024 * 1024 bytes, the largest size that is still accepted.
 */
const LIMIT = 20971520;

// An undefined size counts as 0, and a name without a dot is taken as its own extension.
it.each<[string, number | undefined, FileKind, string | undefined]>([
  ['notes.v2.pdf', LIMIT, 'pdf', undefined],
  ['notes.pdf', LIMIT + 1, 'pdf', 'fileTooLarge'],
  ['film.mov', LIMIT + 1, 'media', 'fileTooLarge'],
  ['SCAN0012.PDF', 1, 'pdf', undefined],
  ['pdf', undefined, 'pdf', undefined],
  ['notes.pdf', 1, 'media', 'unsupportFileType'],
  ['clip.acc', 1, 'media', undefined],
  ['clip.aac', 1, 'media', 'unsupportFileType'],
])('judges %s of %s bytes as %s', (name, size, kind, refusal) => {
  expect(refusalOf({ uri: '', name, size }, kind)?.split('.').at(-1)).toBe(refusal);
});
