/*
 * Runs the question wizard for two routes: a new case from its first question to the review, and a
 * single answer changed from the review. Both keep a step and the answers in one state object,
 * change it through withAnswers and draw it with WizardPage. The functions in wizard/steps and
 * wizard/edit choose the next step.
 */
import { useRef, useState } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, goBackPast, push } from '@/managers/navigation';
import { usePageKey, useParams, useRouteName } from '@/managers/useParams';
import { givenExam, listOf, startDraft } from './draft';
import { goHome, leavesToHome } from './leaving';
import { OpenerPicture } from './OpenerPicture';
import { useOwnProfile } from './useOwnProfile';
import { type Answers, answersOf, draftOf, startingAnswers } from './wizard/answers';
import { continueEdit, startEdit } from './wizard/edit';
import { logTap } from './wizard/question';
import { goNextPage, goPreviousPage, type Run, withProfileLevel } from './wizard/steps';
import { WizardPage } from './wizard/WizardPage';

/**
 * Returns a new object and leaves the old one untouched. NewCase relies on this to notice that the
 * student has begun.
 */
const withAnswers = <State extends { answers: Answers }>(state: State, changes: Partial<Answers>): State => ({
  ...state,
  answers: { ...state.answers, ...changes },
});

/** Creates a case, one question at a time. */
const NewCase = () => {
  const params = useParams<'CreateCaseV2'>();
  const go_back_key = usePageKey();
  const [run, setRun] = useState<Run>(() => ({
    step: 'subjects',
    dropped: [],
    answers: startingAnswers(params, givenExam(params)),
  }));
  // Keeps the very first run. Each change makes a new object, so "held !== start.current" tells
  // whether anything has happened before the profile arrives.
  const start = useRef(run);
  useOwnProfile('once', ({ Year, Sex }) =>
    setRun((held) => {
      const levelled = withProfileLevel(held, listOf(Year)[0] ?? '', params, held !== start.current);
      // A sex the student has already chosen stays, and the profile only fills an empty one.
      return withAnswers(levelled, { studentSex: held.answers.studentSex || (Sex ?? '') });
    }),
  );

  const change = (changes: Partial<Answers>) => setRun((held) => withAnswers(held, changes));
  const send = () => {
    AnalyticsManager.logEvent('C_Student_CreateCase_Preview');
    logTap('Preview');
    startDraft(draftOf(run.answers, params));
    push('ConfirmCaseV2', {
      go_back_key,
      source: params.source ?? '',
      // Takes over what was edited on the review, so that the wizard doesn't return to older
      // answers.
      callback: (record) => change(answersOf(record)),
    });
  };
  // change stores an answer and stays on the step. answer stores and advances in one update, so
  // goNextPage already sees the new answer. The first step has no onBack.
  return (
    <>
      <WizardPage
        step={run.step}
        answers={run.answers}
        change={change}
        answer={(changes) => setRun((held) => goNextPage(withAnswers(held, changes)))}
        isShowSubmitButton={params.isShowSubmitButton}
        onBack={run.step === 'subjects' ? undefined : () => setRun(goPreviousPage(run, params))}
        onLeave={leavesToHome(params) ? goHome : goBack}
        onSend={send}
      />
      <OpenerPicture imageUrl={params.imageUrl} />
    </>
  );
};

/** Asks one question of the review page again. */
const ChangedAnswer = () => {
  const { type, data, callback } = useParams<'ConfirmCaseEdit'>();
  const pageKey = usePageKey();
  const [edit, setEdit] = useState(() => startEdit(type, data));
  // An edit may need a further question: continueEdit then returns a step and the page stays.
  // Otherwise its changes are laid over the data the review sent, passed to the callback, and the
  // page closes.
  const answer = (changes: Partial<Answers>) => {
    logTap('ConfirmBack');
    const answered = withAnswers(edit, changes);
    const outcome = continueEdit(type, answered, data);
    if ('step' in outcome) return setEdit({ ...answered, step: outcome.step });
    setEdit(answered);
    callback?.({ ...data, ...outcome.changes });
    goBackPast(pageKey);
  };
  // Here onSend adds nothing new and submits the answers already stored by change.
  return (
    <WizardPage
      step={edit.step}
      answers={edit.answers}
      change={(changes) => setEdit((held) => withAnswers(held, changes))}
      answer={answer}
      editedPlace={data.TutorialMode1}
      onBack={goBack}
      onLeave={goHome}
      onSend={() => answer({})}
    />
  );
};

/**
 * The two flows are separate components because each calls its own hooks.
 */
export const CreateCaseV2 = () => (useRouteName() === 'ConfirmCaseEdit' ? <ChangedAnswer /> : <NewCase />);
