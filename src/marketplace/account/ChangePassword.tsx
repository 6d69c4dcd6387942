/*
 * Holds three password fields, checks the new password on the device, sends the old and new ones
 * to the server and tells the result in a toast. The form draws no button of its own: a parent
 * calls the method on the ref, which stops at a form error and otherwise runs the request under
 * the busy flag. The page is left only after a success. While the request runs, the fields are
 * read-only. The hints judge the new password alone and first appear when its field gets the
 * focus.
 */
import { NavigationContext } from '@react-navigation/native';
import { type Ref, use, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, type TextInputProps, View } from 'react-native';
import { showToast } from '@/components/dialogs/showToast';
import { tellLater, tellNow } from '@/components/dialogs/tellLateFailure';
import { TextField, type TextFieldHandle } from '@/components/fields/TextField';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { BusyLayer } from '@/components/page/BusyLayer';
import { useWhileOpen } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { getRelativelyWidth } from '@/tools/layout';
import { changePasswordResult, newPasswordError, PASSWORD_HINTS } from './passwordRules';

/**
 * Milliseconds, as `Animated.timing` takes them: the hints need one second to reach full opacity.
 */
const HINTS_FADE = 1000;

export interface ChangePasswordHandle {
  /** Checks the form and sends it. The page closes when the password has been changed. */
  sendUpdateTutorInfoReqeust(): void;
}

/** Changes the password. A toast tells the result, even if the page has been closed meanwhile: then no layer hides it. */
const changePassword = async (
  oldPassword: string,
  newPassword: string,
  page?: { isFocused: () => boolean },
): Promise<boolean> => {
  // Logged for each attempt that has passed the check on the device, whether or not the server
  // then accepts it.
  AnalyticsManager.logEvent('F_Tutor_Change_Pwd_Confirm');
  const outcome = await ask(requests.changePassword(oldPassword, newPassword));
  // The focus is read after the reply, so the choice fits where the user is by then. Without a
  // navigation context `page` is undefined, and `tellLater` is taken.
  (page?.isFocused() ? tellNow : tellLater)(t(changePasswordResult(outcome)));
  // Any other outcome gives false, so the form stays open with what was typed.
  return outcome.kind === 'done';
};

/** The form for changing the password, for both roles. Its button is in the page's header. */
export const ChangePassword = ({ ref }: { ref: Ref<ChangePasswordHandle> }) => {
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [confirmedNewPassword, setConfirmedNewPassword] = useState('');
  // Goes to true once and not back while the form is mounted, so the hints stay when the focus
  // moves on to the next field.
  const [showsHints, setShowsHints] = useState(false);
  const newField = useRef<TextFieldHandle>(null);
  const confirmField = useRef<TextFieldHandle>(null);
  const [isBusy, whileBusy] = useBusy();
  const whileOpen = useWhileOpen();
  // Unlike `useNavigation`, reading the context doesn't throw where there is no navigation at all.
  // `page` is then undefined, which is why it is used with `?.` below.
  const page = use(NavigationContext);

  useEffect(() => AnalyticsManager.setCurrentScreen('S_Tutor_Change_Pwd'), []);
  // There is no dependency list, so the handle is rebuilt after each render and its method sees
  // the passwords as last typed. With an empty list it would keep the empty strings of the first
  // render.
  useImperativeHandle(ref, () => ({
    async sendUpdateTutorInfoReqeust() {
      // Only the new password and its repetition are checked here; the old one is left to the
      // server. The result is a translation key, or falsy if the form may be sent.
      const error = newPasswordError(newPassword, confirmedNewPassword);
      if (error) return showToast(t(error));
      const isChanged = await whileBusy(() => whileOpen(changePassword(oldPassword, newPassword, page)));
      // `goBack` isn't told which page to close, so this page must still be in front, or another
      // one could be closed in its place.
      if (isChanged && page?.isFocused()) goBack();
    },
  }));

  return (
    <View style={styles.form}>
      <PasswordField
        placeholder={t('Tab4_Tutor.ChangePassword.oldPw')}
        autoComplete="current-password"
        readOnly={isBusy}
        value={oldPassword}
        onChangeText={setOldPassword}
        onFocus={() => AnalyticsManager.logEvent('F_Tutor_Change_Pwd_Current_Pwd')}
        onSubmitEditing={() => newField.current?.focus()}
      />
      <PasswordField
        ref={newField}
        placeholder={t('Tab4_Tutor.ChangePassword.newPw')}
        readOnly={isBusy}
        value={newPassword}
        onChangeText={setNewPassword}
        onFocus={() => {
          AnalyticsManager.logEvent('F_Tutor_Change_Pwd_New_Pwd');
          setShowsHints(true);
        }}
        onSubmitEditing={() => confirmField.current?.focus()}
      />
      <PasswordField
        ref={confirmField}
        placeholder={t('Tab4_Tutor.ChangePassword.confirmNewPw')}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        readOnly={isBusy}
        value={confirmedNewPassword}
        onChangeText={setConfirmedNewPassword}
        onFocus={() => AnalyticsManager.logEvent('F_Tutor_Change_Pwd_Confirm_Pwd')}
      />
      {showsHints && <Hints password={newPassword} />}
      <BusyLayer waiting={isBusy ? 'change' : undefined} />
    </View>
  );
};

/**
 * The defaults stand before the spread, so a caller can replace them, as the first field does with
 * `autoComplete` and the last with `returnKeyType` and `submitBehavior`. `submit` keeps the
 * keyboard up while the focus moves on; `blurAndSubmit` closes it after the last field.
 */
const PasswordField = (field: TextInputProps & { ref?: Ref<TextFieldHandle> }) => (
  <TextField
    secureTextEntry
    autoCapitalize="none"
    autoComplete="new-password"
    returnKeyType="next"
    submitBehavior="submit"
    style={styles.field}
    {...field}
  />
);

const Hints = ({ password }: { password: string }) => {
  // The initialiser runs once, so one animated value lasts through all renders. Typing renders the
  // hints again but doesn't restart the fade.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = { toValue: 1, duration: HINTS_FADE, easing: Easing.linear, useNativeDriver: NATIVE_DRIVER };
    Animated.timing(opacity, fade).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.hints, { opacity }]}>
      {PASSWORD_HINTS.map(([pattern, hint]) => {
        // Tested anew in each render, so a mark changes while the user types. The patterns must
        // not have the `g` or `y` flag: `test` would then remember its position between renders.
        const isMet = pattern.test(password);
        return (
          <ButtonsRow key={hint} size={Sizes.T6} color={isMet ? Colors.green : Colors.red}>
            {[isMet ? '✓' : '✘', t(hint)].join(' ')}
          </ButtonsRow>
        );
      })}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  form: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingTop: 12, gap: 8 },
  field: {
    height: 50,
    padding: 0,
    borderBottomWidth: 1,
    borderBottomColor: Colors.TagBorderGrey,
    fontSize: Sizes.T4,
    color: Colors.DarkGray,
  },
  hints: { marginTop: 12, gap: 6 },
});
