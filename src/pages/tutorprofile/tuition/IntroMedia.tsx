/*
 * Shows a row each for the tutor's audio and video introduction, with a review badge and an upload
 * behind it. Tapping a row opens the picker of `IntroFileUpload` through a ref. When the upload is
 * done, the row edits the record so that the badge changes at once, without loading the record
 * again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Highlighted } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { IntroFileUpload } from '@/marketplace/tutor/IntroFileUpload';
import { UNDER_REVIEW } from '@/marketplace/tutor/tutorFacts';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import { Note } from '../editor/Form';
import type { Editing, EditorTabProps } from '../editor/useEditorTab';

const text = textsOf('Tab4_Tutor.TutorPositionFileView');

/**
 * The keys are more than labels: `MediumRow` builds the record's field, the text key and the event
 * name from them, so renaming one changes all three.
 */
const MEDIA = {
  Audio: { fileType: 'AUDIO', icon: 'icon_chatroom_mic' },
  Video: { fileType: 'VIDEO', icon: 'icon_play' },
} as const;

type IntroMediaProps = Editing & Pick<EditorTabProps, 'setLoading'>;

/** Uploads the tutor's recording and video, and shows the state of their review. */
export const IntroMedia = (props: IntroMediaProps) => (
  <View style={styles.block}>
    <MediumRow {...props} kind="Audio" />
    <MediumRow {...props} kind="Video" />
    <Note>
      {text('hintStart')}
      <Highlighted>{text('hintShare')}</Highlighted>
      {text('hintEnd')}
    </Note>
  </View>
);

const MediumRow = ({ tutor, edit, setLoading, kind }: IntroMediaProps & { kind: keyof typeof MEDIA }) => {
  const upload = useRef<ModalSelectorHandle>(null);
  const { fileType, icon } = MEDIA[kind];
  // For `Audio` this is `AudioDetail`. `as const` keeps the exact name as its type, which lets it
  // index the record.
  const field = `${kind}Detail` as const;
  const choose = () => {
    AnalyticsManager.logEvent(`C_Tutor_Positioning_${kind}Upload`);
    upload.current?.openModal();
  };
  // After an upload the whole detail is replaced by a status of `UNDER_REVIEW`, so an earlier
  // verdict no longer shows for the new file.
  return (
    <>
      <LabelValueRow
        icon={icon}
        label={text(`upload${kind}`)}
        value={<VerificationBadge status={tutor[field]?.status} />}
        onPress={choose}
      />
      <IntroFileUpload
        ref={upload}
        fileType={fileType}
        setLoading={setLoading}
        onUploaded={() => edit({ [field]: { status: UNDER_REVIEW } })}
      />
    </>
  );
};

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: 14,
    paddingTop: 4,
    paddingBottom: 14,
    borderRadius: 12,
    backgroundColor: Colors.Background1,
  },
});
