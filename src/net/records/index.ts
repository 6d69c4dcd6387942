/** Records as the server sends and stores them, shared by the app and the local server. */
export type * from './account';
export * from './cases';
export * from './chat';
export * from './courses';
export type * from './posts';
export type * from './students';
export type * from './tutors';
export * from './wallet';
