/*
 * Suggests up to six tutors for a student's case. The accounts are narrowed to tutors who are
 * neither invited nor deleted, then to those who share a subject with the case, sorted by area and
 * cut. What is left becomes public rows with the fields that were asked for; if nobody is left,
 * the answer is a refusal and not an empty list.
 */
import { asAsked, idsOf, textsOf } from '../fields';
import { done, forStudent, type Handler, refused } from '../handlers';
import { isTutor } from '../model/lookup';
import type { Account } from '../seeds/accounts';
import { nicknameRow, publicTutor } from './profiles';

const NONE_FOUND = 2;
const MOST = 6;

const subjectsOf = ({ profile }: Account): string[] =>
  (profile.Expected_Teach_Subject ?? []).map((subject) =>
    typeof subject === 'string' ? subject : subject.id,
  );

/** Tutors who teach the case's subjects and haven't been invited. Those who teach in its area come first. */
const getSimilarTutor = forStudent((_student, { Subject, Address, selectT, FieldID }, { world }) => {
  // The list can hold ids and whole entries.
  const invited = idsOf(Array.isArray(selectT) ? selectT.map((tutor) => tutor?.TID ?? tutor) : selectT);
  // Gives 1 or 0. The sort is stable, so tutors with the same value keep the order of
  // `world.accounts`.
  const nearness = ({ profile }: Account) =>
    Number(textsOf(Address).some((area) => profile.Expected_teach_area?.includes(area)));
  const tutors = world.accounts
    .filter((user) => isTutor(user) && !invited.includes(user.ID) && !user.DeletedAt)
    .filter((tutor) => textsOf(Subject).some((subject) => subjectsOf(tutor).includes(subject)))
    .toSorted((one, other) => nearness(other) - nearness(one))
    .slice(0, MOST);
  // The nickname and last login are added after `asAsked`, so they are sent even if `FieldID`
  // doesn't name them.
  const row = (tutor: Account) => {
    const { Nickname, LastLogin } = nicknameRow(world, tutor);
    return { ...asAsked(publicTutor(tutor), FieldID), Nickname, LastLogin };
  };
  return tutors.length > 0 ? done(tutors.map(row)) : refused(NONE_FOUND);
});

export const similarTutorHandlers: Record<string, Handler> = { 'tutor/getSimilarTutor': getSimilarTutor };
