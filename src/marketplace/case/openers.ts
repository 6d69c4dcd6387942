import { lookup } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isSkill } from '@/data/subjects';
import { navigate, push } from '@/managers/navigation';
import type { RouteParams } from '@/managers/routeParams';
import type { SearchCaseParams } from '@/managers/routeParams/tutorsearch';
import { createCaseRoute } from '@/managers/targets';
import { isManualCase, type SomeCase } from './caseRules';

/** Always opens a new page. One that is already open below may hold the answers of a case that has been posted. */
export const openCreateCase = (params?: RouteParams['CreateCase']): void => push(createCaseRoute(), params);

const skills = [...PreLoadDataManager.musicInstrument, ...PreLoadDataManager.languageData];

/**
 * Starts a search for another tutor: for the child and the exam of the case. The name of an instrument or a language is
 * left out if the family typed it: no tutor can be found by it.
 */
export const searchParamsOf = (record: SomeCase): SearchCaseParams => ({
  passSubjectId: record.Subject,
  otherValue: record.Subject?.some(isSkill) ? lookup(skills, record.Subject_Other, 'id', null) : null,
  examType: record.ExamType || null,
  level: record.Level,
});

export const studentChatroomRoute = (record: SomeCase) =>
  isManualCase(record) ? 'ChatroomManual' : 'Chatroom';

export const tutorChatroomRoute = (record: SomeCase) =>
  isManualCase(record) ? 'HistoryChatroomManual' : 'HistoryChatroom';

export const openStudentChatroom = (record: SomeCase, params: RouteParams['Chatroom']): void =>
  navigate(studentChatroomRoute(record), params);

export const openTutorChatroom = (record: SomeCase, params: RouteParams['HistoryChatroom']): void =>
  navigate(tutorChatroomRoute(record), params);
