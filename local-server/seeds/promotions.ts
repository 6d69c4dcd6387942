import { Colors } from '@/config/Colors';
import type { BannerConfig, PosterPopupConfig, RoleStates } from '@/session/types';
import type { HttpRoutes } from '../http';

const { Trousers, SecondaryOrange, Logo, white } = Colors;

/** Posters of this mode show only when a banner asks for them. */
const ON_REQUEST = 2;

const words = (text: string, x: number, y: number, size: number, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${white}" ${more}>${text}</text>`;

const coin = (x: number, y: number, size: number) =>
  `<circle cx="${x}" cy="${y}" r="${size}" fill="#F6BF3F"/><circle cx="${x}" cy="${y}" r="${0.72 * size}" fill="#FFE29A"/>
  <rect x="${x - 0.24 * size}" y="${y - 0.24 * size}" width="${0.48 * size}" height="${0.48 * size}" rx="2" fill="#F6BF3F"/>`;

/** Each is drawn around its centre, about 80 wide. */
const emblems = {
  coins: `${coin(-14, 8, 26)}${coin(20, -12, 20)}${coin(26, 26, 12)}`,
  clock: `<circle r="34" fill="${white}"/><circle r="27" fill="none" stroke="${Logo}" stroke-width="3"/>
    <path d="M0 -17V0l12 8" fill="none" stroke="${Trousers}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
  ticket: `<g transform="rotate(-12)"><path d="M-40 -24h80v16a8 8 0 0 0 0 16v16h-80v-16a8 8 0 0 0 0 -16z" fill="${white}"/>
    <path d="M-16 -18v36" stroke="${Logo}" stroke-width="2" stroke-dasharray="4 4"/>${coin(9, 0, 15)}</g>`,
};

type Motif = readonly [ground: string, emblem: keyof typeof emblems, title: string, line: string];

const svg = (width: number, height: number, ground: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="sans-serif">
  <rect width="${width}" height="${height}" fill="${ground}"/>${content}</svg>`;

const emblemAt = (name: Motif[1], x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><circle r="72" fill="${white}" opacity="0.16"/>${emblems[name]}</g>`;

const banner = ([ground, emblem, title, line]: Motif) =>
  svg(
    360,
    120,
    ground,
    `${emblemAt(emblem, 295, 60, 1)}${words(title, 22, 56, 24, 'font-weight="bold"')}${words(line, 22, 84, 14)}`,
  );

const poster = ([ground, emblem, title, line]: Motif) =>
  svg(
    320,
    420,
    ground,
    `${emblemAt(emblem, 160, 135, 1.4)}${words(title, 160, 282, 28, 'font-weight="bold" text-anchor="middle"')}${words(line, 160, 316, 16, 'text-anchor="middle"')}`,
  );

const EARLY_BIRD: Motif = [Trousers, 'clock', '早鳥優惠', '2小時內申請，平台費減$20'];

const pictures = {
  tutor_early_bird: banner(EARLY_BIRD),
  tutor_early_bird_poster: poster(EARLY_BIRD),
  tutor_referral: banner([SecondaryOrange, 'coins', '推薦朋友 賺取獎賞', '分享你的推薦碼，雙方都有獎']),
  tutor_coupon: banner([Logo, 'ticket', '導師優惠券', '看看你有哪些平台費優惠']),
};

export const promotionRoutes: HttpRoutes = Object.fromEntries(
  Object.entries(pictures).map(([name, drawing]) => [
    `GET /promotions/${name}.svg`,
    () => ({ type: 'image/svg+xml', body: Buffer.from(drawing) }),
  ]),
);

/** The banners and posters of the version check. */
export const promotions = (
  host: string,
): { BannerConfig: RoleStates<BannerConfig>; PopupConfig: RoleStates<PosterPopupConfig> } => {
  const url = (name: keyof typeof pictures) => `http://${host}/promotions/${name}.svg`;
  const always = <Config>(config: Config) => ({ before: config, after: config });
  return {
    BannerConfig: {
      tutor: always({
        itemList: [
          { analyticsKey: 'EarlyBird', url: url('tutor_early_bird'), redirectType: 'inapp_poster' },
          { analyticsKey: 'Referral', url: url('tutor_referral'), redirect: 'referral' },
          { analyticsKey: 'Coupon', url: url('tutor_coupon'), redirect: 'coupon' },
        ],
      }),
    },
    PopupConfig: {
      tutor: always({
        mode: ON_REQUEST,
        itemList: [
          {
            analyticsKey: 'EarlyBird',
            url: url('tutor_early_bird_poster'),
            aspectRatio: 320 / 420,
            backgroundColor: Trousers,
            btn: { label: '查看個案' },
          },
        ],
      }),
    },
  };
};
