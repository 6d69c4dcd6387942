/*
 * Defines the coupons that the local server knows and tells which of them are rewards. The rewards
 * are constants of their own and are gathered in `EARNED`, which feeds both the full list of
 * `seedCoupons` and the check in `mustBeEarned`. A new reward therefore has to be added to
 * `EARNED`, or it is missing from both.
 */
import { CaseType } from '@/data/caseKinds';
import type { AddedCoupon, CouponDefinition } from '@/net/records';
import type { UserType } from '@/session/types';

/** The coupon for rating a free course. */
export const COURSE_REWARD = {
  Code: 'TRIALBONUS35',
  Name: '試堂評價獎勵',
  Type: 1,
  Price: 20,
  CaseType: CaseType.any,
  Description: '繳交學費時即減 $20。',
};

/** The coupons for inviting a friend. Both the friend who signed up and the user get one. */
export const REFERRAL_REWARDS: Record<UserType, CouponDefinition> = {
  STUDENT: {
    Code: 'FRIEND20',
    Name: '推薦好友優惠',
    Type: 1,
    Price: 20,
    CaseType: CaseType.any,
    Description: '繳交學費時即減 $20。',
  },
  TUTOR: {
    Code: 'FRIEND100',
    Name: '推薦好友現金券',
    Type: 1,
    Price: 100,
    Description: '確認課堂時，平台費即減 $100。',
  },
};

/**
 * `seedCoupons` builds a new array on each call but puts these same objects into it, so a change
 * to one of them would show in every list.
 */
const EARNED: CouponDefinition[] = [COURSE_REWARD, REFERRAL_REWARDS.STUDENT, REFERRAL_REWARDS.TUTOR];

/**
 * Compares codes instead of objects, so that a copy of a coupon is recognised too: FRIEND20 gives
 * true, WELCOME50 false. Codes must stay unique, since an open coupon that shared the code of a
 * reward would count as one.
 */
export const mustBeEarned = ({ Code }: CouponDefinition): boolean =>
  EARNED.some((earned) => earned.Code === Code);

/** All coupons: first those that must be earned, then those whose code anybody can enter once. */
export const seedCoupons = (): (CouponDefinition & AddedCoupon)[] => [
  ...EARNED,
  {
    Code: 'WELCOME50',
    Name: '迎新學費優惠',
    Type: 1,
    Price: 50,
    CaseType: CaseType.any,
    Description: '繳交學費時即減 $50。',
  },
  {
    Code: 'FIRST85',
    Name: '首堂 85 折',
    Type: 1,
    Discount: 0.85,
    Description: '與新導師的第一堂可享 85 折。',
  },
  {
    Code: 'PRIMARY30',
    Name: '小學生開學優惠',
    Type: 1,
    Price: 30,
    StudentLevel: ['P1', 'P2', 'P3', 'P4', 'P5', 'P6'],
    Description: '小一至小六的個案即減 $30。',
  },
  {
    Code: 'TUTOR100',
    Name: '導師平台費優惠',
    Type: 1,
    Price: 100,
    Description: '確認課堂時，平台費即減 $100。',
  },
  {
    Code: 'NOTES',
    Name: 'DSE 英文精讀筆記',
    Type: 4,
    NotesURL: 'https://notes.tevrin.example/DSE_English_NA_009.pdf',
    Description: '有效期內可下載筆記。',
  },
  { Code: 'PORTRAIT', Name: '學生證件相', Type: 5, Description: '請先預約，並於店員面前滑動換領。' },
  { Code: 'MILKTEA', Name: '奶茶一杯', Type: 5, Description: '請於店員面前滑動換領。' },
  {
    Code: 'STUDYROOM',
    Name: '自修室兩小時',
    Type: 6,
    URL: 'https://gifts.tevrin.example/study-room',
    Description: '換領後即可預約時段。',
  },
];
