/*
 * Labels that describe a tutor: background, experience, fee and favourites.
 */
import { CURRENT_TEACHER, FULL_TIME_TUTOR } from '../../storedTexts';

/**
 * Two labels reuse the constants behind `workStatusData`, so they match the text stored in
 * records.
 */
export const RowItemTutorInfo = {
  secondary: '中學生',
  grad: '中學畢業',
  verify: '精選導師',
  elitechoice: '名校',
  nowtutor: CURRENT_TEACHER,
  fulltimeTutor: FULL_TIME_TUTOR,
  scholar: '狀元',
  secplace: '榜眼',
  exp: '經驗',
  fromhr: '起/小時',
  negotiable: '學費面議',
  interestedstudent: '{{interested}}人感興趣',
  ratings: '({{RankCount}})',
  favourite: '收藏導師',
  follow: '已收藏導師',
  unfollow: '已取消收藏',
} as const;
