import { addressAreaData } from '@/data/areas';
import { englishSurcharge, getTutorPriceFromPriceSetting } from '@/data/fees';
import { levelData } from '@/data/levels';
import type { ListedTutor } from '@/net/records';
import {
  asAsked,
  type Fields,
  idsOf,
  isGiven,
  listOf,
  numberOf,
  positiveOf,
  recordOf,
  textsOf,
} from '../fields';
import { done, type Handler } from '../handlers';
import type { Account } from '../seeds/accounts';
import type { World } from '../world';
import { nicknameRow, publicTutor } from './profiles';

const MOST_RECOMMENDED = 8;

/** Also true when no value is asked for. */
const hasAny = (held: unknown, wanted: unknown): boolean =>
  textsOf(wanted).length === 0 || textsOf(wanted).some((id) => textsOf(held).includes(id));

/** The record to search. For certified tutors, the terms of the programme replace the usual ones. */
const offerOf = (tutor: ListedTutor, { isPremiumTutor }: Fields) =>
  isPremiumTutor ? { ...tutor, ...tutor.PremiumTutor } : tutor;

/**
 * Whether a tutor teaches what is wanted. For an instrument or a language the subject is only "instrument" or
 * "language"; a field of its own names it.
 */
const teachesSubject = (tutor: ListedTutor, fields: Fields): boolean => {
  const wanted = textsOf(fields.Expected_Teach_Subject);
  const teachesSkill = (held: string[] = [], skill: unknown) => held.length > 0 && hasAny(held, skill);
  if (wanted.includes('instrument'))
    return teachesSkill(tutor.Music_Tutor_Info?.instrument, fields.Expected_Teach_Instrument);
  if (wanted.includes('language'))
    return teachesSkill(tutor.Language_Tutor_Info?.language, fields.Expected_Teach_Language);
  const taught = (offerOf(tutor, fields).Expected_Teach_Subject ?? [])
    .map((subject) => (typeof subject === 'string' ? { id: subject, examType: 'local' } : subject))
    .filter(({ examType }) => examType === (fields.ExamType || 'local'));
  return hasAny(
    taught.map(({ id }) => id),
    wanted,
  );
};

/** The price that the student sees in the list of tutors. */
const priceOf = (tutor: ListedTutor, fields: Fields): number =>
  getTutorPriceFromPriceSetting(
    offerOf(tutor, fields).PriceSetting,
    textsOf(fields.studentLevel),
    tutor.expected_salary,
  ) + englishSurcharge(textsOf(fields.Expected_Teach_Subject));

const rangesOf = (week: unknown, day: string): number[][] =>
  listOf(recordOf(listOf(week)[0])[day]).map((range) => listOf(range).map(Number));

/** True if the tutor is free at one of the wanted times at least. */
const isFree = ({ AvailableTimeSlot }: ListedTutor, wanted: unknown): boolean => {
  const slots = Object.keys(recordOf(wanted)).flatMap((day) =>
    rangesOf(wanted, day).map((range) => ({ day, range })),
  );
  return (
    slots.length === 0 ||
    slots.some(({ day, range: [from = 0, to = 0] }) =>
      rangesOf(AvailableTimeSlot, day).some(([start = 0, end = 0]) => start < to && from < end),
    )
  );
};

const fits = (account: Account, fields: Fields): boolean => {
  const tutor = publicTutor(account);
  const words = [account.Nickname, tutor.ID, tutor.Major, tutor.University, tutor.Secondary_school].join(' ');
  return (
    (!fields.isPremiumTutor || Boolean(tutor.isPremiumTutor)) &&
    teachesSubject(tutor, fields) &&
    hasAny(levelData.getTeachStudentLevel(offerOf(tutor, fields).Teach_student_level), fields.studentLevel) &&
    hasAny(tutor.Expected_teach_area, fields.Expected_teach_area) &&
    hasAny(tutor.Sex, fields.Sex) &&
    hasAny(tutor.University, fields.University) &&
    hasAny(tutor.Career, fields.Career) &&
    (!isGiven(fields.expected_salary_end) || priceOf(tutor, fields) <= Number(fields.expected_salary_end)) &&
    (!fields.isOpenApply || Boolean(tutor.isOpenApply)) &&
    (tutor.TeachingVacancy ?? 0) >= (positiveOf(fields.TeachingVacancy) ?? 0) &&
    isFree(tutor, fields.TimeSlot) &&
    words.toLowerCase().includes(
      String(fields.keywords ?? '')
        .trim()
        .toLowerCase(),
    )
  );
};

/** 0 if the tutor teaches in the area, 1 if in its district, else 2. */
const distanceOf = ({ Expected_teach_area = [] }: ListedTutor, source: unknown): number => {
  if (hasAny(Expected_teach_area, source)) return 0;
  const districts = (areas: readonly string[]) => areas.map(addressAreaData.getDistrictFromLocation);
  return hasAny(districts(Expected_teach_area), districts(textsOf(source))) ? 1 : 2;
};

const sortValue = (tutor: ListedTutor, { id = 'Priority', areaSource }: Fields, fields: Fields): number => {
  if (id === 'areaDistance') return distanceOf(tutor, areaSource);
  return id === 'expected_salary' ? priceOf(tutor, fields) : (numberOf(recordOf(tutor)[String(id)]) ?? 0);
};

/**
 * The tutors found by a search, in the order that it asks for. Tutors with an unfinished profile, and those who
 * have deleted the account, are found only by `TID`.
 */
export const searchTutors = (world: World, fields: Fields): Account[] => {
  const sorter =
    listOf(fields.sorter)
      .map(recordOf)
      .find(({ order }) => order) ?? {};
  const sign = sorter.order === 'ASC' ? 1 : -1;
  const named = idsOf(fields.TID);
  return world.accounts
    .filter(
      (account) =>
        account.Type === 'TUTOR' &&
        (isGiven(fields.TID)
          ? named.includes(account.ID)
          : account.profile.CompletedProfile && !account.DeletedAt),
    )
    .filter((account) => fits(account, fields))
    .map((account) => ({ account, value: sign * sortValue(publicTutor(account), sorter, fields) }))
    .sort((one, other) => one.value - other.value || one.account.ID - other.account.ID)
    .map(({ account }) => account);
};

const getTutorList: Handler = (fields, { world }) =>
  done(
    searchTutors(world, fields)
      .slice(positiveOf(fields.skip))
      .slice(0, positiveOf(fields.recordSize))
      .map((tutor) => asAsked(publicTutor(tutor), fields.FieldID)),
  );

/** Finds tutors similar to the tutor `TID`. */
const getTutorRecommend: Handler = ({ TID, ...fields }, { world }) =>
  done(
    searchTutors(world, fields)
      .filter((tutor) => tutor.ID !== Number(TID))
      .slice(0, MOST_RECOMMENDED)
      .map((tutor) => ({ ...asAsked(publicTutor(tutor), fields.FieldID), ...nicknameRow(world, tutor) })),
  );

export const tutorSearchHandlers: Record<string, Handler> = {
  'tutor/getTutorList': getTutorList,
  'tutor/getTutorRecommend': getTutorRecommend,
};
