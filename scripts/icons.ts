import { BRAND } from '@/config/Colors';
import { LOGO } from '@/img/logoLines';
import { launchBrowser } from '../e2e/support/browser';

interface Picture {
  file: string;
  size: number;
  /** The width of the drawing, as a share of that of the picture. */
  share: number;
  ground?: string;
  hasName?: boolean;
}

const PICTURES: Picture[] = [
  { file: 'icon', size: 1024, share: 0.66, ground: BRAND },
  // Android shows only the middle two thirds, in a shape of its own.
  { file: 'icon-foreground', size: 1024, share: 0.44 },
  { file: 'notification', size: 96, share: 1 },
  // With the `imageWidth` in `app.json`, the logo is as wide as on the app's own splash, which follows this one.
  { file: 'splash', size: 1024, share: 1, hasName: true },
];

const drawingOf = ({ size, share, ground = 'transparent', hasName }: Picture): string => `
  <body style="margin: 0; height: ${size}px; display: grid; place-items: center; background: ${ground}">
    <svg width="${size * share}" viewBox="0 0 ${hasName ? LOGO.width : LOGO.height} ${LOGO.height}"
      stroke="white" fill="none" stroke-linecap="round" stroke-linejoin="round">
      <path d="${LOGO.mark}" stroke-width="2.6" fill="white" fill-opacity="0.18" />
      ${hasName ? `<path d="${LOGO.word}" stroke-width="2.9" />` : ''}
    </svg>
  </body>`;

/** Draws the pictures in `assets` from the logo: `npx tsx scripts/icons.ts`. */
const drawIcons = async () => {
  const browser = await launchBrowser();
  for (const picture of PICTURES) {
    const page = await browser.newPage({ viewport: { width: picture.size, height: picture.size } });
    await page.setContent(drawingOf(picture));
    await page.screenshot({ path: `assets/${picture.file}.png`, omitBackground: !picture.ground });
  }
  await browser.close();
};

drawIcons();
