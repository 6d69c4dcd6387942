import type {
  AccountFlags,
  BanInfo,
  BankAccount,
  Coupon,
  CreditCardDetail,
  LoginReply,
  StudentRecord,
  TutorRecord,
} from '@/net/records';
import type { UserType } from '@/session/types';
import { tutorProfile } from './tutorProfiles';

export interface Account {
  ID: number;
  Type: UserType;
  Nickname: string;
  Email: string;
  Phone: string;
  /** Null if the user can only sign in through a social service. */
  Pwd: string | null;
  /** How far the sign-up has got; 6 is finished. */
  Status: number;
  Social?: { type: string; id: string };
  LoginToken?: string;
  /** The device id of the last login. The next login with a token gets a code that is encrypted with it. */
  UUID?: string;
  /** The device on which the account was created. */
  RegisteredOn?: string;
  Icon: string;
  ShareCode: string;
  CreateDate: number;
  Block?: number;
  BanInfo?: BanInfo;
  /** Set once the user has asked to delete the account. Until its data are removed, staff can still restore it. */
  DeletedAt?: number;
  FreshchatID?: string;
  BlacklistCount?: number;
  BlockedCID?: number;
  LastLogin: number;
  /** Shown after each login, until the app reports that they were read. */
  LoginMessage: string[];
  LoginPopup: LoginReply['LoginPopup'];
  flag: AccountFlags;
  Coupon: Coupon[];
  ScholarShip: number;
  ScholarShipUsed: number;
  card?: CreditCardDetail;
  BankAccount?: BankAccount;
  /** The fields of the profile, as `tutor/updateTutor` and `student/updateStudent` wrote them. */
  profile: TutorRecord & StudentRecord & Record<string, unknown>;
  survey: Record<string, unknown>[];
}

/** Requests for a code to this number are refused. */
export const BLOCKED_PHONE = '69999999';

export const CAST_PASSWORD = 'tevrin123';

export const CAST_FLAGS = {
  ManualAccount: false,
  isEmailActivate: true,
  tutorReceivePush: true,
  tutorOpenApply: true,
};

/** How many invitations a tutor can refuse in a month. */
export const FREE_REFUSALS = 3;

export const account = (
  fields: Pick<Account, 'ID' | 'Type' | 'Nickname' | 'Email' | 'Phone'> & Partial<Account>,
): Account => ({
  Pwd: CAST_PASSWORD,
  Status: 6,
  Icon: '',
  ShareCode: `TEV${fields.ID}`,
  CreateDate: Date.UTC(2026, 0, 5),
  LastLogin: Date.now(),
  LoginMessage: [],
  LoginPopup: [],
  flag: { ...CAST_FLAGS },
  Coupon: [],
  ScholarShip: 0,
  ScholarShipUsed: 0,
  survey: [],
  ...fields,
  profile: { ...(fields.Type === 'TUTOR' && { CaseRejectQuote: FREE_REFUSALS }), ...fields.profile },
});

/** True for the accounts of `seedAccounts`, but not for the crowd and for accounts created later. */
export const isInCast = ({ ID }: Account): boolean => ID < 3000 && ID % 1000 < 100;

/** Accounts for logging in. The README lists them. */
export const seedAccounts = (): Account[] => [
  account({
    ID: 1001,
    Type: 'STUDENT',
    Nickname: '陳小明',
    Email: 'student@tevrin.example',
    Phone: '61000001',
    profile: { Role: 'student', Year: 'F4', Sex: 'M', Location: ['mong_kok'], TutorialMode1: 0 },
  }),
  account({
    ID: 1002,
    Type: 'STUDENT',
    Nickname: '李太',
    Email: 'unread@tevrin.example',
    Phone: '61000002',
    profile: { Role: 'parent', Year: 'P5', Sex: 'F', Location: ['sha_tin'], TutorialMode1: 0 },
  }),
  account({
    ID: 1003,
    Type: 'STUDENT',
    Nickname: '何子晴',
    Email: 'student3@tevrin.example',
    Phone: '61000003',
    Status: 3,
  }),
  account({
    ID: 1005,
    Type: 'STUDENT',
    Nickname: '周家樂',
    Email: 'student5@tevrin.example',
    Phone: '61000005',
    Status: 5,
  }),
  account({
    ID: 2001,
    Type: 'TUTOR',
    Nickname: 'Miss Wong',
    Email: 'tutor@tevrin.example',
    Phone: '62000001',
    card: { brand: 'Visa', cardNumLastFour: '4242', exp_month: 12, exp_year: 2030 },
    BankAccount: { bankName: '恒生銀行', accountNo: '123456789001', fullName: 'WONG KA YAN' },
    profile: {
      ...tutorProfile(0),
      English_first: 'Ka Yan',
      English_last: 'Wong',
      WhatsappPhoneno: '85262000001',
      SignInInfo: { tevrinPass: 1 },
    },
  }),
  account({
    ID: 2002,
    Type: 'TUTOR',
    Nickname: 'Mr Chan',
    Email: 'tutor2@tevrin.example',
    Phone: '62000002',
    Status: 2,
    profile: { Sex: 'M' },
  }),
  account({
    ID: 2003,
    Type: 'TUTOR',
    Nickname: 'Miss Ho',
    Email: 'tutor3@tevrin.example',
    Phone: '62000003',
    Status: 3,
    profile: { Sex: 'F' },
  }),
  account({
    ID: 2004,
    Type: 'TUTOR',
    Nickname: 'Mr Lau',
    Email: 'tutor4@tevrin.example',
    Phone: '62000004',
    Status: 4,
    profile: { Sex: 'M' },
  }),
  account({
    ID: 2005,
    Type: 'TUTOR',
    Nickname: 'Mr Cheung',
    Email: 'tutor5@tevrin.example',
    Phone: '62000005',
    profile: tutorProfile(1),
  }),
  account({
    ID: 2006,
    Type: 'TUTOR',
    Nickname: 'Miss Lam',
    Email: 'tutor6@tevrin.example',
    Phone: '62000006',
    profile: tutorProfile(2),
  }),
];
