/*
 * Draws two pictures as SVG from shared shapes and serves them under fixed paths. Shapes are
 * painted in the order of the arguments, so the ground comes first and the words and coins lie on
 * top of it.
 */
import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { at, card, coin, disc, gift, ground, svg, words } from '../seeds/artwork';

const { LogoLight, Trousers, SecondaryOrange, ShadowBlue2, Matterhorn } = Colors;

/**
 * `place` is the index from `map`, so the cards start at 196, 250 and 304, and the last ends at
 * 348 in a picture 368 high. A fourth would end at 402 and need a taller picture.
 */
const step = (line: string, place: number) => {
  const top = 196 + 54 * place;
  return `${card(28, top, 319, 44, 22)}${disc(52, top + 22, 14, SecondaryOrange)}
    ${words(String(place + 1), 52, top + 28, 16, 'white', 'middle')}${words(line, 78, top + 27, 15, Matterhorn)}`;
};

/** The web host's pictures for inviting other tutors. */
export const tutorReferralPictureRoutes: HttpRoutes = {
  'GET /app/img/promote/tutor_account_summary_banner_referral.png': svg(
    375,
    186,
    ground(LogoLight, ShadowBlue2),
    disc(290, 84, 60, 'white', 0.6),
    words('推薦導師朋友', 26, 60, 22, Trousers),
    words('賺 $100 現金券', 26, 92, 22, Trousers),
    words('分享你的優惠碼 ›', 26, 122, 14, SecondaryOrange),
    at(290, 88, 1.1, gift),
    at(234, 120, 0.8, coin),
    at(342, 38, 0.9, coin),
  ),
  'GET /app/img/promote/tutor_referral_step_100_shortV2.png': svg(
    375,
    368,
    ground(LogoLight, ShadowBlue2),
    words('推薦朋友 賺 $100 現金券', 187, 46, 23, Trousers, 'middle'),
    disc(187, 124, 56, 'white', 0.6),
    at(187, 126, 1.1, gift),
    at(112, 146, 0.9, coin),
    at(262, 98, 1, coin),
    ...['把優惠碼分享給朋友', '朋友註冊成為導師並輸入優惠碼', '你便可獲得現金券'].map(step),
  ),
};
