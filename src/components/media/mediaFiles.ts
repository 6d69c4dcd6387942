/*
 * Judges a picked file by its size and the extension of its name, without opening it.
 */
import type { TranslationKey } from '@/i18n/Translations';
import type { PickedFile } from '@/platform/mediaPicker';

export type FileKind = 'pdf' | 'media';

const MAX_BYTES = 20 * 1024 * 1024;

/**
 * Entries must be in lower case, as the extension is lowered before it is looked up.
 */
const extensions: Record<FileKind, readonly string[]> = {
  pdf: ['pdf'],
  media: ['mp4', 'm4p', 'm4v', 'mpeg', 'acc', 'ogg', 'mp3', 'png', 'jpg', 'jpeg'],
};

/** Why a file can't be used, or undefined if it can. */
export const refusalOf = ({ name, size = 0 }: PickedFile, kind: FileKind): TranslationKey | undefined => {
  // Checked first, so a file that is too large and of a wrong type is reported as too large.
  if (size > MAX_BYTES) return 'PreLoadDataManager.errorCodeMapping.fileTooLarge';
  // Without a dot `lastIndexOf` gives -1, so the slice starts at 0 and takes the whole name.
  const extension = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
  return extensions[kind].includes(extension)
    ? undefined
    : 'PreLoadDataManager.errorCodeMapping.unsupportFileType';
};
