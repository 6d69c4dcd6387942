import { ruleText } from './RuleParts';

export interface MCQuestion {
  question: string;
  hints?: string;
  /** The numbered statements to which the options refer. */
  desp: string;
  options: Readonly<Record<string, string>>;
  /** The key of the right option. */
  ans: string;
}

/** The key of the option chosen for each question; undefined while it is unanswered. */
export type Answers = readonly (string | undefined)[];

/** The indexes of the wrong answers; undefined while a question is unanswered. */
export const checkAns = (
  questions: readonly Pick<MCQuestion, 'ans'>[],
  answers: Answers,
): number[] | undefined =>
  questions.every((_, place) => answers[place])
    ? questions.flatMap(({ ans }, place) => (answers[place] === ans ? [] : [place]))
    : undefined;

export const courseQuestions = (): MCQuestion[] => {
  const above = ruleText('mc_ans_abovecorrect');
  const rows = [
    [1, { A: '1', B: '1, 3', C: '2, 3, 4', D: above }, 'C'],
    [2, { A: '1, 4', B: '1, 2, 3', C: '2, 3', D: above }, 'D'],
    [3, { A: '1', B: '1, 2, 3', C: '2, 3, 4', D: above }, 'D'],
    [4, { A: '1, 3, 4', B: '1, 2, 3', C: '3, 4', D: ruleText('mc_ans_allcorrect') }, 'A'],
    [5, { A: '1', B: '2', C: '3', D: '4' }, 'A'],
  ] as const;
  return rows.map(([number, options, ans]) => ({
    question: ruleText(`mc${number}_question`),
    hints: number === 4 ? undefined : ruleText(`mc${number}_hints`),
    desp: ruleText(`mc${number}_desp`),
    options,
    ans,
  }));
};
