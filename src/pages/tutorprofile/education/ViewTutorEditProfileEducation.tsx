/*
 * Builds the education tab of the profile editor. It loads the record, hands it to EducationForm,
 * and lets useEditorTab keep the edited copy that all groups read and change. The form adds what
 * the groups share: the exams on display, the locks that follow from certificates, and one upload
 * button design that leads to a single upload modal. Pressing that button first asks for the edits
 * to be saved and then opens the modal.
 */
import { useRef, useState } from 'react';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import { loadTutorFields } from '@/marketplace/tutor/ownRecord';
import { isCertVerified, translateSecondarySchool, UNDER_REVIEW } from '@/marketplace/tutor/tutorFacts';
import type { CertKey } from '@/net/records';
import { mapResult } from '@/net/results';
import { changedFields } from '../changedFields';
import { Action, Form, Line, Share } from '../editor/Form';
import { type EditorFormProps, type EditorTabProps, useEditorTab } from '../editor/useEditorTab';
import {
  type Certified,
  certifiedIn,
  EDUCATION_FIELDS,
  examsOf,
  missingEducation,
  withStatus,
} from './educationRules';
import { ModalUploadCert, type ModalUploadCertHandle } from './ModalUploadCert';
import { PublicExams } from './PublicExams';
import { LevelFields, SecondarySchoolField, UniversityFields } from './SchoolFields';
import { Instruments, Languages } from './Skills';

/**
 * The names added to EDUCATION_FIELDS are loaded for reading only: findChanges compares just the
 * fields in that list. The school is translated here, before the form takes the record as its
 * starting point.
 */
const loadEducation = async () =>
  mapResult(
    await loadTutorFields([
      ...EDUCATION_FIELDS,
      'Education_level_Other',
      'CertDetail',
      'English_first',
      'English_last',
    ]),
    (tutor) => ({
      ...tutor,
      Secondary_school: translateSecondarySchool(tutor.Secondary_school),
    }),
  );

/** Schools, exam results, instruments and languages, each with the upload of its certificate. */
export const ViewTutorEditProfileEducation = (props: EditorTabProps) => (
  <Loaded load={useLoad(loadEducation)}>{(loaded) => <EducationForm {...props} loaded={loaded} />}</Loaded>
);

const EducationForm = (props: EditorFormProps) => {
  const { page, loaded } = props;
  const upload = useRef<ModalUploadCertHandle>(null);
  // Derived from the results once, on the first render. From then on only the exam picker changes
  // it, so an exam stays visible even if its grades are emptied.
  const [exams, setExams] = useState(() => examsOf(loaded));
  const [tutor, edit, editAndSave] = useEditorTab(props, {
    // The exams on display count here: IELTS that is shown without a value is reported as missing.
    findMissing: (record) => ({ missingInput: missingEducation(record, exams) }),
    findChanges: (record, sent) => changedFields(record, sent, EDUCATION_FIELDS),
  });
  // Combines the loaded values with the present statuses. If the university is verified and
  // University_Other was empty on loading, that field stays open while the tutor types; with the
  // edited values it would lock after the first letter.
  const certified = certifiedIn({ ...loaded, CertDetail: tutor.CertDetail });
  const editing = { tutor, edit, isLocked: (field: Certified) => certified.includes(field) };

  // Expects at least one key. One unverified certificate is enough for the filled button: with the
  // school verified and the university not, it still asks for verification. Verified ones can be
  // uploaded again.
  const uploadButton = (keys: readonly CertKey[], of: string) => {
    const isVerified = keys.every((key) => isCertVerified(tutor.CertDetail, key));
    return (
      <Action
        icon="btn_upload_green"
        isFilled={!isVerified}
        of={of}
        text={t(isVerified ? 'General.reVerify' : 'General.verifyUpload')}
        onPress={() => {
          // The certificate goes out after the results that it proves.
          editAndSave({});
          upload.current?.openModal(keys);
        }}
      />
    );
  };

  // After an upload the status changes in the edited record at once, so badges and kept skill
  // slots follow without loading again. CertDetail is not among the compared fields, so this mark
  // is not counted as a change to save.
  return (
    <Form>
      <LevelFields {...editing} />
      <UniversityFields {...editing} page={page} />
      <SecondarySchoolField {...editing} />
      <Line>
        <Share />
        {uploadButton(['High_School', 'University'], t('Tab4_Tutor.EducationFileView.educationLevel_s'))}
      </Line>
      <PublicExams {...editing} exams={exams} setExams={setExams} uploadButton={uploadButton} />
      <Instruments {...editing} uploadButton={uploadButton} />
      <Languages {...editing} uploadButton={uploadButton} />
      <ModalUploadCert
        ref={upload}
        setLoading={props.setLoading}
        showAlert={(content) => page.openDialog({ content, middleWord: t('General.confirm2') })}
        uploadedCert={(key) =>
          edit(({ CertDetail }) => ({ CertDetail: withStatus(CertDetail, key, UNDER_REVIEW) }))
        }
      />
    </Form>
  );
};
