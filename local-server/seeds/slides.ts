import { Colors } from '@/config/Colors';
import { at, card, clock, coin, disc, person, portrait, star, svg, tick, words } from './artwork';

const { Logo, LogoLight, Trousers, SecondaryOrange, OrangeLighter } = Colors;

const student = portrait(OrangeLighter, person(SecondaryOrange, 'long'));
const tutor = portrait(LogoLight, person(Trousers, 'short'));

/** A picture of the slide show. The background reaches beyond its edges, for screens of other proportions. */
const slide = (title: string, line: string, ...scene: string[]) =>
  svg(
    375,
    812,
    card(-300, -300, 975, 1412, 0, Logo),
    disc(187.5, 330, 165, 'white', 0.16),
    disc(187.5, 330, 128, 'white', 0.16),
    ...scene,
    words(title, 187.5, 580, 30, 'white', 'middle'),
    words(line, 187.5, 620, 17, 'white', 'middle'),
  );

/** The pictures of the slide show at the end of a sign-up, as large as a phone's screen. */
export const slides = {
  search: slide(
    '找到合適的人',
    '科目、地區和學費，一目了然',
    card(92, 215, 191, 230, 22),
    at(187.5, 290, 1.05, tutor),
    words('中四數學', 187.5, 378, 20, Trousers, 'middle'),
    ...[0, 1, 2, 3, 4].map((place) => at(139.5 + 24 * place, 408, 0.85, star)),
    at(280, 222, 1.6, tick),
  ),
  talk: slide(
    '先傾清楚',
    '在聊天室商議時間和學費',
    at(82, 265, 0.8, student),
    card(132, 237, 190, 56, 22),
    words('星期六可以嗎？', 227, 271, 18, Trousers, 'middle'),
    at(293, 385, 0.8, tutor),
    card(73, 357, 170, 56, 22, Trousers),
    words('可以，到時見！', 158, 391, 18, 'white', 'middle'),
  ),
  lesson: slide(
    '安心上課',
    '確認課堂後，學費經平台處理',
    at(128, 345, 1.25, student),
    at(247, 345, 1.25, tutor),
    at(187.5, 235, 1.1, clock),
    at(187.5, 400, 1.9, tick),
    at(292, 245, 1.2, coin),
  ),
};
