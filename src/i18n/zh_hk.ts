import * as authTexts from '@/pages/auth/texts';
import * as onboardingTexts from '@/pages/onboarding/texts';
import { Case } from './sections/Case';
import { General } from './sections/General';
import { LoginSystem } from './sections/LoginSystem';
import { Modal } from './sections/Modal';
import { ModalAudioRecorder } from './sections/ModalAudioRecorder';
import { ModalCaseInfoFeeDetail } from './sections/ModalCaseInfoFeeDetail';
import { ModalChatFee } from './sections/ModalChatFee';
import { ModalChatroomRuleQuiz } from './sections/ModalChatroomRuleQuiz';
import { ModalChatroomRuleQuizTutor } from './sections/ModalChatroomRuleQuizTutor';
import { ModalChatroomSpeedDatingCaseDetail } from './sections/ModalChatroomSpeedDatingCaseDetail';
import { ModalCoupon } from './sections/ModalCoupon';
import { ModalLessonFeeDetail } from './sections/ModalLessonFeeDetail';
import { NewPriceModal } from './sections/NewPriceModal';
import { PreLoadDataManager } from './sections/PreLoadDataManager';
import { RegistrationPage } from './sections/RegistrationPage';
import { Rules } from './sections/Rules';
import { SearchCaseManager } from './sections/SearchCaseManager';
import { Selector } from './sections/Selector';
import { SMSOTPPage } from './sections/SMSOTPPage';
import { Sorter } from './sections/Sorter';
import { StudentPositionView } from './sections/StudentPositionView';
import { StudentYearProject } from './sections/StudentYearProject';
import { SubjectView } from './sections/SubjectView';
import { Tab4_Tutor } from './sections/Tab4_Tutor';
import { Terms } from './sections/Terms';
import { Terms_Student } from './sections/Terms_Student';
import { TimeTable } from './sections/TimeTable';
import { TopHeaderView } from './sections/TopHeaderView';
import { TutorConfirmationLetterView } from './sections/TutorConfirmationLetterView';
import { TutorFixedPriceDetailView } from './sections/TutorFixedPriceDetailView';
import { TutorSexPage } from './sections/TutorSexPage';

/** Traditional Chinese as written in Hong Kong: every section of texts, shared ones first, then each feature's. */
export const StringTableZhHk = {
  General,
  LoginSystem,
  ModalCaseInfoFeeDetail,
  ModalLessonFeeDetail,
  ModalChatroomRuleQuizTutor,
  ModalChatroomRuleQuiz,
  Selector,
  ModalCoupon,
  ModalChatroomSpeedDatingCaseDetail,
  StudentPositionView,
  NewPriceModal,
  TutorFixedPriceDetailView,
  ModalChatFee,
  ModalAudioRecorder,
  TutorConfirmationLetterView,
  SMSOTPPage,
  StudentYearProject,
  Case,
  Modal,
  PreLoadDataManager,
  RegistrationPage,
  Rules,
  SearchCaseManager,
  Sorter,
  SubjectView,
  Tab4_Tutor,
  Terms,
  Terms_Student,
  TimeTable,
  TopHeaderView,
  TutorSexPage,

  ...authTexts,
  ...onboardingTexts,
} as const;
