/*
 * Checks how overlapping logins affect other requests and each other. The phone's modules are
 * mocked, while the login code runs for real up to `sendMessage`. The tests share the module's
 * state, so a login left pending by one test is ended when the next test starts its own.
 */
import { expect, it, vi } from 'vitest';
import { WebSocketManager } from '@/net/WebSocketManager';

/**
 * Never settles by default, like a user who stays in the sign-in dialog. Hoisted because the mock
 * factories run before the imports.
 */
const signInWith = vi.hoisted(() => vi.fn((): Promise<unknown> => new Promise(() => {})));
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

it('ends with its page, however late the sign-in service answers', async () => {
  const sent = vi.spyOn(WebSocketManager, 'sendMessage').mockReturnValue();
  let answer = (_identity: object): void => {};
  signInWith.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  LoginManager.loginOrRegisterWithGoogle();
  LoginManager.abandonLogin();
  await LoginManager.loginsEnded();
  answer({ token: 'late' });
  // Lets the promise callbacks run first; otherwise the check would pass before a late login could
  // be sent.
  await new Promise((resolve) => setTimeout(resolve));
  expect(sent).not.toHaveBeenCalled();
});

it('lets other requests go on when a login ends that a newer one has replaced', async () => {
  const sent = vi.spyOn(WebSocketManager, 'sendMessage').mockReturnValue();
  const loginEnded = vi.spyOn(WebSocketManager, 'loginEnded');
  const older = LoginManager.normalLogin('62000001', 'tevrin123');
  await vi.waitFor(() => expect(sent).toHaveBeenCalled());
  LoginManager.loginOrRegisterWithGoogle();
  // The newer login still waits for its identity and has sent nothing, so the last call belongs to
  // the older one.
  sent.mock.lastCall?.[1]?.fail(false);
  await older;
  expect(loginEnded).toHaveBeenCalled();
});
