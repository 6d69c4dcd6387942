import type { TutorProfile } from '@/net/records';
import { isEmpty } from '@/tools/texts';

/** Those of the named fields that the editor has changed. Emptied fields are left out. */
export const changedFields = (
  working: TutorProfile,
  loaded: TutorProfile,
  names: readonly (keyof TutorProfile)[],
): TutorProfile =>
  Object.fromEntries(
    names
      .filter((name) => name !== 'University_Other' || working.University === 'Other')
      .filter(
        (name) => !isEmpty(working[name]) && JSON.stringify(working[name]) !== JSON.stringify(loaded[name]),
      )
      .map((name) => [name, working[name]]),
  );
