/*
 * Draws three fixed pictures while the module loads and serves them by path: a speech bubble with
 * three dots, a portrait, and a gift among coins. Later shapes lie over earlier ones, so the
 * grounds and discs come before what stands on them.
 */
import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { at, card, coin, disc, gift, ground, person, portrait, svg } from '../seeds/artwork';

const { LogoLight, SecondaryOrange, Trousers } = Colors;

/** The web host's pictures for promotions. */
export const promotionPictureRoutes: HttpRoutes = {
  'GET /app/img/tmp/icon_message_reply.png': svg(
    72,
    72,
    card(4, 8, 64, 46, 14, SecondaryOrange),
    `<path d="M14 44v24l20-16z" fill="${SecondaryOrange}"/>`,
    ...[21, 36, 51].map((x) => disc(x, 31, 4, 'white')),
  ),
  'GET /app/img/tmp/icon_user4.png': svg(
    120,
    120,
    at(60, 60, 1.2, portrait(LogoLight, person(Trousers, 'short'))),
  ),
  'GET /app/img/tmp/poster_referral.png': svg(
    360,
    480,
    ground(LogoLight),
    disc(180, 210, 150, 'white'),
    at(180, 198, 2.3, gift),
    at(68, 128, 2, coin),
    at(288, 96, 1.6, coin),
    at(298, 290, 1.4, coin),
  ),
};
