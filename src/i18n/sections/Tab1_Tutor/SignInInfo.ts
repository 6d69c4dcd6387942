/** The daily check-in. */
export const SignInInfo = {
  hasSignIn: '簽到',
  dayBeforeYesterday: '前天',
  yesterday: '昨天',
  today: '今天',
  tomorrow: '明天',
  dayAfterTomorrow: '後天',
  checkedIn: '{{day}}：已簽到',
  notCheckedIn: '{{day}}：未簽到',
} as const;
