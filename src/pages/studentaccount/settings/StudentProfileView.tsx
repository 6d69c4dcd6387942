/*
 * Lays out the profile editor: the picture, a row for each field and a save button. The state
 * comes from useProfileEditor; this page passes its form down to the rows, and their edits go back
 * through change. The email row is the exception, with an address, a verified state and an action
 * of its own instead of the form. The picture has its own upload too, apart from the save button.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Loaded } from '@/components/loading/Loaded';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Avatar } from '@/marketplace/account/Avatar';
import { PictureUpload } from '@/marketplace/account/PictureUpload';
import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import {
  AreaRow,
  EmailRow,
  ExamTypeRow,
  GradeRow,
  ModeRow,
  NicknameRow,
  RoleRow,
  SexRow,
} from './profileRows';
import { useProfileEditor } from './useProfileEditor';

/** The profile of the student, or of the parent who uses the account. */
export const StudentProfileView = () => {
  const page = usePage();
  const { record, formFor, change, emailAddress, isEmailVerified, checkingStudentEmail, save, back } =
    useProfileEditor(page);
  // The footer lies outside Loaded, so it needs its own look at the record. Until there is one, no
  // save button is drawn.
  const loaded = record.value;
  return (
    <Page
      isForm
      page={page}
      title={t('Tab4_Student.StudentSettingDetailPage.editProfile')}
      onBack={back}
      footer={loaded && <ButtonText text={t('General.save')} onPress={() => save(loaded)} />}
    >
      <PageScroll>
        <Loaded load={record}>
          {(held) => {
            // This pair is spread into the rows as their props, so its names must match the Editor
            // type in profileRows.
            const editor = { form: formFor(held), change };
            return (
              <>
                <OwnIcon sex={editor.form.sex} />
                <NicknameRow {...editor} />
                <RoleRow {...editor} />
                <ExamTypeRow {...editor} />
                <GradeRow {...editor} />
                <SexRow {...editor} />
                <EmailRow address={emailAddress} isVerified={isEmailVerified} verify={checkingStudentEmail} />
                <AreaRow {...editor} />
                <ModeRow {...editor} />
              </>
            );
          }}
        </Loaded>
      </PageScroll>
    </Page>
  );
};

/**
 * The sex comes from the form and not from the saved record, so a new choice reaches the avatar
 * before it is saved. "M" stays "M", and anything else, undefined included, becomes "F".
 */
const OwnIcon = ({ sex }: { sex?: string }) => {
  // The sheet belongs to PictureUpload, which sits beside the button, so the button opens it
  // through this ref.
  const picker = useRef<ModalSelectorHandle>(null);
  // The function is passed and not called, so React runs it once, at mount. The avatar then keeps
  // the same time through the redraws that each edit causes, instead of getting a new value every
  // time.
  const [time] = useState(now);
  return (
    <View>
      <Buttons style={styles.icon} onPress={() => picker.current?.openModal()}>
        <Avatar id={AppStatusManager.getId()} sex={sex === 'M' ? 'M' : 'F'} size={84} time={time} />
        <ButtonsRow size={Sizes.T6} color={Colors.Trousers} tx="Tab4_Student.StudentProfileView.changeIcon" />
      </Buttons>
      <PictureUpload ref={picker} event="C_Student_Account_Icon_Upload" confirmWord="General.confirm2" />
    </View>
  );
};

const styles = StyleSheet.create({
  icon: { alignSelf: 'center', alignItems: 'center', gap: 8, marginBottom: 12 },
});
