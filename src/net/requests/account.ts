import { now } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { isEmulator } from '@/platform/emulator';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { UserType } from '@/session/types';
import { type Id, request, type UniqueID } from '../envelope';
import type {
  AccountChanges,
  AccountField,
  AccountRecord,
  AddedCoupon,
  ContactRow,
  CouponDefinition,
  LoginReply,
  NicknameRow,
  ReferralDetail,
} from '../records';
import { ownId, userType } from './caller';

export type SocialPlatform = 'Apple' | 'Google' | 'FB';

interface NewAccount {
  userType: UserType;
  nickname: string;
  email: string;
  phone: string;
  /** Null for a social sign-up. */
  password: string | null;
  deviceId: string | null;
  couponCode?: string;
  platform?: { type: SocialPlatform; id: string } | null;
  whatsappPhone?: string;
}

/** One-time codes, sign-up, logins, passwords, account data, feedback, coupons and rewards. */
export const accountRequests = {
  generateSMS: (phone: string, deviceId: string | null) =>
    request('sms/generateOTP', {
      phone,
      Type: userType(),
      ID: ownId(),
      UUID: deviceId,
      time: now(),
      state: isEmulator(),
    }),
  resendSMS: (phone: string) => request('sms/resendOTP', { phone }),
  verifySMSOTP: (phone: string, otp: string) => request('sms/verifyOTP', { otp, phone, Type: userType() }),

  createNewAccount: (account: NewAccount) =>
    request<LoginReply>('account/createAccount', {
      Type: account.userType,
      Nickname: account.nickname,
      Icon: '',
      Email: account.email,
      Phone: account.phone,
      Fb_token: '',
      LoginID: account.email,
      Pwd: account.password,
      UUID: account.deviceId,
      CouponCode: account.couponCode,
      Platform: account.platform ?? null,
      WhatsappPhoneno: account.whatsappPhone,
      OS: deviceOS(),
      isManual: account.userType === 'STUDENT',
    }),
  requestSimpleLogin: (loginId?: string) =>
    request<string>('account/requestSimpleLogin', { LoginID: loginId, Type: userType() }),
  simpleLogin: (loginId: string | undefined, loginToken: string | undefined, randomCode: string) =>
    request<LoginReply>('account/simpleLogin', {
      LoginID: loginId,
      LoginToken: loginToken,
      randomCode,
      Type: userType(),
      isEnablePush: AppStatusManager.isUserEnablePush(),
    }),
  userLogin: (
    platform: SocialPlatform | null,
    loginId: string,
    password: string | null,
    deviceId: string | null,
    email?: string,
  ) =>
    request<LoginReply>('account/login', {
      Platform: platform,
      LoginID: loginId,
      Pwd: password,
      UUID: deviceId,
      Email: email,
      Type: userType(),
      isEnablePush: AppStatusManager.isUserEnablePush(),
      OS: deviceOS(),
    }),
  userLogout: () => request('account/logout', { ID: ownId(), LoginID: AppStatusManager.getLoginId() }),
  resetUserLoginSuccessMessage: () => request('account/resetLoginSuccessMessage', { ID: ownId() }),
  verifyEmail: (type: UserType, email: string, isEmailActivate: boolean) =>
    request('account/verifyEmail', { Type: type, ID: '', Email: email, isEmailActivate, SessionID: '' }),
  forgetPassword: (loginId: string) =>
    request('account/forgetPwd', { LoginID: loginId, Email: loginId, Type: userType() }),
  changePassword: (oldPwd: string, newPwd: string) =>
    request('account/changePwd', { ID: ownId(), oldPwd, newPwd }),
  synAccountSignInMethod: (link: { token: string; platform: string; os: string; uniqueID: UniqueID }) =>
    request('account/syncAccountSignInMethod', {
      Token: link.token,
      Platform: link.platform,
      OS: link.os,
      UniqueID: link.uniqueID,
      Type: userType(),
    }),
  deleteAccount: (r: { Phone: string; UniqueID?: UniqueID }) =>
    request('account/deleteAccount', {
      Phone: r.Phone,
      UniqueID: r.UniqueID,
      Type: userType(),
      ID: ownId(),
    }),

  getAccountInfo: (FieldID: readonly AccountField[], UniqueID?: UniqueID) =>
    request<AccountRecord[]>('account/getAccountInfo', { ID: ownId(), FieldID, UniqueID }),
  getOthersAccountInfo: (query: {
    ID: Id | readonly Id[];
    FieldID: readonly AccountField[];
    UniqueID?: UniqueID;
  }) => request<AccountRecord[]>('account/getAccountInfo', { ...query, UniqueID: query.UniqueID }),
  getOnlineAccount: (UserType: UserType) => request('account/getOnlineAccount', { UserType }),
  getNickname: (r: { ID: Id | readonly Id[]; uniqueID?: UniqueID }) =>
    request<NicknameRow[]>('account/getNickname', { ID: ownId(), UID: r.ID, UniqueID: r.uniqueID }),
  updateAccountInfo: (fields: AccountChanges) => request('account/updateAccount', { ID: ownId(), ...fields }),
  getTutorContact: (r: { CID: Id; TID: Id }) =>
    request<ContactRow[]>('account/getTutorContact', { ID: ownId(), CID: r.CID, TID: r.TID }),
  getStudentContact: (r: { CID: Id; TID?: Id; SID: Id }) =>
    request<ContactRow[]>('account/getStudentContact', { ID: ownId(), CID: r.CID, TID: r.TID, SID: r.SID }),
  banAccountForever: (r: { SID: Id }) => request('account/banAccountForever', { ID: ownId(), BanID: r.SID }),
  sendFeedBack: (r: {
    feedBack: string;
    contact?: string;
    photo?: readonly string[];
    platform: string;
    deviceVersion?: number;
  }) =>
    request('account/sendFeeBack', {
      ID: ownId(),
      Comment: r.feedBack,
      ContactMethod: r.contact,
      Photo: r.photo,
      AppsVersion: AppStatusManager.getAppsVersion(),
      Platform: r.platform,
      UserType: userType(),
      DeviceVersion: r.deviceVersion,
    }),
  updateFreshchatID: (r: { FreshchatID: string; UniqueID?: UniqueID }) =>
    request('account/updateFreshchatID', {
      UniqueID: r.UniqueID,
      Type: userType(),
      ID: ownId(),
      FreshchatID: r.FreshchatID,
    }),
  updateAccountSurvey: (r: { uniqueID?: UniqueID; Key: string; Question?: string; Ans: string }) =>
    request('account/updateAccountSurvey', {
      UniqueID: r.uniqueID,
      Key: r.Key,
      Question: r.Question,
      Ans: r.Ans,
      UserType: userType(),
    }),

  addCoupon: (Code: string) =>
    request<AddedCoupon | undefined>('account/addCoupon', { ID: ownId(), UserType: userType(), Code }),
  getCoupon: (Code: string | string[]) => request<CouponDefinition[]>('account/getCoupon', { Code }),
  redeemCouponGift: (UniqueID: UniqueID | undefined, Code: string) =>
    request('account/redeemCouponGift', { ID: ownId(), UserType: userType(), Code, UniqueID }),
  redeemSpecialCoupon: (r: { code: string; uniqueID?: UniqueID; courseCode?: string }) =>
    request('account/redeemSpecialCoupon', {
      ID: ownId(),
      UserType: userType(),
      Code: r.code,
      UniqueID: r.uniqueID,
      CourseCode: r.courseCode,
    }),
  getReferralDetail: (r: { uniqueID?: UniqueID }) =>
    request<ReferralDetail>('account/getUserReferralDetail', { ID: ownId(), UniqueID: r.uniqueID }),
  applyReferralReward: (r: { rewardType: number; DetailInfo?: string; uniqueID?: UniqueID }) =>
    request('account/applyReferralReward', {
      ID: ownId(),
      RewardType: r.rewardType,
      DetailInfo: r.DetailInfo,
      UniqueID: r.uniqueID,
    }),
  getPushLog: (r: {
    IDs?: Id[];
    platform?: string;
    fieldList?: string[];
    startTime?: number;
    limit?: number;
    userType?: UserType;
    historyTab?: string;
    uniqueID?: UniqueID;
  }) =>
    request('account/getPushLog', {
      IDs: r.IDs,
      Platform: r.platform,
      FieldList: r.fieldList,
      StartTime: r.startTime,
      Limit: r.limit,
      UserType: r.userType,
      HistoryTab: r.historyTab,
      UniqueID: r.uniqueID,
    }),
  removeUnseenNotificationMsg: (r: { historyTab: string }) =>
    request('account/removeUnseenNotificationMsg', {
      ID: ownId(),
      UserType: userType(),
      HistoryTab: r.historyTab,
    }),
};
