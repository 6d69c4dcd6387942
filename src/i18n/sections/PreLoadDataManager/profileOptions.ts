import { CURRENT_TEACHER, FULL_TIME_TUTOR, NO_IELTS_SCORE } from '../../storedTexts';

/** Options that users choose in profiles and cases. */
export const profileOptionTexts = {
  Sex: {
    both: '不限',
    M: '男',
    F: '女',
  },
  Paper: {
    chinese: '中文',
    eng: '英文',
  },
  TutorialMode1: {
    both: '上門或不上門',
    visit: '上門補習',
    novisit: '不上門補習',
    online: '視像補習',
  },
  TutorialMode2: {
    indiv: '一對一',
    group: '小組',
  },
  teachExpData: {
    less1yr: '少於1年',
    yr: '年',
    over20yr: '20年以上',
  },
  /** Records store the chosen text itself. */
  workStatusData: {
    std: '學生',
    fullTutor: FULL_TIME_TUTOR,
    cTutor: CURRENT_TEACHER,
    retire: '退休教師',
    work: '在職人士',
    wait: '待業',
  },
  ieltsLevelData: {
    notsuit: NO_IELTS_SCORE,
  },
  Uni: {
    hku: '香港大學',
    cu: '香港中文大學',
    ust: '香港科技大學',
    poly: '香港理工大學',
    lu: '嶺南大學',
    cityu: '香港城市大學',
    bu: '香港浸會大學',
    syu: '香港樹仁大學',
    eu: '香港教育大學',
    ou: '香港都會大學',
    hsu: '香港恒生大學',
    ive: '香港專業教育學院',
    iht: '香港高等教育科技學院',
    zhu: '香港珠海學院',
    ihe: '聖方濟各大學',
    dhc: '東華學院',
    ny: '香港能仁專上學院',
    hkct: '港專學院',
    apa: '香港演藝學院',
    hkuspace: '香港大學專業進修學院',
    poly_hkcc: '香港理工大學香港專上學院',
    poly_speed: '香港理工大學專業進修學院',
    cccu: '香港伍倫貢學院',
    other: '其他',
  },
  /** The schools' Chinese names. They must be written as in `src/data/schools.ts`. */
  FamousSecSchool: {
    diog: '拔萃女書院',
    wyc: '英華書院',
    stPaulCo: '聖保羅男女中學',
    lasa: '喇沙書院',
    wyckl: '九龍華仁書院',
    wychk: '香港華仁書院',
    stMary: '嘉諾撒聖瑪利書院',
    king: '英皇書院',
    diob: '拔萃男書院',
    stPaul: '聖保羅書院',
  },
} as const;
