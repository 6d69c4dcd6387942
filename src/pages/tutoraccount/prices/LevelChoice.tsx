/*
 * Lets a tutor pick several teaching levels in a bottom sheet and remove them again as chips. The
 * chosen levels belong to the parent: both ways of editing hand a complete new list to `onChange`,
 * and nothing is kept here.
 */
import { useRef } from 'react';
import { RemovableChips } from '@/components/fields/RemovableChips';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { without } from '@/tools/lists';
import { ChoiceSection } from '../controls';

interface LevelChoiceProps {
  levels: readonly string[];
  /** The levels to choose from; by default, all. */
  offered?: readonly string[];
  /**
   * Logged when the selector is opened, not when a choice is made. Without it, nothing is logged.
   */
  event?: string;
  onChange: (levels: readonly string[]) => void;
}

export const LevelChoice = ({ levels, offered, event, onChange }: LevelChoiceProps) => {
  const selector = useRef<ModalBottomSelectorHandle>(null);
  const title = t('Tab4_Tutor.TutorPositionFileView.targetLevel');
  // Limits both the options in the sheet and what counts as filled. If 'primary' alone is offered
  // and the tutor holds only 'f1-f3', that chip still shows and can be removed, but the section
  // isn't marked as filled.
  const isOffered = (id: string) => !offered || offered.includes(id);
  const choose = () => {
    if (event) AnalyticsManager.logEvent(event);
    // The current levels go in as the starting value, and `onChange` directly receives what the
    // sheet returns.
    selector.current?.openModal({
      title: t('General.pleaseSelect') + title,
      data: PreLoadDataManager.getTeachStudentLevelData().filter(({ id }) => isOffered(id)),
      value: levels,
      setValue: onChange,
    });
  };
  return (
    <ChoiceSection
      title={title}
      hasChoice={levels.length > 0}
      isFilled={levels.some(isOffered)}
      onPress={choose}
    >
      <RemovableChips
        items={levels}
        nameOf={(level) => PreLoadDataManager.getTeachStudentLevelData(level)}
        onRemove={(level) => onChange(without(levels, level))}
      />
      <ModalBottomSelector ref={selector} isMultiSelect />
    </ChoiceSection>
  );
};
