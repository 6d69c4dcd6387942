/*
 * Builds helpers around one journey. A tutor's phone is opened with a stored login and handed over
 * once the case list shows; the rest either act on that phone or read and steer the test server
 * directly. Those that read the server give its state at the moment of the call and do not wait.
 */
import type { Page } from 'playwright-core';
import type { startJourneys } from '../support/journey';
import { button, type PhoneOptions } from '../support/phone';

type Journey = ReturnType<typeof startJourneys>;

/** What the journeys of a tutor who looks for cases have in common. */
export const tutorSteps = (journey: Journey) => ({
  async openAs(TID: number, { storage, ...options }: PhoneOptions = {}): Promise<Page> {
    // The caller's storage is spread last, so it wins over the remembered login where keys clash.
    const phone = await journey.open({
      ...options,
      storage: { ...journey.rememberedLogin('TUTOR', TID), ...storage },
    });
    await journey.waitForRoute(phone, 'CaseList');
    return phone;
  },
  async openForm(phone: Page, CID: number) {
    await phone.getByTestId(`case-${CID}`).click();
    await button(phone, '提交申請').click();
    return phone.getByRole('dialog', { name: '申請個案' });
  },
  sent: (service: string) =>
    journey.server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields),
  profileOf: (TID: number) => journey.scene.as(TID).account.profile,
  entryOf: (CID: number, TID: number) =>
    journey.scene.case(CID).TutorIDList.find((entry) => entry.TID === TID),
  cutLine: (seconds: number) =>
    fetch(`http://localhost:${journey.server.port}/control/cut?seconds=${seconds}`, { method: 'POST' }),
});
