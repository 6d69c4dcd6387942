/*
 * Draws and serves the media that the seeded courses point to: tutor cards, posters, a booklet, a
 * sound, a video player and a table of pickup points. The pictures are put together once when the
 * module loads, while the sound is made anew for each request. `courseMediaRoutes` joins them
 * under the addresses that the app asks for, so a route key has to match the seeded address
 * exactly.
 */
import { Colors } from '@/config/Colors';
import type { PickupPointTable } from '@/data/pickupPoints';
import { type HttpRoutes, json } from '../http';
import { webPage } from '../letters';
import { at, card, clock, disc, gift, ground, person, star, svg, tick, words } from '../seeds/artwork';
import { COURSE_FILES } from '../seeds/courses';
import { sample } from './tutorMedia';

const { Trousers, Logo, SecondaryOrange, Matterhorn } = Colors;

/**
 * The ID becomes part of the address: 2001 gives `tutor-2001.svg` and `tutor-2001-arrow.svg`.
 */
const TUTORS = [
  [2001, 'Miss Wong', person(SecondaryOrange, 'long')],
  [2111, 'Mr Tang', person('white', 'short')],
  [2108, 'Miss Tsang', person(Colors.blue, 'bun')],
] as const;

/**
 * `more` is drawn last and so lies on top; the arrow variant uses it for its button.
 */
const introduction = (name: string, somebody: string, ...more: string[]) =>
  svg(
    360,
    120,
    ground(Trousers, Logo),
    disc(290, 84, 80, 'white', 0.15),
    at(290, 72, 1, somebody),
    words(name, 20, 46, 24, 'white'),
    words('八年文憑試教學經驗', 20, 70, 13, 'white'),
    ...more,
  );

/**
 * The rows are 36 apart: the text stands at 91, 127 and 163, and the tick 5 higher. Three lines
 * fit the height of 200, while a fourth at 199 would touch the edge.
 */
const poster = (from: string, title: string, lines: string[], scene: string) =>
  svg(
    360,
    200,
    ground(from, 'white'),
    words(title, 24, 46, 22, Trousers),
    disc(286, 122, 54, Logo, 0.2),
    at(286, 120, 1.1, scene),
    ...lines.map(
      (line, place) => at(35, 86 + 36 * place, 0.85, tick) + words(line, 54, 91 + 36 * place, 15, Matterhorn),
    ),
  );

/**
 * The colours begin and end with the same value, so the endless loop shows no jump.
 */
const FLAME = `<path d="M12 2c1 5 7 7 7 13a7 7 0 0 1-14 0c0-3 2-4 3-7 1 1 2 2 2 3 2-2 2-6 2-9z" fill="${SecondaryOrange}">
  <animate attributeName="fill" values="${SecondaryOrange};#FC440F;${SecondaryOrange}" dur="1s" repeatCount="indefinite"/></path>`;

const BOOKLET = `%PDF-1.1
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 420]/Contents 4 0 R/Resources<</Font<</F<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>>>>>>>endobj
4 0 obj<</Length 47>>stream
BT /F 20 Tf 40 350 Td (Sample course notes)Tj ET
endstream endobj
trailer<</Root 1 0 R>>`;

/** Ten seconds of a soft tone, as a WAV file with one channel and 8000 samples of a byte each second. */
const tone = (): Buffer => {
  // 80,000 samples at 8000 a second last ten seconds. Samples of one byte are unsigned with
  // silence at 128, so the values swing between 116 and 140, which keeps the tone soft.
  const samples = Buffer.from(Array.from({ length: 80_000 }, (_, place) => 128 + 12 * Math.sin(place / 4)));
  // The underscores hold the place of two lengths, at bytes 4 and 40, which are filled in below.
  // Each character becomes one byte, so the head is 44 bytes long; a change to the text would
  // shift both places.
  const head = Buffer.from(
    'RIFF____WAVEfmt \x10\0\0\0\x01\0\x01\0\x40\x1f\0\0\x40\x1f\0\0\x01\0\x08\0data____',
    'latin1',
  );
  // This length leaves out the first 8 bytes of the file: 44 - 8 = 36 of the head plus 80,000
  // samples make 80,036. The second length counts the samples alone.
  head.writeUInt32LE(36 + samples.length, 4);
  head.writeUInt32LE(samples.length, 40);
  return Buffer.concat([head, samples]);
};

/**
 * Replaces the hosted video player. It has the same functions and posts the same events, for a minute, but shows no
 * video.
 */
