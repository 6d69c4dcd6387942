/*
 * Holds the form's state and the ways to change it, and hands them to the rows as one object.
 * Plain fields go through change, dependent ones through update with a function. Level and sex
 * have their own setters, which the profile callback partly shares: it runs again at each focus
 * and must not undo an answer.
 */
import { useRef, useState } from 'react';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { NewCaseParams } from '@/managers/routeParams/createcase';
import { lastAddress } from '@/session/lastAddress';
import { givenExam, listOf } from '../draft';
import { noteDialog } from '../explanations';
import { isLevelFor } from '../levels';
import { useOwnProfile } from '../useOwnProfile';
import { type Form, isTwoSeniorSubjects, startForm, withLevel } from './formState';

export const tapEvent = (name: string): string => `C_Student_CreateCase_${name}`;

export const logTap = (name: string, params?: Record<string, unknown>): void =>
  AnalyticsManager.logEvent(tapEvent(name), params);

/**
 * The form's answers. The profile sets the student's sex until it is chosen here, and fills level and area if they are
 * still empty.
 */
export const useForm = (page: PageHandle, params: NewCaseParams) => {
  // The starting form is built once, so later changes to params don't reset the answers.
  const [form, update] = useState(() => startForm(params, givenExam(params), lastAddress.read()));
  // A ref, because marking the choice needs no new render.
  const isSexChosen = useRef(false);
  const change = (changes: Partial<Form>) => update((held) => ({ ...held, ...changes }));
  const chooseLevel = (years: string) => {
    logTap('Year', { year: years });
    // The state doesn't hold the new level yet, so it is put in for the test.
    if (isTwoSeniorSubjects({ ...form, years })) page.openDialog(noteDialog('Case.tip', 'Case.phrase6'));
    update((held) => withLevel(held, years));
  };
  const chooseSex = (studentSex: string) => {
    isSexChosen.current = true;
    if (studentSex !== form.studentSex) logTap('StudentSex', { sex: studentSex });
    change({ studentSex });
  };
  useOwnProfile('everyFocus', ({ Year, Location, Sex }) => {
    if (Sex && !isSexChosen.current) change({ studentSex: Sex });
    const [level] = listOf(Year);
    // A level given by the opening page outranks the profile's.
    const isWanted = !form.years && !params.studentLevel;
    if (level && isWanted && isLevelFor(level, form.subjects, form.examType)) chooseLevel(level);
    // Drops 'all', which names no single area: ['all', 'x'] becomes ['x'].
    if (form.address.length === 0) change({ address: listOf(Location).filter((area) => area !== 'all') });
  });
  return { page, form, change, update, chooseLevel, chooseSex };
};

/** The props of every row of the form. */
export type RowProps = ReturnType<typeof useForm>;
