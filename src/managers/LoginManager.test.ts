import { expect, it, vi } from 'vitest';

const signInWith = vi.hoisted(() => vi.fn(() => new Promise(() => {})));
vi.mock('react-native', () => ({ Dimensions: { get: () => ({}) } }));
vi.mock('./navigation', () => ({}));
vi.mock('@/platform/socialSignIn', () => ({ signInWith }));
vi.mock('@/session/storedDeviceId', () => ({ storedDeviceId: async () => 'phone' }));

const { LoginManager } = await import('./LoginManager');

it('keeps no other request waiting while the user is busy with a sign-in service', async () => {
  LoginManager.loginOrRegisterWithGoogle();
  await vi.waitFor(() => expect(signInWith).toHaveBeenCalled());
  expect(LoginManager.isDuringLoginProcess()).toBe(false);
});