const PLAYER = `<body style="margin:0;height:100vh;display:grid;place-content:center;gap:14px;text-align:center;background:#10282C;color:white;font:16px Roboto,sans-serif">
示範影片<progress id="bar" max="60" value="0" style="width:220px;accent-color:${Logo}"></progress>
<button id="toggle" onclick="timer ? pause() : play()" style="padding:8px;border:0;border-radius:18px;background:${Logo};color:white;font:inherit">播放</button>
<script>
let timer;
const post = (name, data) => window.ReactNativeWebView
  ? ReactNativeWebView.postMessage(JSON.stringify({ name, data }))
  : parent.postMessage(JSON.stringify({ name, data }), '*');
function getDuration() { return bar.max; }
function setTime(seconds) { bar.value = seconds; }
async function pause() { timer = clearInterval(timer); toggle.textContent = '播放'; post('pause', { seconds: bar.value }); }
function play() {
  toggle.textContent = '暫停';
  post('play', { seconds: bar.value });
  timer ??= setInterval(() => {
    post('playProgress', { seconds: ++bar.value });
    if (bar.value >= bar.max) { pause(); setTime(0); post('finish'); }
  }, 1000);
}
post('ready');
</script>`;

const AREAS = { 香港島: ['上環', '灣仔'], 九龍: ['旺角', '觀塘'], 新界: ['沙田', '荃灣'] };

/**
 * A location ID joins the prefix, the place of the area and that of the district: 旺角 is first in
 * the second area, so its station is `852S10`. Reordering `AREAS` therefore changes the IDs.
 */
const pickupPoints = (prefix: string, kind: string) =>
  Object.entries(AREAS).map(([name, districts], id) => ({
    id,
    name,
    districts: districts.map((district, place) => ({
      name: district,
      locations: [
        { id: `${prefix}${id}${place}`, name: district + kind, address: `${name}${district}示例街 8 號地下` },
      ],
    })),
  }));

const PICKUP_POINTS: PickupPointTable = {
  stations: pickupPoints('852S', '營業點'),
  lockers: pickupPoints('H852L', '自助櫃'),
};

/**
 * Route keys consist of method and path, so the method is already part of this prefix.
 */
const FILES = `GET ${COURSE_FILES}`;

/** Pictures, files and the player of the courses, and the courier's pickup points. */
export const courseMediaRoutes: HttpRoutes = {
  ...Object.fromEntries(
    TUTORS.flatMap(([TID, name, somebody]) => [
      [`${FILES}/tutor-${TID}.svg`, introduction(name, somebody)],
      [
        `${FILES}/tutor-${TID}-arrow.svg`,
        introduction(
          name,
          somebody,
          card(20, 82, 92, 24, 12),
          words('認識導師 ›', 66, 98.5, 13, Trousers, 'middle'),
        ),
      ],
    ]),
  ),
  [`${FILES}/method.svg`]: poster(
    '#D5F5EF',
    '三步學懂一個課題',
    ['先弄清概念', '再看示範', '即場做練習'],
    clock,
  ),
  [`${FILES}/service.svg`]: poster('#FFE8DC', '報讀即享', ['課堂無限重溫', '精華筆記', '課後答問'], gift),
  [`${FILES}/notes.svg`]: poster(
    '#DCEBFF',
    '原創筆記',
    ['重點一目了然', '例題逐步拆解', '附練習及答案'],
    at(0, 0, 3, star),
  ),
  [`${FILES}/cover.svg`]: svg(
    90,
    128,
    ground(Trousers, Logo),
    words('精讀筆記', 45, 48, 16, 'white', 'middle'),
    at(45, 86, 1.6, star),
  ),
  [`${FILES}/booklet.pdf`]: () => ({ type: 'application/pdf', body: BOOKLET }),
  // `tone` runs inside the handler, so the samples are computed only when somebody asks for the
  // sound.
  [`${FILES}/lesson.wav`]: () => ({ type: 'audio/wav', body: tone() }),
  [`${FILES}/lesson.mp4`]: sample('video.mp4', 'video/mp4'),
  'GET /app/img/tmp/icon_fire.gif': svg(24, 24, FLAME),
  'GET /app/img/tmp/icon_circle_star.png': svg(80, 80, disc(40, 40, 40, '#FFF3D1'), at(40, 41, 2.1, star)),
  'GET /app/VimeoPlayer.php': () => webPage(PLAYER),
  'POST /api/data/sfaddress': () => json(PICKUP_POINTS),
};
