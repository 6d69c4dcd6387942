/*
 * Shows the user's picture and nickname with a self-introduction that can be edited in a sheet.
 * The record is loaded when the page gains focus, but only while this tab is shown. A saved text
 * is written into the loaded record, from which both the displayed text and the editor's starting
 * value are taken, so no reload is needed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Avatar } from '@/marketplace/account/Avatar';
import { askRepeatable } from '@/net/askRepeatable';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { loadOwnRecord } from '../ownRecord';
import { ModalPostTextEditor } from './ModalPostTextEditor';

/** Shown above the user's own posts: picture, nickname and a self-introduction to edit. */
export const PostsProfile = ({ page, isShown }: { page: PageHandle; isShown: boolean }) => {
  const record = useLoad(loadOwnRecord, { on: 'focus', enabled: isShown });
  const [isEditing, setIsEditing] = useState(false);
  // While the record is loading, or if it has no introduction, this is an empty string. The editor
  // then starts blank and the profile shows the placeholder text.
  const selfIntro = record.value?.PostsProfile?.selfIntro ?? '';

  // Closes the sheet before sending. After a failure the record, and so the editor's
  // `currentValue`, stays the same, which is why the typed text is still there when the sheet is
  // opened again.
  const updateUserProfileIntro = async (text: string) => {
    setIsEditing(false);
    // Built once outside the submitted step, so a repeat sends the same change. The dotted key
    // names the introduction alone, not the whole profile.
    const change = requests.updateStudentInfo({ 'PostsProfile.selfIntro': text });
    // The held record changes only after the server has accepted the text, so the profile never
    // shows an unsaved one.
    if (await page.submit(() => askRepeatable(change)))
      record.update((held) => ({ ...held, PostsProfile: { selfIntro: text } }));
  };

  return (
    <View style={styles.profile}>
      <View style={styles.row}>
        <Avatar id={AppStatusManager.getId()} sex={record.value?.Sex} />
        <ButtonsRow bold size={Sizes.T2} color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
          {AppStatusManager.getNickName()}
        </ButtonsRow>
      </View>
      <Loaded load={record}>
        {() => (
          <>
            <Buttons viewStyles={styles.edit} hitSlop={12} onPress={() => setIsEditing(true)}>
              <ButtonsRow size={Sizes.T6} color={Colors.Trousers} tx="SharedPosts.edit" />
            </Buttons>
            <ButtonsRow size={Sizes.T6} color={Colors.ContentGray}>
              {selfIntro || t('SharedPosts.noIntro')}
            </ButtonsRow>
          </>
        )}
      </Loaded>
      <ModalPostTextEditor
        visible={isEditing}
        title={t('SharedPosts.editIntro')}
        currentValue={selfIntro}
        onConfirm={updateUserProfileIntro}
        onRequestClose={() => setIsEditing(false)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  profile: {
    marginHorizontal: 12,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  name: { flex: 1 },
  edit: { alignSelf: 'flex-end' },
});
