import type { BanInfo, UnreadMsgEntry } from '@/net/records';
import type { UserType } from '@/session/types';

export interface Account {
  ID: number;
  Type: UserType;
  Nickname: string;
  Email: string;
  Phone: string;
  /** Null for an account that signs in through a social service only. */
  Pwd: string | null;
  /** How far the sign-up has come; 6 is finished. */
  Status: number;
  Social?: { type: string; id: string };
  LoginToken?: string;
  /** The device of the last login, whose id encrypts the next token login's challenge. */
  UUID?: string;
  /** The device on which the account was made. */
  RegisteredOn?: string;
  Icon: string;
  ShareCode: string;
  CreateDate: number;
  Block?: number;
  BanInfo?: BanInfo;
  FreshchatID?: string;
  unread: UnreadMsgEntry[];
  /** Profile fields, as `tutor/updateTutor` and `student/updateStudent` wrote them. */
  profile: Record<string, unknown>;
  survey: Record<string, unknown>[];
}

/** No code is ever sent to this number. */
export const BLOCKED_PHONE = '69999999';

export const account = (
  fields: Pick<Account, 'ID' | 'Type' | 'Nickname' | 'Email' | 'Phone'> & Partial<Account>,
): Account => ({
  Pwd: 'tevrin123',
  Status: 6,
  Icon: '',
  ShareCode: `TEV${fields.ID}`,
  CreateDate: Date.UTC(2026, 0, 5),
  unread: [],
  profile: {},
  survey: [],
  ...fields,
});

/** People to log in as. The README lists them. */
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
    unread: [
      {
        ID: 3002,
        SID: 1002,
        TID: 2001,
        numOfUnreadMsg: 1,
        totalUnreadMsg: 1,
        lastMsg: [{ SenderID: 2001, Message: '你好，我可以教小五數學。' }],
      },
    ],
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
    profile: { Sex: 'F' },
    unread: [
      {
        ID: 3001,
        SID: 1001,
        TID: 2001,
        numOfUnreadMsg: 3,
        totalUnreadMsg: 3,
        lastMsg: [{ SenderID: 1001, Message: '請問星期六可以嗎？' }],
      },
    ],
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
];
