import { AsyncStorageManager } from '@/session/AsyncStorageManager';

const KEY = 'isTutorCourseQuizPassed';

export const hasPassedCourseQuiz = async (): Promise<boolean> => Boolean(await AsyncStorageManager.get(KEY));

export const rememberPassedCourseQuiz = (): Promise<void> => AsyncStorageManager.save(KEY, true);
