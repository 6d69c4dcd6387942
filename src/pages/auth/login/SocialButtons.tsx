/*
 * Shows a row of round login buttons for the outside services that can be used here. A fixed table
 * describes each service, and a filter reduces it once, when the module loads. A press logs the
 * event named by the parent and then hands the service's login function to the parent, which runs
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { LoginManager } from '@/managers/LoginManager';
import { deviceOS } from '@/platform/device';
import { offersSignIn } from '@/platform/socialSignIn';

/**
 * `as const` keeps the names as literals, so that `event` accepts just these three and `t` gets
 * known keys. The login functions are stored detached from `LoginManager`, so they must work
 * without `this`.
 */
const SERVICES = [
  {
    name: 'FB',
    provider: 'Facebook',
    icon: 'facebook',
    label: 'LoginSystem.fbLogin',
    ink: Colors.white,
    ground: '#1877F2',
    logIn: LoginManager.loginOrRegisterWithFb,
  },
  {
    name: 'Apple',
    provider: 'Apple',
    icon: 'apple',
    label: 'LoginSystem.appleLogin',
    ink: Colors.white,
    ground: Colors.black,
    logIn: LoginManager.loginOrRegisterWithApple,
  },
  {
    name: 'Google',
    provider: 'Google',
    icon: 'google',
    label: 'LoginSystem.googleLogin',
    ink: Colors.DarkGray,
    ground: Colors.white,
    logIn: LoginManager.loginOrRegisterWithGoogle,
  },
] as const;

/**
 * Worked out a single time on import: a service that becomes available later does not appear until
 * the module is loaded anew. Apple needs both a sign-in that is offered and an iOS device.
 */
const offered = SERVICES.filter(
  ({ provider }) => offersSignIn(provider) && (provider !== 'Apple' || deviceOS() === 'ios'),
);

interface SocialButtonsProps {
  /** Gives the name of the event that a service's button logs. */
  event: (service: (typeof SERVICES)[number]['name']) => string;
  /**
   * Gets the login function itself, not yet started, so the parent can wrap the whole login, for
   * instance in a busy state.
   */
  logIn: (login: () => Promise<void>) => void;
}

/** Logs in with accounts of outside services. */
export const SocialButtons = ({ event, logIn }: SocialButtonsProps) => {
  // Without a service the divider goes too, as its "or" would have nothing to follow it.
  if (offered.length === 0) return null;
  return (
    <View style={styles.block}>
      <View style={styles.divider}>
        <View style={styles.rule} />
        <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} tx="LoginSystem.or" />
        <View style={styles.rule} />
      </View>
      <View style={styles.row}>
        {offered.map(({ name, icon, label, ink, ground, logIn: signIn }) => (
          <Buttons
            key={name}
            aria-label={t(label)}
            style={[styles.service, { backgroundColor: ground }]}
            onPress={() => {
              // Logged before the login begins, so the event counts presses, whatever becomes of
              // the login.
              AnalyticsManager.logEvent(event(name));
              logIn(signIn);
            }}
          >
            <Icon name={icon} size={28} color={ink} />
          </Buttons>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { marginTop: 16, gap: 16 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rule: { flex: 1, height: 1, backgroundColor: Colors.horizontalDivider },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  service: {
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 1,
    borderColor: Colors.horizontalDivider,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
