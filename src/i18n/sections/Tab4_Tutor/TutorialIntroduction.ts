/** A tutor's introduction. */
export const TutorialIntroduction = {
  selfintro: '自我介紹',
  general: '一般',
  music: '音樂',
  language: '語言',
  useTemplate: '使用範本',
  templateReplaces: '範本會取代你已填寫的內容。',
} as const;
