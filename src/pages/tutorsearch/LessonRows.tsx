/*
 * Provides the rows from which a sheet about lessons is built. One kind shows its options side by
 * side, another shows the present value and leaves the choosing to its `onPress`, and the level
 * row joins the latter to a bottom selector. The rows keep no chosen value themselves: it comes in
 * as a prop and goes out through a callback.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { IconName } from '@/img/icons';

/** The rows of a sheet in which a student chooses the kind of lessons. */
export const LessonRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>{children}</View>
);

/**
 * `Id` ties the options, the value and the callback together, so a caller with a narrow type of
 * ids gets that type back in `onPress`.
 */
interface SegmentRowProps<Id extends string | number> {
  label: string;
  data: readonly ReferenceItem<Id>[];
  value: Id;
  onPress: (id: Id) => void;
  /**
   * False is allowed so that a caller can write a condition and a text joined by `&&`.
   */
  remark?: string | false;
}

/**
 * `choice` collects the options, the value and the callback, which go on to the buttons untouched.
 */
export const SegmentRow = <Id extends string | number>({ label, remark, ...choice }: SegmentRowProps<Id>) => (
  <View style={styles.segments}>
    <ButtonsRow size={Sizes.T5} color={Colors.ContentGray}>
      {label}
    </ButtonsRow>
    <ButtonsSelectRow {...choice} containerStyle={styles.wide} />
    {remark ? (
      <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
        {remark}
      </ButtonsRow>
    ) : null}
  </View>
);

interface ChoiceRowProps {
  label: string;
  /**
   * An empty text counts like an absent one: both show the placeholder, in the lighter colour.
   */
  value?: string;
  placeholder?: string;
  error?: string | false;
  endIcon?: IconName;
  onPress: () => void;
}

/**
 * The error is drawn below the row and has the alert role, so that assistive technology can
 * announce it when it appears.
 */
export const ChoiceRow = ({
  label,
  value,
  placeholder = t('Case.pleaseselect'),
  error,
  endIcon,
  onPress,
}: ChoiceRowProps) => (
  <View>
    <LabelValueRow
      label={label}
      value={value || placeholder}
      valueColor={value ? Colors.DarkGray : Colors.LightGray}
      endIcon={endIcon}
      style={styles.choice}
      onPress={onPress}
    />
    {error ? (
      <ButtonsRow role="alert" size={Sizes.T7} color={Colors.NotificationRed}>
        {error}
      </ButtonsRow>
    ) : null}
  </View>
);

interface LevelRowProps {
  levels: readonly ReferenceItem[];
  /**
   * The id of a level, which is looked up for its name before it is shown.
   */
  level?: string;
  /**
   * Set once the student tried to go on without a level. The error also needs the level to be
   * empty, so a chosen level hides it even while this is still true.
   */
  isMissed: boolean;
  onChange: (level: string) => void;
}

/**
 * With no level the lookup is skipped and the row falls back to its placeholder. The options are
 * handed over at the press, so the selector opens with the levels of the latest render.
 */
export const LevelRow = ({ levels, level, isMissed, onChange }: LevelRowProps) => {
  // The selector is rendered next to the row and opened by a call through this ref.
  const selector = useRef<ModalBottomSelectorHandle>(null);
  return (
    <>
      <ChoiceRow
        label={t('Case.grade2')}
        value={level && PreLoadDataManager.getStudentLevel(level)}
        error={isMissed && !level && t('TutorInfo.level_err')}
        onPress={() =>
          selector.current?.openModal({ title: t('Case.selectgrade2'), data: levels, setValue: onChange })
        }
      />
      <ModalBottomSelector ref={selector} />
    </>
  );
};

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 24, paddingTop: 6, paddingBottom: 20 },
  segments: { paddingVertical: 12, gap: 10 },
  wide: { width: '100%' },
  choice: { minHeight: 52 },
});
