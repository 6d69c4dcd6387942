/*
 * Keeps the passed-quiz flag in ownValues under one key; a falsy stored value reads as false.
 */
import { ownValues } from '@/session/ownValues';

const KEY = 'isTutorCourseQuizPassed';

export const hasPassedCourseQuiz = async (): Promise<boolean> => Boolean(await ownValues.get(KEY));

export const rememberPassedCourseQuiz = (): Promise<void> => ownValues.save(KEY, true);
