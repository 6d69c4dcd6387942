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

const account = (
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
];
