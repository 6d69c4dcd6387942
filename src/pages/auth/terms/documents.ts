/*
 * Describes the three legal texts as data: translation keys in reading order, with no words of
 * their own. `TermsCard` translates them and numbers the parts by position, so moving an entry
 * changes the numbers that readers see.
 */
import type { TranslationKey } from '@/i18n/Translations';

/** A numbered part of a document. Its sub-headings have numbers such as "2.1". */
interface DocumentPart {
  heading: TranslationKey;
  body: { subheading?: TranslationKey; text: TranslationKey }[];
}

export interface LegalDocument {
  title: TranslationKey;
  opening?: TranslationKey;
  parts: DocumentPart[];
  closing?: TranslationKey;
}

/**
 * `as const` keeps each number as a literal type, so that `Rules.${part}title` is checked as a
 * known key such as `Rules.1title` instead of a general string.
 */
const POLICY_PARTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19] as const;
/**
 * Starts at 3 as two parts are written out before these, so `Terms.3title` also appears as part 3.
 */
const TUTOR_PARTS = [3, 4, 5, 6, 7, 8, 9, 10] as const;
const STUDENT_PARTS = [3, 4, 5, 6] as const;

export const privacyPolicy: LegalDocument = {
  title: 'Rules.title',
  parts: POLICY_PARTS.map((part) => ({
    heading: `Rules.${part}title`,
    body: [{ text: `Rules.${part}content` }],
  })),
};

export const tutorTerms: LegalDocument = {
  title: 'Terms.title',
  opening: 'Terms.phrase0',
  parts: [
    {
      heading: 'Terms.de1',
      body: [
        { subheading: 'Terms.de', text: 'Terms.dec' },
        { subheading: 'Terms.heading', text: 'Terms.2c' },
      ],
    },
    { heading: 'Terms.service', body: [{ subheading: 'Terms.use', text: 'Terms.2content' }] },
    ...TUTOR_PARTS.map((part) => ({
      heading: `Terms.${part}title` as const,
      body: [{ text: `Terms.${part}content` as const }],
    })),
  ],
  closing: 'Terms.start',
};

/**
 * Six parts: two written out and four from `STUDENT_PARTS`. There is no `closing`, so nothing
 * follows the last one.
 */
export const studentTerms: LegalDocument = {
  title: 'Terms_Student.title',
  opening: 'Terms_Student.phrase',
  parts: [
    {
      heading: 'Terms_Student.de',
      body: [{ subheading: 'Terms_Student.de1', text: 'Terms_Student.decontent' }],
    },
    { heading: 'Terms_Student.fee', body: [{ text: 'Terms_Student.2content' }] },
    ...STUDENT_PARTS.map((part) => ({
      heading: `Terms_Student.${part}title` as const,
      body: [{ text: `Terms_Student.${part}content` as const }],
    })),
  ],
};
