/*
 * Shows the account components with made-up data, for trying them without an account page. The
 * picture upload and the password change are started through refs: an opener calls a method on the
 * handle that the component exposes. The sign-in links appear twice, once without an account and
 * once with ids for both services.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Avatar } from '@/marketplace/account/Avatar';
import { ChangePassword, type ChangePasswordHandle } from '@/marketplace/account/ChangePassword';
import { DeleteAccount } from '@/marketplace/account/DeleteAccount';
import { requireLogin } from '@/marketplace/account/guestGate';
import { PictureUpload } from '@/marketplace/account/PictureUpload';
import { SignInLinks } from '@/marketplace/account/SignInLinks';
import { now } from '@/platform/clock';
import { DAY } from '@/tools/durations';
import { Opener, Section } from './Section';

export const AccountSection = () => {
  // Null until `PictureUpload` is mounted, hence the optional call in the opener.
  const picture = useRef<ModalSelectorHandle>(null);
  const password = useRef<ChangePasswordHandle>(null);
  // The avatars' last logins lie zero, three and eight days back. They are counted from the app's
  // own clock at each drawing, so the ages stay the same when that clock is set to another time.
  return (
    <>
      <Section title="頭像">
        <View style={styles.avatars}>
          <Avatar id={1001} sex="F" size={90} lastLogin={now()} />
          <Avatar sex="M" lastLogin={now() - 3 * DAY} />
          <Avatar size={42} lastLogin={now() - 8 * DAY} />
          <Avatar id={999_999} sex="M" size={42} lastLogin={now()} />
        </View>
        <Opener word="更換頭像" onPress={() => picture.current?.openModal()} />
        <PictureUpload ref={picture} />
        <Opener word="請訪客登入" onPress={() => requireLogin()} />
        <Opener word="更改密碼" onPress={() => password.current?.sendUpdateTutorInfoReqeust()} />
      </Section>
      <ChangePassword ref={password} />
      <SignInLinks />
      <SignInLinks account={{ GoogleID: 'g', FbID: 'f' }} />
      <DeleteAccount />
    </>
  );
};

const styles = StyleSheet.create({ avatars: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 } });
