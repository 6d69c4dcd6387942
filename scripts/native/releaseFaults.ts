import { PROVIDER_SETTINGS } from '../../src/config/providers';
import { PREFIX, readerOf, type Settings } from './buildSettings';

/** Settings whose example values may be used in a release too. */
const SAME_EVERYWHERE = [
  'ENABLE_WS_ENCRYPTION',
  'DATA_SERVER_HEADER',
  'PAYEE_NAME',
  'ANDROID_PACKAGE',
  'CS_AGENT_NAME',
  'SCHOLAR_TUTOR_ID',
  'RUNNER_UP_TUTOR_ID',
  'MAP_PAGE',
  'WHATSAPP_SEND_ADDRESS',
  'HIDDEN_BANNER_KEY',
  'COURSE_REWARD_COUPON',
  'COURSE_SURVEY_PRIZE',
];

/** Settings with an example that a release doesn't need. It needs all others. */
const OPTIONAL = ['DEV_HANDLES', 'CRASH_REPORT_URL'];

/** Settings without an example that a release needs: the pages offer payment by card to everybody. */
const ALSO_NEEDED = PROVIDER_SETTINGS.Stripe;

const OF_DEVELOPMENT = /\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)\b|\.example\b|^pk_test_/;

interface SettingFiles {
  example: Settings;
  /** `.env`. The bundler uses it for what `.env.production` lacks. */
  local: Settings;
  production: Settings;
}

/** The reasons why a build with these settings can't be released, a line for each setting. */
export const releaseFaults = (settings: Settings, { example, local, production }: SettingFiles): string[] => {
  const read = readerOf(settings);
  const begunProviders = Object.values(PROVIDER_SETTINGS).filter((names) => names.some(read));
  const needed = [
    ...Object.keys(example).filter((name) => example[name] && !OPTIONAL.includes(name)),
    ...[...ALSO_NEEDED, ...begunProviders.flat()].map((name) => name.toUpperCase()),
  ];
  const signsInWithOthers = [...PROVIDER_SETTINGS.Google, ...PROVIDER_SETTINGS.Facebook].some(read);
  const faultOf = (name: string): string | undefined => {
    const value = read(name);
    if (!value && name === 'APPLE_TEAM_ID' && signsInWithOthers)
      return 'is missing: the App Store refuses sign-in with Google or Facebook unless Apple’s is offered too';
    if (!value) return needed.includes(name) ? 'is missing' : undefined;
    if (name === 'DEV_HANDLES') return value === 'true' ? 'is on' : undefined;
    if (SAME_EVERYWHERE.includes(name) && value === example[name]) return undefined;
    if (value === example[name] || OF_DEVELOPMENT.test(value)) return 'has a value for development';
    if (name === 'STRIPE_PUBLIC_KEY' && !value.startsWith('pk_live_'))
      return 'is not the public key, which begins with pk_live_: every copy of the app would contain it';
    if (value === local[name] && value !== production[name]) return 'comes from .env';
    return undefined;
  };
  return Object.keys(example).flatMap((name) => {
    const fault = faultOf(name);
    return fault ? `${PREFIX}${name} ${fault}` : [];
  });
};
