/*
 * Checks releaseFaults by starting from a release without faults and changing a few settings at a
 * time. Each case compares the whole list of faults, so a second, unexpected one fails it too. The
 * values of .env and .env.production count as empty unless a case passes them in.
 */
import { describe, expect, it } from 'vitest';
import { type Settings, settingsOfFile } from './buildSettings';
import { releaseFaults } from './releaseFaults';
import { sampleRelease } from './sampleRelease';

/**
 * releaseFaults goes through the names in this file alone, so a setting that it lacks is never
 * reported.
 */
const example = settingsOfFile('.env.example');

const faultsWith = (changes: Settings, local: Settings = {}, production: Settings = {}) =>
  releaseFaults({ ...sampleRelease(), ...changes }, { example, local, production });

describe('the settings of a release', () => {
  const NO_FACEBOOK = { FACEBOOK_APP_ID: '', FACEBOOK_CLIENT_TOKEN: '' };
  const NO_GOOGLE = { GOOGLE_CLIENT_ID: '', GOOGLE_IOS_CLIENT_ID: '' };

  it('may leave whole providers and the optional services out', () => {
    expect(faultsWith({})).toEqual([]);
    expect(faultsWith({ ...NO_FACEBOOK, CRASH_REPORT_URL: '' })).toEqual([]);
    expect(faultsWith({ ...NO_FACEBOOK, ...NO_GOOGLE, APPLE_TEAM_ID: '' })).toEqual([]);
  });

  it('offer Apple’s sign-in beside any other', () => {
    // Whichever of the two is left still calls for Apple's sign-in. The case above drops both, and
    // then Apple may go too.
    for (const missing of [NO_FACEBOOK, NO_GOOGLE])
      expect(faultsWith({ ...missing, APPLE_TEAM_ID: '' })).toEqual([
        expect.stringContaining('EXPO_PUBLIC_APPLE_TEAM_ID is missing: the App Store refuses'),
      ]);
  });

  it.each([
    ['DEV_HANDLES', 'true', 'is on'],
    ['WS_ENCRYPTION_KEY', example.WS_ENCRYPTION_KEY, 'has a value for development'],
    ['WS_SERVER', 'ws://127.0.0.1:9000/', 'has a value for development'],
    ['STRIPE_PUBLIC_KEY', 'pk_test_1', 'has a value for development'],
    ['STRIPE_PUBLIC_KEY', '', 'is missing'],
    ['STRIPE_PUBLIC_KEY', 'sk_live_1', 'is not the public key'],
    ['UPLOAD_URL', undefined, 'is missing'],
    ['GOOGLE_CLIENT_ID', '', 'is missing'],
  ])('are refused when %s is %s', (name, value, fault) => {
    expect(faultsWith({ [name]: value })).toEqual([expect.stringContaining(`EXPO_PUBLIC_${name} ${fault}`)]);
  });

  it('take nothing from the file for local work', () => {
    const staging = { WS_SERVER: 'wss://staging.tevrin.invalid/' };
    expect(faultsWith(staging, staging)).toEqual(['EXPO_PUBLIC_WS_SERVER comes from .env']);
    // The value now equals that in .env.production as well, so it no longer counts as taken from
    // .env.
    expect(faultsWith(staging, staging, staging)).toEqual([]);
  });
});
