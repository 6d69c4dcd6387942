import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { AccessToken, AuthenticationToken, LoginManager } from 'react-native-fbsdk-next';
import { setting } from '@/config/settings';
import { deviceOS } from '../device';
import { mayTrack } from '../trackingPermission';
import type { SignInService, SocialIdentity } from './signInService';

const identityOf = (token?: string | null, email?: string | null): SocialIdentity | null =>
  token ? { token, email: email ?? undefined } : null;

/**
 * On an iPhone whose user refuses to be tracked, Facebook gives no valid access token, but an authentication token
 * that proves who signed in.
 */
const facebookToken = async (): Promise<string | undefined> =>
  (await mayTrack())
    ? (await AccessToken.getCurrentAccessToken())?.accessToken
    : (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken;

/**
 * Google and Facebook remember who signed in last. They are logged out first, so that the next user of the phone
 * doesn't get into that account.
 */
export const realSignIns: Record<SignInService, () => Promise<SocialIdentity | null>> = {
  async Apple() {
    const { EMAIL, FULL_NAME } = AppleAuthenticationScope;
    const { identityToken, email } = await signInAsync({ requestedScopes: [EMAIL, FULL_NAME] });
    return identityOf(identityToken, email);
  },
  async Google() {
    GoogleSignin.configure(
      deviceOS() === 'ios'
        ? { iosClientId: setting('GOOGLE_IOS_CLIENT_ID') }
        : { scopes: [], webClientId: setting('GOOGLE_ClIENT_ID') },
    );
    // Android offers to repair missing or outdated services.
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    await GoogleSignin.signOut();
    return identityOf((await GoogleSignin.signIn()).data?.idToken);
  },
  async Facebook() {
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    return isCancelled ? null : identityOf(await facebookToken());
  },
};
