/*
 * Turns a tap on a subject button into a log event and a move to a search. Some buttons lead there
 * at once; others open the picker first, and its setValue callback then finishes the move.
 */
import type { ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { isSkill } from '@/data/subjects';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { switchToFilterPage } from '../openers';
import { OTHERS, type SubjectButton } from './subjectButtons';

/**
 * Passed to the picker as `selectedTag`. A new SubjectKind needs an entry here, or the lookup by
 * kind stops compiling.
 */
const PICKER_PAGE = { Subject: 0, International: 1, MusicInstrument: 2, Language: 3 };

/** Opens the subject picker. The first tap on a subject closes it and starts the search. */
const showPicker = (picker: ModalSubjectListHandle, { kind, id }: SubjectButton) =>
  picker.openModal({
    title: t('Tab1_Student.StudentSubjectHomePage.selectSub'),
    selectedTag: PICKER_PAGE[kind],
    examType: kind === 'International' ? id : undefined,
    // Only the first subject counts. With an empty list the picker stays open and nothing is
    // logged.
    setValue: ([subject], skill, examType) => {
      if (!subject) return;
      // An exam type 'ib' with the subject 'maths' is logged as 'ib_maths'; without an exam type
      // it is just 'maths'.
      const chosen = isSkill(subject) ? skill : [examType, subject].filter(Boolean).join('_');
      AnalyticsManager.logEvent('C_Student_Home_SubjectList', { subject: chosen });
      picker.closeModal();
      switchToFilterPage(subject, isSkill(subject) ? skill : examType || undefined);
    },
  });

/** Opens the tutor search for a subject's button, if needed through the picker. */
export const openSubject = (button: SubjectButton, picker: ModalSubjectListHandle): void => {
  const { kind, id } = button;
  AnalyticsManager.logEvent(`C_Student_Home_${kind}_${id}`);
  // This id is 'other', not the 'others' of OTHERS, so the constant can't replace it.
  if (kind === 'Subject' && id === 'other') {
    AnalyticsManager.logEvent('C_Student_Home_Subject_ShowAll');
    showPicker(picker, button);
  } else if (kind === 'Subject') navigate('SearchCase', { passSubjectId: id });
  else if (kind === 'International' || id === OTHERS) showPicker(picker, button);
  else switchToFilterPage(kind === 'Language' ? 'language' : 'instrument', id);
};
