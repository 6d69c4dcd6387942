import { done, forCaller, type Handler } from '../handlers';

const updateStudent = forCaller((account, { ID: _own, ...fields }) => {
  Object.assign(account.profile, fields);
  return done();
});

const updateTutor = forCaller((account, { TID: _own, ...fields }) => {
  Object.assign(account.profile, fields);
  return done();
});

/** What people say of themselves. */
export const profileHandlers: Record<string, Handler> = {
  'student/updateStudent': updateStudent,
  'tutor/updateTutor': updateTutor,
};
