/*
 * Raises the same toast by opening a link in the app at two awkward moments, while the page's
 * thread is blocked and while an equal toast is fading out. In both cases the message must still
 * be announced.
 */
import { it } from 'vitest';
import { startJourneys } from '../support/journey';
import { linkWith } from '../support/links';
import { readToast } from '../support/toasts';

const journey = startJourneys();

it('a toast is still seen if the phone is busy for longer than it lasts', async () => {
  const phone = await journey.openAs('STUDENT', 1001, { tab: 'StudentAccountSummary' });
  await phone.evaluate(async (link) => {
    tevrin.openLink(link);
    // Lets the app raise the toast, but not draw it yet.
    for (let turn = 0; turn < 50; turn += 1) await undefined;
    const end = performance.now() + 2500;
    // Holds the thread for 2.5 seconds, so that no frame is drawn and no timer fires meanwhile.
    while (performance.now() < end);
  }, linkWith('type=caseProfile&id=3101'));
  await readToast(phone, '以導師身份登入');
});

it('a toast that is repeated in the moment in which it ends is announced again', async () => {
  const phone = await journey.openAs('STUDENT', 1001, { tab: 'StudentAccountSummary' });
  const link = linkWith('type=caseProfile&id=3101');
  await phone.evaluate((address) => tevrin.openLink(address), link);
  await readToast(phone, '以導師身份登入');
  await phone.evaluate((address) => {
    const repeatAtEnd = () => {
      const toast = document.querySelector<HTMLElement>('[data-testid=toast]');
      // An opacity of 0.5 means waiting for the next change; 0.05, or a toast already gone, goes
      // on.
      if (toast && Number(toast.style.opacity) > 0.09) return;
      fading.disconnect();
      // The next frame ends the toast, which is removed only after it.
      requestAnimationFrame(() => tevrin.openLink(address));
    };
    const fading = new MutationObserver(repeatAtEnd);
    fading.observe(document, { subtree: true, childList: true, attributeFilter: ['style'] });
    // Covers a toast that has already faded, for which no further change might come. It must
    // follow the creation of the observer that it disconnects.
    repeatAtEnd();
  }, link);
  await readToast(phone, '以導師身份登入');
});
