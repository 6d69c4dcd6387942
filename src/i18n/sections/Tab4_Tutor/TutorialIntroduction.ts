/** A tutor's introduction. */
export const TutorialIntroduction = {
  selfintro: '自我介紹',
} as const;
