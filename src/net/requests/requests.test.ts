import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AppStatusManager } from '@/session/AppStatusManager';
import { startingCase } from '@/session/CaseDataManager';
import type { UserType } from '@/session/types';
import type { ServerRequest } from '../envelope';
import type { CaseDraft } from '../records';
import { routes } from '../routes';
import { requests } from '.';

vi.mock('@/platform/device', () => ({ deviceOS: () => 'android' }));
vi.mock('@/platform/emulator', () => ({ isEmulator: () => false }));

const logIn = (userType: UserType) => {
  AppStatusManager.setUserType(userType);
  AppStatusManager.setId(7);
  AppStatusManager.setIsLogin(true);
};

const sent = ({ MID, fields }: ServerRequest) => `${MID.app}/${MID.service} ${JSON.stringify(fields)}`;

it('a new case goes out with everything that a student can enter', () => {
  const { fields } = requests.createCase(startingCase());
  expect(Object.keys(startingCase()).filter((field) => !(field in fields))).toEqual([]);
});

describe('a request sends', () => {
  beforeEach(() => logIn('TUTOR'));

  const draft = { ID: 9, Status: 0, Subject: ['math'], ExamType: '' } as unknown as CaseDraft;
  const comment = { CID: 5, TID: 8, Message: '好' };
  const deposit = {
    action: 'DP',
    platform: 'FPS',
    Amount: 100,
    CID: 5,
    BankName: 'HSBC',
    AccountPhone: '2',
  } as const;
  const withdrawal = { action: 'WD', platform: 'FPS', Amount: 50, bankID: '1', Token: 't', CID: 5 } as const;

  it.each<[text: string, build: () => ServerRequest]>([
    [
      'case/createCase {"SID":7,"Subject":["math"],"ExamType":"","ApplyFrom":"TUTOR"}',
      () => requests.createCase(draft),
    ],
    ['case/getCase {"CID":5}', () => requests.getCase({ CID: 5 })],
    ['case/getTutorCaseList {"ID":7}', () => requests.getCaseListTutor({})],
    [
      'case/tutorReply {"ID":5,"Type":2,"RejectReason":null,"TID":7,"CID":5}',
      () => requests.tutorReply({ ID: 5, Type: 2, RejectReason: null }),
    ],
    ['case/getMatchCase {"UniqueID":"k","CID":5}', () => requests.getMatchCase({ CID: 5, uniqueID: 'k' })],
    ['case/tutorRejectCase {"CID":5,"ID":7}', () => requests.tutorRejectCase({ ID: 5 })],
    [
      'tutor/getOnlinerTutorList {"ID":7,"skip":0,"ExamType":"IB"}',
      () => requests.getOnlineTutorInfoList({ examType: 'IB', skip: 0 }),
    ],
    [
      'tutor/addStudentComment {"CID":5,"TID":8,"SID":7,"Rank":4,"Message":"好","Rating":4}',
      () => requests.sendAddStudentComment({ ...comment, Rank: 4 }),
    ],
    [
      'tutor/addStudentComment {"CID":5,"TID":8,"SID":7,"Rank":3,"Message":"好","Rating":{"performance":3,"patient":5}}',
      () => requests.sendAddStudentComment({ ...comment, Rank: { performance: 3, patient: 5 } }),
    ],
    [
      'chat/addChatMessage {"SID":1,"TID":7,"CID":5,"SenderID":7,"Message":"好","isHideMsg":false}',
      () => requests.sendChatMsg({ SID: 1, TID: 7, CID: 5, SenderID: 7, Message: '好', isHideMsg: true }),
    ],
    ['chat/unreadMsg {"ID":7,"userType":"TUTOR"}', () => requests.unreadMsg({ isNumberOnly: false })],
    ['student/getStudentInfo {"ID":7}', () => requests.getStudentInfo(0)],
    [
      'student/updateStudent {"ID":7,"PostsProfile.selfIntro":""}',
      () => requests.updateStudentInfo({ 'PostsProfile.selfIntro': '' }),
    ],
    ['wallet/getAccountBalance {"ID":7,"CMStartTime":null}', () => requests.getAccountBalance()],
    [
      'wallet/addTransaction {"ID":7,"Detail":{"Action":"DP","Platform":"FPS","bankID":"","CID":5,"BankName":"","AccountName":"","Amount":100,"Scholarship":12}}',
      () => requests.addTransactionRecord({ ...deposit, scholarship: '12.9' }),
    ],
    [
      'wallet/addTransaction {"ID":7,"Detail":{"Action":"WD","Platform":"FPS","Photo":"","bankID":"1","Amount":50,"Scholarship":null}}',
      () => requests.addTransactionRecord(withdrawal),
    ],
    [
      'wallet/addTransactionStudent {"ID":7,"TransactionStudent":{"Action":"DP","Platform":"FPS","bankID":"","BankName":"","AccountName":"","Amount":100}}',
      () => requests.addTransactionRecordStudent(deposit),
    ],
    [
      'wallet/redeemScholarship {"ID":7,"CID":5,"MsgID":"m","Scholarship":12.5,"TID":7}',
      () => requests.redeemScholarship({ CID: 5, TID: 7, msgID: 'm', scholarship: '12.5' }),
    ],
  ])('%s', (text, build) => {
    expect(sent(build())).toBe(text);
  });

  it.each<[asTutor: string, asStudent: string, build: () => ServerRequest]>([
    [
      'case/getMatchCase {"CID":5,"SID":null,"TID":7}',
      'case/getMatchCase {"CID":5,"SID":7,"TID":null}',
      () => requests.getMatchCaseID(5),
    ],
    [
      'case/updateMatchCase {"CID":5,"ExtendDay":3,"TID":7}',
      'case/updateMatchCase {"CID":5,"ExtendDay":3,"SID":7}',
      () => requests.updateMatchCase({ CID: 5, ExtendDay: 3 }),
    ],
    [
      'wallet/addTransaction {"ID":7,"Detail":{"Action":"WD","Platform":"FPS","Photo":"","Amount":1,"Scholarship":2}}',
      'wallet/addStudentTransaction {"ID":7,"Detail":{"Action":"WD","Platform":"FPS","Photo":"","Amount":1,"Scholarship":2}}',
      () => requests.addTransactionRecord({ action: 'WD', platform: 'FPS', Amount: 1, scholarship: 2 }),
    ],
  ])('%s as a tutor, %s as a student', (asTutor, asStudent, build) => {
    expect(sent(build())).toBe(asTutor);
    logIn('STUDENT');
    expect(sent(build())).toBe(asStudent);
  });

  it('0 for a guest who asks for matches', () => {
    AppStatusManager.setIsLogin(false);
    expect(sent(requests.getMatchedStudent())).toBe('case/getMatchedStudent {"TID":0}');
    expect(sent(requests.getMatchedTutor('k'))).toBe('case/getMatchedTutor {"SID":0,"UniqueID":"k"}');
  });
});

