import type { Page } from 'playwright-core';

/**
 * Finds visible texts that don't fit: shortened with dots, cut off by the box around them, or beyond the edge of the
 * screen. Some are meant to be like that, so this only tells where to look.
 */
export const misfitsOn = (phone: Page): Promise<string[]> =>
  phone.evaluate(() => {
    const found = new Set<string>();
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let text = texts.nextNode(); text; text = texts.nextNode()) {
      const words = text.textContent?.trim().slice(0, 24);
      const holder = text.parentElement;
      if (!words || !holder?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      if (holder.closest('[aria-hidden="true"]')) continue;
      const range = document.createRange();
      range.selectNode(text);
      const { left, right, top, bottom, height } = range.getBoundingClientRect();
      if (right <= 0 || left >= innerWidth || bottom <= 0 || top >= innerHeight) continue;
      // A line of text may be a little higher than its box without being cut off.
      const slack = Math.min(height / 4, 5);
      for (let box: Element | null = holder; box; box = box.parentElement) {
        const { overflowX, overflowY, textOverflow } = getComputedStyle(box);
        const edges = box.getBoundingClientRect();
        const isOutSideways = left < edges.left - 1 || right > edges.right + 1;
        const isOutUpright = top < edges.top - slack || bottom > edges.bottom + slack;
        if ((overflowX === 'auto' && isOutSideways) || (overflowY === 'auto' && isOutUpright)) break;
        if (overflowX === 'visible' || !(isOutSideways || isOutUpright)) continue;
        const isOffScreen = left < -1 || right > innerWidth + 1;
        found.add(
          `${textOverflow === 'ellipsis' ? 'shortened' : isOffScreen ? 'off screen' : 'cut'}: ${words}`,
        );
        break;
      }
    }
    return [...found];
  });
