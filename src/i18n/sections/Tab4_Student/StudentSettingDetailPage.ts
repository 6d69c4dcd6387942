/**
 * Row labels for editing the profile, tutoring needs and password.
 */
export const StudentSettingDetailPage = {
  editProfile: '編輯個人資料',
  tuitionPos: '補習需要',
  changepw: '更改密碼',
} as const;
