/*
 * Draws the promotional banners and posters and builds the configuration that tells the app about
 * them. `pictures` is the link between the two: its keys become the paths in `promotionRoutes`,
 * and `promotions` builds its addresses from the same keys. The drawings are made once, when the
 * module loads, while the configuration is made for each call because it contains the host.
 */
import { Colors } from '@/config/Colors';
import type { BannerConfig, HomeBannerItem, PosterPopupConfig, RoleStates } from '@/session/types';
import type { HttpRoutes } from '../http';
import { at, banner, clock, coin, coupon, disc, gift, ground, person, star, svg, words } from './artwork';

/**
 * The two colours of a background, in the order in which `ground` takes them.
 */
type Grounds = [string, string];

const TEAL: Grounds = [Colors.Trousers, Colors.Logo];
const ORANGE: Grounds = ['#F2683C', '#FFB26B'];
const BLUE: Grounds = ['#4E6BE6', '#6DB8FF'];

/** In this mode a poster is shown only if a banner opens it. */
const ON_REQUEST = 2;
/**
 * Sets both the size of the drawing and the `aspectRatio` sent to the app, 320 / 420 or about
 * 0.76, so the two can't drift apart.
 */
const POSTER = { width: 320, height: 420 };

/**
 * The emblem shares its centre with the two pale discs, and both texts are centred on x = 160,
 * half the width. These positions are fixed numbers, so they have to change along with `POSTER`.
 */
const poster = (grounds: Grounds, title: string, line: string, emblem: string) =>
  svg(
    POSTER.width,
    POSTER.height,
    ground(...grounds),
    disc(160, 140, 104, 'white', 0.14),
    disc(160, 140, 78, 'white', 0.16),
    at(160, 140, 1.5, emblem),
    words(title, 160, 290, 28, 'white', 'middle'),
    words(line, 160, 322, 15, 'white', 'middle'),
  );

/**
 * Grouped around its own origin, so that banners and the poster can place and scale it as one
 * emblem.
 */
const rewards = at(0, 4, 1, gift, 6) + at(-52, 22, 0.8, coin) + at(48, -32, 0.65, coin);
const ticket = (text: string) =>
  at(280, 62, 1.05, coupon(text), -10) + at(334, 98, 0.8, coin) + at(228, 22, 0.55, coin);

/**
 * Renaming a key changes the address of its picture.
 */
const pictures = {
  tutor_early_bird: banner(
    TEAL,
    ['早鳥優惠', '2小時內申請，平台費減$20', '了解更多'],
    at(290, 62, 1.1, clock),
  ),
  tutor_early_bird_poster: poster(TEAL, '早鳥優惠', '2小時內申請，平台費減$20', clock),
  tutor_referral: banner(
    BLUE,
    ['推薦朋友 賺取獎賞', '分享你的推薦碼，雙方都有獎', '立即推薦'],
    at(286, 66, 1, rewards),
  ),
  tutor_coupon: banner(ORANGE, ['導師優惠券', '看看你有哪些平台費優惠', '立即查看'], ticket('優惠')),
  student_premium: banner(
    TEAL,
    ['精選導師', '專業篩選，質素保證', '了解更多'],
    at(252, 82, 0.85, person(Colors.SecondaryOrange, 'long')),
    at(312, 76, 0.92, person('white', 'short')),
    at(280, 20, 0.9, star, 12),
    at(214, 40, 0.6, star, -14),
    at(346, 22, 0.5, star),
  ),
  student_coupon: banner(ORANGE, ['首堂 85 折', '輸入優惠碼 FIRST85', '立即領取'], ticket('85折')),
  student_referral: banner(
    BLUE,
    ['推薦朋友賺優惠券', '分享你的推薦碼，雙方都有獎', '立即推薦'],
    at(286, 66, 1, rewards),
  ),
  student_referral_poster: poster(BLUE, '推薦朋友賺優惠券', '分享你的推薦碼，雙方都有獎', rewards),
};

/**
 * Limits `url` to existing pictures, so a misspelt name fails the type check.
 */
type Picture = keyof typeof pictures;

/**
 * For example, `tutor_coupon` is served at `GET /promotions/tutor_coupon.svg`.
 */
export const promotionRoutes: HttpRoutes = Object.fromEntries(
  Object.entries(pictures).map(([name, drawing]) => [`GET /promotions/${name}.svg`, drawing]),
);

/** The banners and posters that the app gets with the version check. */
export const promotions = (
  host: string,
): { BannerConfig: RoleStates<BannerConfig>; PopupConfig: RoleStates<PosterPopupConfig> } => {
  const url = (name: Picture) => `http://${host}/promotions/${name}.svg`;
  // Both states hold the same object, so a change to one would show in the other.
  const always = <Config>(config: Config) => ({ before: config, after: config });
  const banners = (...items: HomeBannerItem[]) =>
    always({ itemList: items.map((item) => ({ platform: '', ...item })) });
  // `btn` may lack a `redirect`, as the tutors' poster does.
  const onRequest = (analyticsKey: string, name: Picture, btn: { label: string; redirect?: string }) =>
    always({
      mode: ON_REQUEST,
      itemList: [{ analyticsKey, url: url(name), aspectRatio: POSTER.width / POSTER.height, btn }],
    });
  // For either role, the banner with `inapp_poster` has the same `analyticsKey` as the poster in
  // `PopupConfig`. Keep these pairs equal when changing one.
  return {
    BannerConfig: {
      tutor: banners(
        { analyticsKey: 'EarlyBird', url: url('tutor_early_bird'), redirectType: 'inapp_poster' },
        { analyticsKey: 'Referral', url: url('tutor_referral'), redirect: 'referral' },
        { analyticsKey: 'Coupon', url: url('tutor_coupon'), redirect: 'coupon' },
      ),
      student: banners(
        { analyticsKey: 'Premium', url: url('student_premium'), redirect: 'premiumtutor' },
        { analyticsKey: 'Coupon', url: url('student_coupon'), redirect: 'coupon', couponCode: 'FIRST85' },
        { analyticsKey: 'Referral', url: url('student_referral'), redirectType: 'inapp_poster' },
      ),
    },
    PopupConfig: {
      tutor: onRequest('EarlyBird', 'tutor_early_bird_poster', { label: '查看個案' }),
      student: onRequest('Referral', 'student_referral_poster', { label: '立即推薦', redirect: 'referral' }),
    },
  };
};