it('confirmations of case types 1, 2, 4, 5 and 8 go to the short-term service', () => {
  const services = [undefined, 0, 3, 6, 1, 2, 4, 5, 8, '5'].map(
    (CaseType) => requests.tutorConfirmMatchedCase({ CID: 5, Status: 1, CaseType }).MID.service,
  );
  expect(services).toEqual([
    ...Array(4).fill('tutorConfirmMCase'),
    ...Array(6).fill('tutorConfirmMCaseShortTerm'),
  ]);
});

describe('the reply to each request', () => {
  const builders = Object.values(requests) as ((...args: unknown[]) => ServerRequest)[];
  const built = (['TUTOR', 'STUDENT'] as const).flatMap((userType) => {
    logIn(userType);
    return [{}, { CaseType: 1 }].flatMap((r) => builders.map((build) => build(r, r, r)));
  });
  const services = (some: ServerRequest[]) =>
    [...new Set(some.map(({ MID }) => `${MID.app}/${MID.service}`))].sort();
  const routeOf = ({ MID }: ServerRequest) =>
    (routes as Record<string, { lists?: readonly string[]; keyed?: string }>)[`${MID.app}/${MID.service}`];

  it('has a keyed route where the request takes a key, but for one that a list answers all the same', () => {
    const unrouted = built.filter((request) => 'UniqueID' in request.fields && !routeOf(request)?.keyed);
    expect(services(unrouted)).toEqual(['chat/unreadMsg']);
  });

  it('finds its way by a key where the service has no list', () => {
    const keyedOnly = built.filter((request) => routeOf(request) && !routeOf(request)?.lists);
    expect(services(keyedOnly.filter(({ fields }) => !('UniqueID' in fields)))).toEqual([]);
  });
});
