import { FAILED } from '@local-server/codes';
import type { Page } from 'playwright-core';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import * as sections from '@/i18n/zh_hk';
import type { Exceptions } from './pages';

/** All texts on the page in front and in its dialogs, with those in fields and those for screen readers. */
export const textsOn = (phone: Page): Promise<string[]> =>
  phone.evaluate(() =>
    [...document.body.querySelectorAll<HTMLInputElement>(':not(script, style, noscript)')]
      .filter((piece) => piece.checkVisibility() && !piece.closest('[aria-hidden=true]:not([role=dialog])'))
      .flatMap((piece) => [
        [...piece.childNodes].some((child) => child instanceof Text) ? piece.textContent : null,
        piece.matches('input, textarea') ? piece.value : null,
        ...['aria-label', 'aria-valuetext', 'placeholder', 'alt'].map((name) => piece.getAttribute(name)),
      ])
      .flatMap((text) => text?.trim() || []),
  );

const NONSENSE = new RegExp(
  [
    'undefined|null|NaN|Infinity|Invalid Date|\\[object ',
    '\\{\\{|\\}\\}|\\$\\{|\\[\\]|\\(\\)|（）',
    `\\b(${Object.keys(sections).join('|')})\\.\\w`,
  ].join('|'),
);

/** Texts that users should never see: a missing value, a placeholder, the key of a text. */
export const nonsenseIn = (texts: string[]): string[] => texts.filter((text) => NONSENSE.test(text));

/** Words that claim that there is nothing. "0 minutes" is left out, as course pages show a random time. */
const NOTHING_THERE = /沒有|未有|暫無|尚未|還未|找不到|不存在|(^|[^\d.,:])0(\.0+)?(?![\d.,:]|分鐘)/;

const FAILURES = [t('Kit.loadFailed'), t('Kit.refreshFailed'), PreLoadDataManager.getErrorMessage(FAILED)];

export const tellsFailure = (text: string) =>
  text === t('General.error') || FAILURES.some((failure) => text.includes(failure));

/** A load that is refused, and the texts on the page when it isn't. */
export interface Refusal {
  load: string;
  usual: string[];
}

/** Finds texts that claim that there is nothing, though only the load was refused. */
export const falseEmptinessIn = (
  texts: string[],
  { load, usual }: Refusal,
  { doesWithout }: Exceptions,
): string[] => {
  const claims = texts.filter(
    (text) => NOTHING_THERE.test(text) && !usual.includes(text) && !tellsFailure(text),
  );
  const lost = usual.filter((text) => !texts.includes(text));
  const isBlank = lost.length > usual.length / 2 && !texts.some(tellsFailure) && load !== doesWithout?.load;
  return [...claims.map((text) => `claims "${text}"`), ...(isBlank ? ['is blank and tells no failure'] : [])];
};

/**
 * True if a spinner is still in sight after plenty of time. One below a long list may go on, as it waits for the user
 * to scroll.
 */
export const keepsSpinning = (phone: Page): Promise<boolean> =>
  phone
    .waitForFunction(
      () =>
        [...document.querySelectorAll('[role=progressbar]:has(circle):not([aria-hidden=true] *)')].every(
          (spinner) =>
            !spinner.querySelector('circle')?.checkVisibility({ visibilityProperty: true }) ||
            spinner.getBoundingClientRect().top > innerHeight,
        ),
      undefined,
      { timeout: 15_000 },
    )
    .then(
      () => false,
      () => true,
    );

/** The names of controls that are inside other controls, where screen readers on phones can't reach them. */
export const nestedControlsOn = (phone: Page): Promise<string[]> => {
  const control =
    ':is(button, input, textarea, [role=button], [role=link], [role=tab], [role=radio], [role=checkbox], [role=switch])';
  return phone
    .locator(`${control} ${control}:not([aria-hidden=true] *)`)
    .evaluateAll((pieces) => pieces.map((piece) => piece.ariaLabel ?? piece.textContent));
};
