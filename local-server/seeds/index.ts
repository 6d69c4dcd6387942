import { CaseType, LessonPlace } from '@/data/caseKinds';
import { type Scene, sceneOf } from '../scene';
import type { World } from '../world';
import { addCase, addStudents, addTutor } from './crowd';

const days = (count: number) => count * 24;

/** The cases from 3001 on, in the order of their ids. Each function returns how many hours ago the case took place. */
const CAST_CASES: ((scene: Scene, world: World) => number)[] = [
  function withUnreadMessages(scene) {
    scene.roomAt('talking').student.says('主要是二次方程和函數。', '下個月有測驗。', '請問星期六可以嗎？');
    return 1;
  },
  function ofAnotherStudent(scene) {
    const { student, tutor } = scene.roomAt('talking', {
      SID: 1002,
      StudentSex: 'F',
      Level: 'P5',
      Price: 200,
      Address: ['sha_tin'],
    });
    student.says('想為小朋友準備呈分試。');
    tutor.says('你好，我可以教小五數學。');
    return 2;
  },
  function withApplicants(scene) {
    const CID = scene.post({
      Subject: ['english_overall'],
      TutorialMode1: LessonPlace.studentHome,
      DetailAddress: '旺角彌敦道700號',
      AddressCoordinate: {
        latitude: 22.3193,
        longitude: 114.1694,
        latitudeDelta: 0.003,
        longitudeDelta: 0.003,
      },
    });
    scene.apply(CID, 2001, { request: '可以先做一份小測，再按程度安排課堂。', Provide_note: true });
    scene.apply(CID, 2006, { request: '我住在附近，時間很有彈性。', RequestSalary: 280, Provide_pp: true });
    // The second tutor has no deposit, so the application reaches the student only now.
    scene.staff.age({ CID, hours: 9 });
    scene.as(1001).does('case/updateApplyLastSeen', { CaseID: CID });
    return 1;
  },
  function withInvitation(scene) {
    scene.roomAt('locked', { Subject: ['m2'] });
    return 3;
  },
  function ordinary(scene) {
    scene.post({ CaseType: CaseType.ordinary, Subject: ['chinese_overall'] });
    return 8;
  },
  function unpaid(scene) {
    scene.roomAt('accepted', { Subject: ['physics'] });
    return 4;
  },
  function settled(scene) {
    const { CID } = scene.roomAt('talking', { TID: 2005, Subject: ['chemistry'] }).ids;
    scene.roomAt('matched', { CID });
    return days(12);
  },
  function course(scene, world) {
    const { ids, student, tutor } = scene.roomAt('matched', {
      CaseType: CaseType.shortTermCourse,
      Subject: ['english_overall'],
    });
    scene.staff.age({ CID: ids.CID, hours: days(25) });
    tutor.signs();
    for (const { ID } of world.salaries) scene.staff.transaction({ ID, Status: 1 });
    student.collectsScholarship();
    student.rates(5, 'Miss Wong 講解清楚，四堂之後作文已經有進步。');
    student.renews();
    tutor.proposes();
    student.accepts();
    student.pays();
    return days(3);
  },
  function matchedByStaff(scene) {
    scene.roomAt('matched', { CaseType: CaseType.manual, Subject: ['biology'] });
    return 6;
  },
  function refunded(scene) {
    scene.roomAt('matched', { Subject: ['economics'] }).student.cancels({ LessonCompleted: 1 });
    return days(35);
  },
  function withReceipt(scene) {
    scene.roomAt('accepted', { TID: 2005, Subject: ['m1'] }).student.pays({ Platform: 'FPS' });
    return 2.5;
  },
];

const CROWD = { tutors: 40, firstTutor: 2101, cases: 30, firstCase: 3101 };
const FIRST_NEW_CASE = 4001;

/**
 * Creates the cases of the seeded accounts by the same requests as the app's, and adds a crowd of other users and
 * cases.
 */
export const seedWorld = (world: World): void => {
  const scene = sceneOf(world);
  scene.staff.grant({ ID: 1001, coupon: 'WELCOME50' });
  scene.staff.grant({ ID: 2001, coupon: 'TUTOR100' });
  scene.staff.grant({ ID: 2005, money: 300 });
  for (const liveThrough of CAST_CASES) {
    const CID = world.nextCaseId;
    scene.staff.age({ CID, hours: liveThrough(scene, world) });
    // `stamp()` runs ahead of the clock so as never to give a time twice. This case has been moved into the past,
    // so start from the real time again.
    world.lastStamp = 0;
  }
  addStudents(world);
  for (let turn = 0; turn < CROWD.tutors; turn++) addTutor(world, CROWD.firstTutor + turn, turn + 3);
  world.nextCaseId = CROWD.firstCase;
  for (let turn = 0; turn < CROWD.cases; turn++) addCase(world, turn);
  Object.assign(world, { nextCaseId: FIRST_NEW_CASE, lastStamp: 0 });
};
