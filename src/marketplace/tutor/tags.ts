/*
 * Picks the short labels shown with a tutor. Each helper looks at one aspect of the record and
 * returns a list, empty if its tag doesn't apply, so `getTutorTag` can join them in order of rank
 * and cut the result. A tag from a late helper is therefore lost once earlier ones fill the
 * places.
 */
import { setting } from '@/config/settings';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { TutorRecord } from '@/net/records';

const MOST_TAGS = 3;
/**
 * The rate must exceed this: 81 earns the tag, 80 doesn't.
 */
const FEATURED_ABOVE = 80;
const GOLD = '#e6b800';

export interface ShownTag {
  text: string;
  /** The tag's colour; by default that of the logo. */
  color?: string;
  /** Shows the picture of the certified programme instead of the text. */
  isBestTutor?: boolean;
}

const getTagFeaturedTutor = ({ RenewalRate = 0 }: TutorRecord): ShownTag[] =>
  RenewalRate > FEATURED_ABOVE ? [{ text: t('Tab2_Student.RowItemTutorInfo.verify') }] : [];

const getTagFamousSchool = ({ Secondary_school = '' }: TutorRecord): ShownTag[] =>
  PreLoadDataManager.getFamousSecondarySchool().includes(Secondary_school)
    ? [{ text: t('Tab2_Student.RowItemTutorInfo.elitechoice') }]
    : [];

/**
 * Tags stored in the record itself. One without text is dropped, as it would take up a place,
 * unless it shows the picture. Outside the premium view a `bestTutor` tag is an ordinary one and
 * needs a text.
 */
const ownTags = ({ Tag }: TutorRecord, isPremium: boolean): ShownTag[] =>
  (Tag ?? [])
    .map(({ string = '', color, id }) => ({
      text: string,
      color,
      isBestTutor: isPremium && id === 'bestTutor',
    }))
    .filter(({ text, isBestTutor }) => text || isBestTutor);

/**
 * `Career` holds the displayed words, so it is compared with the translations. Other careers give
 * no tag.
 */
const getTagCareer = ({ Career }: TutorRecord): ShownTag[] =>
  [t('Tab2_Student.RowItemTutorInfo.nowtutor'), t('Tab2_Student.RowItemTutorInfo.fulltimeTutor')]
    .filter((text) => text === Career)
    .map((text) => ({ text }));

/**
 * A title replaces the years of experience, so these tutors never get both. The ID is made a
 * string because it is compared with a setting that is text.
 */
const getTagTeachExperience = ({ ID, Teach_exp }: TutorRecord): ShownTag[] => {
  if (String(ID) === setting('SCHOLAR_TUTOR_ID'))
    return [{ text: t('Tab2_Student.RowItemTutorInfo.scholar'), color: GOLD }];
  if (String(ID) === setting('RUNNER_UP_TUTOR_ID'))
    return [{ text: t('Tab2_Student.RowItemTutorInfo.secplace'), color: GOLD }];
  if (!Teach_exp || Teach_exp === '<1') return [];
  return [
    { text: `${PreLoadDataManager.getTeachExpData(Teach_exp)}${t('Tab2_Student.RowItemTutorInfo.exp')}` },
  ];
};

/** The first three tags that apply to a tutor, the most important first. */
export const getTutorTag = (tutor: TutorRecord, isPremium = false): ShownTag[] =>
  [
    ...getTagFeaturedTutor(tutor),
    ...getTagFamousSchool(tutor),
    ...ownTags(tutor, isPremium),
    ...getTagCareer(tutor),
    ...getTagTeachExperience(tutor),
  ].slice(0, MOST_TAGS);
