import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';

const text = (words: string, y: number, size: number, colour: string, x = 187.5, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${colour}" text-anchor="${anchor}">${words}</text>`;

const tickedLine = (words: string, place: number) => {
  const y = 330 + 84 * place;
  return `<rect x="68" y="${y}" width="239" height="64" rx="14" fill="${Colors.LogoLight}"/>
    <circle cx="100" cy="${y + 32}" r="14" fill="${Colors.PrimaryGreen}"/>
    <path d="M93 ${y + 32}l5 5l9 -10" fill="none" stroke="white" stroke-width="3" stroke-linecap="round"/>
    ${text(words, y + 38, 17, Colors.DarkGray, 126, 'start')}`;
};

/** A page of a guide that fills a phone: its number, a title and three points. The last page is the green one. */
const guidePage = (step: number, title: string, points: string[], isLast = false) => {
  const [ground, ink] = isLast ? [Colors.PrimaryGreen, 'white'] : [Colors.Background1, Colors.Trousers];
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="375" height="812" viewBox="0 0 375 812" font-family="sans-serif">
    <rect width="375" height="812" fill="${ground}"/>
    <circle cx="187.5" cy="140" r="44" fill="${Colors.SecondaryOrange}"/>
    ${text(String(step), 156, 44, 'white')}
    ${text(title, 245, 28, ink)}
    <rect x="44" y="300" width="287" height="292" rx="24" fill="white"/>
    ${points.map(tickedLine).join('')}
  </svg>`;
  return () => ({ type: 'image/svg+xml', body: Buffer.from(drawing) });
};

const REQUEST = 'GET /app/img/tutorial/student_apply_case_instruction';
const posting = guidePage(1, '發出補習請求', ['選擇科目及年級', '填寫地區及時間', '自訂每小時學費']);

/** The pictures of the app's guides. */
export const guideRoutes: HttpRoutes = {
  [`${REQUEST}_1_android.png`]: posting,
  [`${REQUEST}_1_ios.png`]: posting,
  [`${REQUEST}_2.png`]: guidePage(2, '挑選導師', ['導師主動申請', '比較成績及評價', '亦可邀請心儀導師']),
  [`${REQUEST}_3.png`]: guidePage(3, '在聊天室商議', ['了解教學方法', '約定上課時間', '雙方確認課堂']),
  [`${REQUEST}_4.png`]: guidePage(
    4,
    '付款，開始上課',
    ['在平台預繳學費', '取得導師電話', '課後領取獎學金'],
    true,
  ),
};
