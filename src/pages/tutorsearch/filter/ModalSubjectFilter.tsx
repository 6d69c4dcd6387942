/*
 * Collects one subject and one level in a draft and writes them to the search filter only on
 * confirm. The draft is loaded from the filter each time the gate opens, is changed by the rows
 * and the subject picker, and is checked by confirm, which saves before it closes the gate. The
 * kind of exam system ties the rows together: it selects the picker's first tab and the levels on
 * offer, and changing it empties the rest of the draft.
 */
import { useRef, useState } from 'react';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { SUBJECT_TABS } from '@/components/pickers/subjectRules';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { ChoiceRow, LessonRows, LevelRow, SegmentRow } from '../LessonRows';
import { getSubjectMode, kindOfLevel, levelsOf, readLevel, type SubjectKind } from '../subjectKinds';
import { type SearchFilter, subjectName } from './searchFilter';
import type { Search } from './useSearch';

/**
 * The draft of the sheet. Unlike the filter, which keeps its level in a list, it holds a single
 * level, undefined until one is chosen.
 */
interface Choice extends Pick<SearchFilter, 'subject' | 'examType' | 'otherValue'> {
  kind: SubjectKind;
  level?: string;
}

const choiceOf = ({ subject, examType, otherValue, level: levels }: SearchFilter): Choice => {
  // A known level decides the kind; subject and exam type are consulted only without one.
  const level = readLevel(levels);
  return {
    subject,
    examType,
    otherValue,
    level,
    kind: level ? kindOfLevel(level) : getSubjectMode(subject, examType),
  };
};

/** Opens before the search: the student chooses one subject and one level, or leaves. */
export const ModalSubjectFilter = ({ search }: { search: Search }) => {
  const { filter, isGateOpen, isPremium, closeGate } = search;
  const subjects = useRef<ModalSubjectListHandle>(null);
  // The gate's state at the last render, kept to notice the moment when it opens.
  const [wasOpen, setWasOpen] = useState(false);
  const [choice, setChoice] = useState(() => choiceOf(filter));
  const [missed, setMissed] = useState<'level' | 'subject'>();
  // Setting state during render makes React render again at once, before the sheet could show the
  // previous draft. The comparison stops this after one round; without it the component would
  // render forever.
  if (wasOpen !== isGateOpen) {
    setWasOpen(isGateOpen);
    if (isGateOpen) setChoice(choiceOf(filter));
  }
  // Leaves only subject, examType and otherValue in subjectChoice. The kind must not reach the
  // filter, and the level has to go back into a list first.
  const { kind, level, ...subjectChoice } = choice;
  const [subject] = choice.subject;

  /** Choosing an answer removes its error for good, even if another kind of subject clears the answer later. */
  const take = (what: typeof missed, change: Partial<Choice>) => {
    if (missed === what) setMissed(undefined);
    setChoice({ ...choice, ...change });
  };
  const chooseSubject = () =>
    subjects.current?.openModal({
      title: t('Tab1_Student.StudentSubjectHomePage.selectSub'),
      selectedTag: SUBJECT_TABS.findIndex(({ id }) => id === kind),
      setValue: (picked, otherValue, examType) => {
        // An empty pick leaves the draft, and any error shown, as they were.
        if (picked.length === 0) return;
        AnalyticsManager.logEvent('C_Student_Home_SubjectList', { subject: `${examType}_${picked[0]}` });
        // One subject is enough and the picker's confirm is hidden, so the first pick closes it.
        subjects.current?.closeModal();
        take('subject', {
          subject: [...picked],
          otherValue: otherValue || null,
          examType: examType || null,
        });
      },
    });
  const confirm = () => {
    // The level is checked first, so with both answers missing only the level is marked; the
    // subject's turn comes at the next confirm.
    if (!level) return setMissed('level');
    if (!subject) return setMissed('subject');
    setMissed(undefined);
    // Areas, price and the other filters carry over; only the subject's three fields and the level
    // are replaced.
    search.saveFilter({ ...filter, ...subjectChoice, level: [level] });
    closeGate();
  };
  const cancel = () => {
    closeGate();
    // Without a level in the filter there is no earlier search to return to, so cancelling leaves
    // the page. Otherwise the list stays with the filter it had.
    if (!filter.level) goBack();
  };

  return (
    <Sheet
      isVisible={isGateOpen}
      cancel={isPremium ? closeGate : undefined}
      title={isPremium ? undefined : t('TutorInfo.tutor_Price')}
      left={!isPremium && <SheetWord text={t('General.cancel')} onPress={cancel} />}
      right={
        <SheetWord
          text={t('General.confirm')}
          color={level ? Colors.Logo : Colors.LightGray}
          onPress={confirm}
        />
      }
    >
      <LessonRows>
        {!isPremium && (
          <SegmentRow
            label={t('StudentSexPage.examType')}
            data={SUBJECT_TABS}
            value={kind}
            onPress={(next) => setChoice({ kind: next, subject: [], examType: null, otherValue: null })}
          />
        )}
        <ChoiceRow
          label={t('Modal.sub')}
          value={subject && subjectName(choice, subject, true)}
          error={missed === 'subject' && !subject && t('TutorInfo.subject_err')}
          onPress={chooseSubject}
        />
        <LevelRow
          levels={levelsOf(kind, isPremium)}
          level={level}
          isMissed={missed === 'level'}
          onChange={(next) => take('level', { level: next })}
        />
      </LessonRows>
      <ModalSubjectList ref={subjects} isHideConfirm showINTLExamType />
    </Sheet>
  );
};
