/*
 * Shows who is using the app: picture, name, a mark for an unverified e-mail address, and a way
 * into the profile. Name, id and verification are read from the session during render, and only
 * the sex comes in from the parent. The picture can be pressed only when there is a nickname; the
 * press opens the upload dialog through a ref, because that dialog is mounted beside the row and
 * not inside the button.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { Avatar } from '@/marketplace/account/Avatar';
import { PictureUpload } from '@/marketplace/account/PictureUpload';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { UnverifiedMark } from '../UnverifiedMark';

/**
 * Computed once when the module loads, so both avatars, with and without a nickname, have the same
 * size.
 */
const AVATAR = getRelativelyWidth(75);

const moveToStudentProfilePage = () => {
  AnalyticsManager.logEvent('C_Student_Account_Personal_File');
  navigate('StudentSettingDetail', { type: 'personal' });
};

/**
 * The sex is undefined until the parent's record has loaded, and is then passed on as undefined,
 * not as a guess. Once it is there, 'M' stays 'M' and any other non-empty value becomes 'F'.
 * Without a nickname the prop is ignored and the picture for 'M' is shown.
 */
export const UserRow = ({ sex }: { sex?: string }) => {
  // Empty until PictureUpload has mounted, hence the optional call in the press handler.
  const picker = useRef<ModalSelectorHandle>(null);
  const isLoggedIn = AppStatusManager.isUserLogin();
  // For a guest the session's nickname isn't even read, so the name falls back to the visitor
  // text. A logged-in user with a null or empty nickname is shown as untitled and can't press the
  // picture.
  const nickname = isLoggedIn ? AppStatusManager.getNickName() : undefined;
  const uploadTitle = t('Tab4_Student.StudentAccountSummaryPage.uploadpic');
  return (
    <View style={styles.row}>
      {nickname ? (
        <Buttons aria-label={uploadTitle} onPress={() => picker.current?.openModal()}>
          <Avatar id={AppStatusManager.getId()} sex={sex && (sex === 'M' ? 'M' : 'F')} size={AVATAR} />
        </Buttons>
      ) : (
        <Avatar sex="M" size={AVATAR} />
      )}
      <View style={styles.words}>
        <View style={styles.nameLine}>
          <ButtonsRow bold size={Sizes.T0} color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
            {nickname || t(isLoggedIn ? 'General.untitled' : 'General.visitor')}
          </ButtonsRow>
          {isLoggedIn && !AppStatusManager.getEmailVerified() && <UnverifiedMark />}
        </View>
        <Buttons isVisible={isLoggedIn} style={styles.edit} hitSlop={8} onPress={moveToStudentProfilePage}>
          <ButtonsRow
            size={Sizes.T7}
            color={Colors.Trousers}
            tx="Tab4_Student.StudentAccountSummaryPage.editProfile"
          />
        </Buttons>
      </View>
      <PictureUpload
        ref={picker}
        title={uploadTitle}
        event="C_Student_Account_Icon_Upload"
        confirmWord="General.confirm2"
      />
    </View>
  );
};

/**
 * The words take the width the avatar leaves. Only the name may shrink in its line, so a long
 * nickname is cut to one line and the unverified mark keeps its place.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 24,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
  },
  words: { flex: 1, gap: 8, marginLeft: 16, alignItems: 'flex-start' },
  nameLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  edit: {
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: Colors.Logo,
    borderRadius: 16,
  },
});
