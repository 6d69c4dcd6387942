/** Applying to a case. */
export const TutorApplyCase = {
  '45mins': '45分鐘',
  bannedPermanentTitle: '帳戶已被永久停權',
  bannedPermanentContent: '你因多次違反平台守則，已不能再申請或接受個案。如有疑問，請聯絡客服。',
  bannedApplyTitle: '帳戶已被暫時停權',
  bannedApplyContent: '你因違反平台守則，暫時不能申請或接受個案。',
  bannedApplyRelease: '距離解除停權尚餘：{{value}}',
  bannedApplySecondTitle: '請注意',
  bannedApplySecondContent: '如再次違反守則，帳戶會被永久停權。',
} as const;
