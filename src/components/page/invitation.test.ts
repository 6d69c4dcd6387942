/*
 * Checks the links and messages for sharing a tutor or case. Links are decrypted to compare their
 * plain pairs, and messages are compared as the user reads them, so these tests also depend on the
 * translations and the preloaded names.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { setting } from '@/config/settings';
import { AppStatusManager } from '@/session/AppStatusManager';
import { decryptDES } from '@/tools/ciphers';
import { caseInvitation, pageLink, shareLink, tutorInvitation } from './invitation';

const payloadOf = (link: string | undefined) =>
  decryptDES(link?.split('?content=')[1] ?? '', setting('WS_ENCRYPTION_KEY'));

// The role and name live in a shared manager and some tests change them, so each test starts again
// as a named tutor.
beforeEach(() => {
  AppStatusManager.setUserType('TUTOR');
  AppStatusManager.setNickName('小明');
});

describe('a share link', () => {
  // A `tutorID` of -1 counts as none, so the second link opens case 12. In the third, tutor 7 wins
  // and the case's ID is left out.
  it.each([
    [{ studentID: 12 }, undefined, 'type=caseProfile&id=12'],
    [{ studentID: 12, tutorID: -1 }, 'ABC', 'type=caseProfile&id=12&shareCode=ABC'],
    [
      { studentID: 12, tutorID: 7, Type: 'exam', Level: 'F4' },
      'ABC',
      'type=tutorProfile&id=7&profileType=exam&Level=F4&shareCode=ABC',
    ],
  ])('of %o carries %s', (page, code, payload) => {
    expect(payloadOf(shareLink(page, code))).toBe(payload);
  });

  it('stands on the address of the role that shares, and needs something to share', () => {
    expect(shareLink({ tutorID: 7 })).toContain(`${setting('TUTOR_SHARE_LINK')}?`);
    AppStatusManager.setUserType('STUDENT');
    expect(shareLink({ tutorID: 7 })).toContain(`${setting('STUDENT_SHARE_LINK')}?`);
    expect(shareLink({})).toBeUndefined();
  });

  it('to a course stands on the students’ address, unless courses have one of their own', () => {
    // The user is a tutor here, which shows that `pageLink`, unlike `shareLink`, doesn't go by the
    // role.
    expect(pageLink('COURSE', 'type=courseDetail&code=A')).toContain(`${setting('STUDENT_SHARE_LINK')}?`);
  });
});

describe('an invitation', () => {
  it('names the case, and the code only when there is one', () => {
    const shared = {
      Address: ['mong_kok'],
      Level: 'F4',
      Subject: ['math', 'physics'],
      ExamType: '',
      Price: 250,
    };
    expect(caseInvitation(shared, undefined, 'LINK').message).toBe(
      '小明邀請你申請補習個案：旺角中四數學,物理 $250，立即查看：LINK',
    );
    expect(caseInvitation(shared, 'ABC', 'LINK').message).toContain('優惠碼ABC');
    // A single area reads the same as a list, since `caseInvitation` flattens both and takes the
    // first.
    expect(caseInvitation({ ...shared, Address: 'mong_kok' }, undefined, 'LINK').message).toContain(
      '旺角中四',
    );
  });

  it('names the tutor, also one without a university, from a sharer without a name', () => {
    AppStatusManager.setNickName('');
    // Without a university the general word 大學 stands in its place, and without a nickname the
    // sharer becomes 你的朋友.
    expect(tutorInvitation({ Major: '數學' }, '陳老師', undefined, 'LINK').message).toBe(
      '你的朋友向你推薦導師：大學 數學 陳老師，立即查看導師資料：LINK',
    );
  });
});
