/*
 * Collects the kind of lessons, the mode, the group size and the student's level in a sheet, then
 * passes them on with the price they lead to. The level starts as a proposal from the route and is
 * replaced by the student's own choice. The price in the bar is worked out again on each render,
 * while the price that goes to `confirm` is computed at the press, once there is a level.
 */
import { useRef, useState } from 'react';
import { ModalSlider, type ModalSliderHandle } from '@/components/pickers/ModalSlider';
import { SUBJECT_TABS } from '@/components/pickers/subjectRules';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { LessonMode } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import type { TutorRecord } from '@/net/records';
import { ChoiceRow, LessonRows, LevelRow, SegmentRow } from '../LessonRows';
import { kindOfLevel, levelsOf, type SubjectKind } from '../subjectKinds';
import { Bar, BarButton, StartingPrice } from './Bar';
import { type ContactChoice, offeredPrice, proposedLevel, shownPrice } from './contactRules';

/**
 * The slider's range, whose lower end is also the size a group starts with.
 */
const GROUP_SIZES = { minimumValue: 2, maximumValue: 7, step: 1 };

interface ModalTutorInfoSalaryProps {
  isVisible: boolean;
  data: TutorRecord;
  params: TutorInfoParams;
  cancel: () => void;
  /**
   * Called only when a level is set.
   */
  confirm: (choice: ContactChoice) => void;
}

/** Asks a student what lessons this tutor should give. The choices stay when the sheet closes. */
export const ModalTutorInfoSalary = ({
  isVisible,
  data,
  params,
  cancel,
  confirm,
}: ModalTutorInfoSalaryProps) => {
  const { subject, musicMode, languageMode } = params;
  const slider = useRef<ModalSliderHandle>(null);
  // Undefined until the student chooses something. Until then kind and level are derived from the
  // route, so they follow it without being copied into state.
  const [chosen, setChosen] = useState<{ kind: SubjectKind; level?: string }>();
  const proposed = proposedLevel(params);
  // `chosen` replaces the proposal as a whole. After a switch of kind it has no level, and the
  // proposed level does not come back, since it may belong to another kind.
  const { kind, level } = chosen ?? { kind: kindOfLevel(proposed), level: proposed };
  const [mode2, setMode2] = useState<number>(LessonMode.oneToOne);
  // Kept when the student switches away from a group, so the size is still there on return. It is
  // passed to `confirm` in either mode and is 2 if never changed.
  const [mode3, setMode3] = useState(GROUP_SIZES.minimumValue);
  const [isLevelError, setIsLevelError] = useState(false);
  const isGroup = mode2 === LessonMode.group;

  const askGroupSize = () => slider.current?.openModal({ ...GROUP_SIZES, value: mode3 });
  // Choosing a group opens the slider at once. The test uses `next`, because `mode2` still holds
  // the old mode during this call.
  const chooseMode = (next: number) => {
    setMode2(next);
    if (next === LessonMode.group) askGroupSize();
  };
  // Without a level the press marks the level row and stops there; the sheet stays open for the
  // choice.
  const contact = () => {
    setIsLevelError(!level);
    if (level)
      confirm({
        tutorialMode2: mode2,
        tutorialMode3: mode3,
        studentLevel: level,
        defaultPrice: offeredPrice(data, params, level, isGroup),
      });
  };

  // The kind of exam is asked only when the route brings no subject. For the levels, the music
  // mode comes before the language mode, and the chosen kind counts when neither is set.
  return (
    <Sheet
      isVisible={isVisible}
      cancel={cancel}
      title={t('TutorInfo.tutor_Price')}
      left={<SheetWord text={t('General.cancel')} onPress={cancel} />}
    >
      <LessonRows>
        {!subject?.length && (
          <SegmentRow
            label={t('StudentSexPage.examType')}
            data={SUBJECT_TABS}
            value={kind}
            onPress={(next) => setChosen({ kind: next })}
          />
        )}
        <SegmentRow
          label={t('Case.tutorialmode')}
          data={PreLoadDataManager.getTutorialModelTwo()}
          value={mode2}
          remark={isGroup && t('TutorInfo.tutorialmode_remark')}
          onPress={chooseMode}
        />
        {isGroup && (
          <ChoiceRow
            label={t('Case.groupSize')}
            value={`${mode3}${t('Case.groupppl')}`}
            onPress={askGroupSize}
          />
        )}
        <LevelRow
          levels={levelsOf(musicMode ? 'instrument' : languageMode ? 'language' : kind)}
          level={level}
          isMissed={isLevelError}
          onChange={(next) => {
            setIsLevelError(false);
            // The kind is stored along with the level, since `chosen` overrides both. This also
            // fixes a kind that so far was just derived from the proposal.
            setChosen({ kind, level: next });
          }}
        />
      </LessonRows>
      <Bar>
        <StartingPrice price={shownPrice(data, params, level)} vacancy={data.TeachingVacancy} />
        <BarButton text={t('TutorInfo.contactTutor')} onPress={contact} />
      </Bar>
      <ModalSlider
        ref={slider}
        isHideCancel
        title={t('Case.self2')}
        prefix={t('Case.num')}
        suffix={t('Case.ppl')}
        setValue={setMode3}
      />
    </Sheet>
  );
};
