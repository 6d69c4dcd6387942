/*
 * Shows a tutor a preview of the own profile in one of three forms. Pressing the button opens a
 * dialog with a choice for each profile type, and a choice logs the event, opens the profile page
 * and closes the dialog. The record comes through a callback, not as a value, so it is read at the
 * moment of choosing.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import type { TutorRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { ProfileType } from '@/tools/subjects';
import { Action } from './Form';

/**
 * Each row is the profile type, the translation key of its name and its icon. `as const` keeps the
 * literal types, which the typed props and `navigateTutorProfile` need; plain strings would not
 * fit `ProfileType`.
 */
const PROFILES = [
  ['exam', 'Tab4_Tutor.TutorProfileHistoryEditPage.tuition', 'icon_subject_all'],
  ['music', 'Tab4_Tutor.EducationFileView.music', 'icon_western_piano'],
  ['language', 'Tab4_Tutor.EducationFileView.language', 'icon_language_english_oral'],
] as const;

/** Opens the profile as students see it, with the tab's unsaved changes. */
export const PreviewButton = ({ page, getRecord }: { page: PageHandle; getRecord: () => TutorRecord }) => {
  // `ID`, `profileType` and `tutorPreview` come after the spread, so they win over fields of the
  // same name in the record. A null id becomes undefined.
  const navigateTutorProfile = (profileType: ProfileType) => {
    AnalyticsManager.logEvent('C_Tutor_Education_Preview');
    push('TutorInfo', {
      ...getRecord(),
      ID: AppStatusManager.getId() ?? undefined,
      profileType,
      tutorPreview: true,
    });
    page.dialog.current?.closeModal();
  };
  const previewTutorProfile = () =>
    page.openDialog({
      title: t('Tab4_Tutor.TutorProfileHistoryEditPage.selectPreview'),
      content: (
        <View style={styles.choices}>
          {PROFILES.map(([type, name, icon]) => (
            <Buttons
              key={type}
              viewStyles={styles.place}
              style={styles.choice}
              onPress={() => navigateTutorProfile(type)}
            >
              <Icon name={icon} size={36} />
              <ButtonsRow size={Sizes.T6} color={Colors.Trousers} tx={name} />
            </Buttons>
          ))}
        </View>
      ),
      middleWord: t('General.cancel'),
    });
  return <Action icon="eye" text={t('General.preview')} onPress={previewTutorProfile} />;
};

const styles = StyleSheet.create({
  choices: { alignSelf: 'stretch', flexDirection: 'row', gap: 10 },
  place: { flex: 1 },
  choice: {
    paddingVertical: 12,
    alignItems: 'center',
    gap: 6,
    borderRadius: 10,
    backgroundColor: Colors.Background1,
  },
});
