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
    while (performance.now() < end);
  }, linkWith('type=caseProfile&id=3101'));
  await readToast(phone, '以導師身份登入');
});
