/**
 * Every route of the root stack with the screen it shows. Several routes share one screen, which tells them apart
 * by the route's name.
 */
export const rootRoutes = {
  LoadingPage: 'LoadingPage',
  AfterLoginTutorMain: 'AppTutorAfterLogin',
  AfterLoginStudentMain: 'AppStudent',
  BeforeLoginTutorMain: 'AppTutor',

  // auth
  StudentBeforeLoginPage: 'LoginOrRegisterPage',
  TutorBeforeLoginPage: 'LoginOrRegisterPage',
  StudentLoginPage: 'LoginPage',
  TutorLoginPage: 'LoginPage',
  RegisterPage: 'LoginOrRegisterPage',
  FGRegisterPage: 'RegistrationPage',
  RegistrationDetailPage: 'RegistrationDetailPageV2',
  StartPage: 'StartPage',
  LoginOrRegisterPage: 'LoginOrRegisterPage',
  ForgetPasswordPage: 'ForgetPasswordPage',
  SMSOTPPage: 'SMSOTPPage',
  RegistrationEmailPage: 'RegistrationEmailPage',

  // onboarding
  StudentWelcomePage: 'StudentWellcomePage',
  StudentLastPage: 'StudentLastStepPage',
  TutorWellcomePage: 'TutorWellcomePage',
  TutorSexPage: 'TutorSexPage',
  TutorEducationalPage: 'TutorEducationalPage',
  TutorExamPage: 'TutorExamPage',
  TutorTeachingPage: 'TutorTeachingPage',
  StudentPreferedSubjectsPage: 'StudentPreferedSubjectsPage',
  StudentLocationPage: 'StudentLocationPage',
  StudentYearPage: 'StudentYearPage',
  StudentSexPage: 'StudentSexPage',
  StudentFinishPage: 'StudentFinishPage',

  // createcase
  ConfirmCaseOld: 'ConfirmCase',
  ConfirmCaseEdit: 'CreateCaseV2',
  CreateCaseSuccess: 'StudentCreateCaseSuccessPage',
  PreviousRequestList: 'PreviousRequestList',
  CreateCase: 'CreateCase',
  CreateCaseV2: 'CreateCaseV2',
  ConfirmCase: 'ConfirmCase',
  ConfirmCaseV2: 'ConfirmCaseV2',

  // caselist
  CaseInfo: 'TutorCaseInfo',

  // apply
  TutorApplicationDetailPage: 'TutorApplicationDetailPage',
  UpdateTextView: 'UpdateTextView',
  EditIntro: 'EditIntro',
  TutorApplyCaseSuccessRemind: 'TutorApplyCaseSuccessRemind',
  TutorApplyCaseSuccess: 'TutorApplyCaseSuccess',
  TutorApplyRecommendCaseSuccess: 'TutorApplyRecommendCaseSuccess',

  // applications
  StudentCaseApplicationsV2: 'StudentCaseApplicationsPageV2',
  RecomendTutor: 'RecomendTutor',
  CurrentRequestInvitation: 'CurrentRequestInvitation',
  AdjustTutorSalary: 'AdjustTutorSalary',
  StudentFavouriteTutor: 'StudentFavouriteTutor',
  StudentChatRoomCancelHistoryPage: 'StudentChatRoomCancelHistoryPage',

  // chatlists
  HistoryChatroom: 'TutorChatroomPage',
  HistoryChatroomManual: 'TutorChatroomManualPage',
  Chatroom: 'StudentChatRoomPage',
  ChatroomManual: 'StudentChatRoomManualPage',
  TutorChatRoomHistoryPage: 'TutorChatRoomCancelHistoryPage',
  StudentChatRoomPage: 'StudentChatRoomPage',

  // studenthome
  StudentSpeedDatingHomePage: 'StudentSpeedDatingHomePage',

  // tutorsearch
  TutorInfoRecommend: 'TutorInfo',
  TutorInfoExample: 'TutorInfo',
  TutorMusicInfo: 'TutorInfo',
  TutorLanguageInfo: 'TutorInfo',
  TutorInfo: 'TutorInfo',
  SearchCase: 'SearchCase',

  // tutorprofile
  StudentCommentPage: 'StudentCommentPage',
  TutorEditProfilePage: 'TutorEditProfilePage',
  TutorEditProfileIntroPage: 'TutorEditProfileIntroPage',
  TutorProfileCompleteEditPage: 'TutorProfileCompleteEditPage',
  TutorProfileTimeTableEditPage: 'TutorProfileTimeTableEditPage',

  // tutorwallet
  AccountTransactionList: 'AccountTransactionListByRole',
  BindCardAdvantage: 'BindCardAdvantage',
  TutorBankAccountStatus: 'TutorBankAccountStatusPage',
  TutorBankAccountSalaryRecord: 'TutorBankAccountSalaryRecordPage',
  TutorWalletBindCreditCard: 'TutorWalletBindCreditCardPage',
  TutorAccountDeposit: 'TutorAccountDepositPage',
  AccountDepositBankTransfer: 'AccountDepositBankTransferPage',
  TutorWalletBindCardDepositPage: 'TutorWalletBindCardDepositPage',

  // studentwallet
  StudentCouponScan: 'TutorCouponScan',
  StudentCouponPage: 'StudentCouponPage',
  StudentAccountDepositPage: 'StudentAccountDepositPage',
  TutorCouponScan: 'TutorCouponScan',
  AccountDepositWechatPay: 'AccountDepositWechatPay',
  AccountDepositPayMe: 'AccountDepositPayMe',
  AccountDepositAliPay: 'AccountDepositAliPay',
  AccountDepositFPS: 'AccountDepositFPS',
  AccountDepositOctopus: 'AccountDepositOctopus',

  // studentaccount
  StudentSharePostsDetail: 'StudentSharePostsDetailPage',
  StudentSettingPage: 'StudentSettingPage',

  // livecourse
  StudentRelatedLiveTutorialDetailPage: 'StudentLiveTutorialDetailPageV2',
  Example: 'Example',
  VideoPlayerPage: 'VideoPlayerPage',
  StudentLiveTutorialDetailPage: 'StudentLiveTutorialDetailPage',
  StudentLiveTutorialDetailPageV2: 'StudentLiveTutorialDetailPageV2',
  StudentLiveTrialDetailPage: 'StudentLiveTrialDetailPage',
  StudentLiveAppliedDetailPage: 'StudentLiveAppliedDetailPage',
  StudentLiveMaterialPage: 'StudentLiveMaterialPage',
  StudentLiveTutorialCartPage: 'StudentLiveTutorialCartPage',
  StudentTutorialRegisterPage: 'StudentTutorialRegisterPage',
  StudentTutorialSuccessPage: 'StudentTutorialSuccessPage',
  StudentLivePaymentStatusPage: 'StudentLivePaymentStatusPage',
  StudentLiveTutorDetailPage: 'StudentLiveTutorDetailPage',

  // rewards
  StudentDiscountPage: 'StudentDiscountPage',
  StudentDailyCheckinPage: 'StudentDailyCheckinPage',
  StudentPromotePage: 'StudentPromotePage',
  TutorDiscountPage: 'TutorDiscountPage',

  // help
  FAQMain: 'FAQMain',
  TutorCourseTermsConditionPage: 'TutorCourseTermsConditionPage',
  BeforeLoginCSSupportPage: 'CSSupportChatBotPage',
  AboutUs: 'AboutUs',
  StudentQA: 'StudentQA',
  TutorQA: 'TutorQA',
  CustomWebPage: 'CustomWebPage',
  StudentMatchFlowInstruction: 'StudentMatchFlowInstruction',
  TutorFeeInstruction: 'TutorFeeInstruction',
  TutorCasePriceTable: 'TutorCasePriceTable',
  TutorPlatformInstruction: 'TutorPlatformInstruction',
  TutorMatchFlowInstruction: 'TutorMatchFlowInstruction',
  TutorTeachingInstruction: 'TutorTeachingInstruction',
} as const;

export type RootRoute = keyof typeof rootRoutes;
