/*
 * Checks the picker that shows subjects, exams, instruments and languages on one page. Taps and
 * typed subjects are run from a given state, and the whole outcome is compared: the new state, a
 * toast, or the list to open next. The last test checks which sections the options add or remove.
 */
import { describe, expect, it } from 'vitest';
import {
  type SinglePageOptions,
  type SinglePageOutcome,
  singlePageSections,
  tapSinglePage,
  typeSinglePage,
} from './singlePageRules';

const INSTRUMENT_ALONE = '樂器不能與其他科目同時選擇';
const TWO_AT_MOST = '最多可選擇2個科目';

describe('choosing subjects on one page', () => {
  // The limit has two sources. With `selectedLength` 2 the page counts as full, so an empty choice
  // is refused under a maximum of 2; without a maximum the same length refuses nothing.
  it.each<[string, string[], string, SinglePageOptions | undefined, Partial<SinglePageOutcome>]>([
    [
      'drops empty texts when adding',
      ['', 'math'],
      'bafs',
      undefined,
      { state: { subjects: ['math', 'bafs'] } },
    ],
    [
      'removes the papers of a subject with it',
      ['english_overall', 'english_reading', 'chinese_reading'],
      'english_overall',
      undefined,
      { state: { subjects: ['chinese_reading'] } },
    ],
    ['refuses beyond the limit', ['math', 'bafs'], 'tl', { maximumValue: 2 }, { toast: TWO_AT_MOST }],
    [
      'counts what the screen holds',
      [],
      'math',
      { maximumValue: 2, selectedLength: 2 },
      { toast: TWO_AT_MOST },
    ],
    ['has no limit unless asked', [], 'math', { selectedLength: 2 }, { state: { subjects: ['math'] } }],
    [
      'refuses another exam system',
      [],
      'math',
      { examType: 'IB', prevExamType: 'IGCSE', selectedLength: 1 },
      { toast: '不能同時選擇不同類別的科目，請先取消已選科目' },
    ],
    [
      'refuses a subject beside an instrument',
      ['instrument'],
      'math',
      undefined,
      { toast: INSTRUMENT_ALONE },
    ],
    [
      'refuses an instrument beside a subject',
      ['math'],
      'instrument',
      undefined,
      { toast: INSTRUMENT_ALONE },
    ],
    ['lets the instrument be changed', ['instrument'], 'instrument', undefined, { opens: 'instrument' }],
    ['opens the list of an exam', ['math'], 'GCEAL', undefined, { opens: 'GCEAL' }],
    ['toggles other without a text', ['other'], 'other', undefined, { state: { subjects: [] } }],
  ])('%s', (_, subjects, tapped, options, expected) => {
    const state = { subjects };
    // `expected` overrides `state` only where a case names a new one. Cases with just a toast or
    // `opens` therefore also prove that the choice stayed as it was.
    expect(tapSinglePage(state, tapped, options)).toEqual({ state, ...expected });
  });

  // Each case starts with an old text. Correcting it adds no subject, so two subjects under a
  // limit of 2 are no obstacle. At the limit a new text is stored although `other` isn't added,
  // and an empty one drops the text along with the subject.
  it.each<[string, string[], string, SinglePageOutcome]>([
    ['adds it', ['math'], '編 程', { state: { subjects: ['math', 'other'], otherText: '編程' } }],
    ['corrects it', ['other', 'math'], '劍擊', { state: { subjects: ['other', 'math'], otherText: '劍擊' } }],
    ['removes it when empty', ['other'], ' ', { state: { subjects: [] }, toast: '請填寫科目名稱' }],
    [
      'keeps the text at the limit',
      ['math', 'bafs'],
      '編程',
      { state: { subjects: ['math', 'bafs'], otherText: '編程' }, toast: TWO_AT_MOST },
    ],
  ])('with a typed subject: %s', (_, subjects, typed, expected) => {
    expect(typeSinglePage({ subjects, otherText: '舊' }, typed, { maximumValue: 2 })).toEqual(expected);
  });

  it('shows the sections that a screen asks for, in the order of the page', () => {
    // The rows are in reverse of the page order, so the titles come out right only if the section
    // table decides the order.
    const rows = [
      { id: 'tl', type: 'other', shortName: 'TL' },
      { id: 'law', type: 'arts', shortName: '法律' },
      { id: 'math', type: 'core', shortName: '數學' },
    ];
    const titles = (options: SinglePageOptions) =>
      singlePageSections({ subjects: ['math'] }, rows, options).map((section) => section.title);
    expect(titles({ isShowInternational: true, isShowMusic: true, isShowLanguage: true })).toEqual([
      '核心科目',
      '國際課程',
      '人文學科',
      '樂器',
      '會話',
      '其他',
    ]);
    // `noOther` wins over `isOther`: it filters by type after the typed button was added, so that
    // button and `tl` both go.
    expect(titles({ noOther: true, isOther: true })).toEqual(['核心科目', '人文學科']);
  });
});
