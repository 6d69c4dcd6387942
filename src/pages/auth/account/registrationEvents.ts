import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { SocialPlatform } from '@/net/requests/account';
import { isTutor } from '@/session/role';

const VALUE = 160;

/** Reports a new account; `platform` is the outside service with which somebody signed up. */
export const logRegistration = (accountId: number, platform?: SocialPlatform): void => {
  const registration = { fb_currency: 'HKD', fb_registration_method: platform ?? 'Normal' };
  const way = platform ?? 'normal2';
  if (isTutor()) {
    AnalyticsManager.logEvent('fb_mobile_complete_registration', registration, VALUE);
    AnalyticsManager.logEvent(`C_Tutor_RegisterSuccess_${way}`);
    AnalyticsManager.logEvent('Funnel_Tutor_Step_1a');
    return;
  }
  const id = String(accountId);
  const content = {
    fb_content_id: id,
    content_type: 'product',
    fb_content_type: 'product',
    // The service wants the list as a JSON text inside a JSON text.
    fb_content: JSON.stringify(JSON.stringify([{ id, quantity: 1 }])),
  };
  AnalyticsManager.logEvent('fb_mobile_level_achieved', { fb_level: 'student_register' });
  AnalyticsManager.logEvent('fb_mobile_content_view', { ...registration, ...content }, VALUE);
  AnalyticsManager.logEvent(`C_Student_RegisterSuccess_${way}`);
};
