/** Every route of the root stack. */
export const rootRoutes = [
  'LoadingPage',
  'AfterLoginTutorMain',
  'AfterLoginStudentMain',
  'BeforeLoginTutorMain',

  // auth
  'StudentBeforeLoginPage',
  'TutorBeforeLoginPage',
  'StudentLoginPage',
  'TutorLoginPage',
  'RegisterPage',
  'FGRegisterPage',
  'RegistrationDetailPage',
  'StartPage',
  'LoginOrRegisterPage',
  'ForgetPasswordPage',
  'SMSOTPPage',
  'RegistrationEmailPage',

  // onboarding
  'StudentWelcomePage',
  'StudentLastPage',
  'TutorWellcomePage',
  'TutorSexPage',
  'TutorEducationalPage',
  'TutorExamPage',
  'TutorTeachingPage',
  'StudentPreferedSubjectsPage',
  'StudentLocationPage',
  'StudentYearPage',
  'StudentSexPage',
  'StudentFinishPage',

  // createcase
  'ConfirmCaseOld',
  'ConfirmCaseEdit',
  'CreateCaseSuccess',
  'PreviousRequestList',
  'CreateCase',
  'CreateCaseV2',
  'ConfirmCase',
  'ConfirmCaseV2',

  // caselist
  'CaseInfo',
  'BindCardAdvantage',

  // apply
  'TutorApplicationDetailPage',
  'UpdateTextView',
  'EditIntro',
  'TutorApplyCaseSuccessRemind',
  'TutorApplyCaseSuccess',
  'TutorApplyRecommendCaseSuccess',
  'TutorCourseTermsConditionPage',

  // applications
  'StudentCaseApplicationsV2',
  'RecomendTutor',
  'CurrentRequestInvitation',
  'AdjustTutorSalary',
  'StudentFavouriteTutor',
  'StudentChatRoomCancelHistoryPage',

  // chatlists
  'HistoryChatroom',
  'HistoryChatroomManual',
  'Chatroom',
  'ChatroomManual',
  'TutorChatRoomHistoryPage',
  'StudentChatRoomPage',

  // studenthome
  'StudentSpeedDatingHomePage',

  // tutorsearch
  'TutorInfoRecommend',
  'TutorInfoExample',
  'TutorMusicInfo',
  'TutorLanguageInfo',
  'TutorInfo',
  'SearchCase',

  // tutorprofile
  'StudentCommentPage',
  'TutorEditProfilePage',
  'TutorEditProfileIntroPage',
  'TutorProfileCompleteEditPage',
  'TutorProfileTimeTableEditPage',

  // tutorwallet
  'AccountTransactionList',
  'TutorBankAccountStatus',
  'TutorBankAccountSalaryRecord',
  'TutorWalletBindCreditCard',
  'TutorAccountDeposit',
  'AccountDepositBankTransfer',
  'TutorWalletBindCardDepositPage',

  // studentwallet
  'StudentCouponScan',
  'StudentCouponPage',
  'StudentAccountDepositPage',
  'TutorCouponScan',
  'AccountDepositWechatPay',
  'AccountDepositPayMe',
  'AccountDepositAliPay',
  'AccountDepositFPS',
  'AccountDepositOctopus',

  // studentaccount
  'StudentSharePostsDetail',
  'StudentSettingPage',

  // livecourse
  'StudentRelatedLiveTutorialDetailPage',
  'Example',
  'VideoPlayerPage',
  'StudentLiveTutorialDetailPage',
  'StudentLiveTutorialDetailPageV2',
  'StudentLiveTrialDetailPage',
  'StudentLiveAppliedDetailPage',
  'StudentLiveMaterialPage',
  'StudentLiveTutorialCartPage',
  'StudentTutorialRegisterPage',
  'StudentTutorialSuccessPage',
  'StudentLivePaymentStatusPage',
  'StudentLiveTutorDetailPage',

  // rewards
  'StudentDiscountPage',
  'StudentDailyCheckinPage',
  'StudentPromotePage',
  'TutorDiscountPage',

  // help
  'FAQMain',
  'BeforeLoginCSSupportPage',
  'AboutUs',
  'StudentQA',
  'TutorQA',
  'CustomWebPage',
  'StudentMatchFlowInstruction',
  'TutorFeeInstruction',
  'TutorCasePriceTable',
  'TutorPlatformInstruction',
  'TutorMatchFlowInstruction',
  'TutorTeachingInstruction',
] as const;

/**
 * Indexing the tuple type with `number` gives the union of its entries, so this type follows the
 * array by itself. It rests on `as const`: without it the entries would widen to `string`, and a
 * misspelt step in `TUTOR_STEPS` would compile. With it, removing 'StudentSexPage' from the array
 * makes `STUDENT_STEPS` fail to compile. The mapped `RouteParams` in `routeParams.ts` runs over
 * this union too: a name added here takes `PageParams | undefined` there until `OwnParams` gets a
 * key for it, as 'CaseInfo' does now, while 'SMSOTPPage' has its own entry.
 */
export type RootRoute = (typeof rootRoutes)[number];
