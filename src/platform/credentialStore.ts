import { getGenericPassword, setGenericPassword } from 'react-native-keychain';

/** The saved login of each role. */
export interface Logins {
  TUTOR?: object;
  STUDENT?: object;
}

/** The phone's credential store. Its entry is a pair: the user name holds the tutor's login, the password the student's. */
export const credentialStore = {
  async read(): Promise<Logins> {
    const pair = await getGenericPassword();
    return pair ? { TUTOR: JSON.parse(pair.username), STUDENT: JSON.parse(pair.password) } : {};
  },
  async write({ TUTOR = {}, STUDENT = {} }: Logins): Promise<void> {
    await setGenericPassword(JSON.stringify(TUTOR), JSON.stringify(STUDENT));
  },
};
