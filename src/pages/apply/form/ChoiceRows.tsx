/*
 * Draws the form's rows of choices: subjects, teaching materials and salary. Each reads the
 * current state from `form.application` and reports a tap or slide back to `form`, holding no
 * state of its own. The salary and materials come through the helpers of `./application`, which
 * combine the draft with other sources. `RowLabel` and `formRow` also serve the text rows, so a
 * change to them shows there too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Chip, Chips } from '@/components/fields/Chips';
import { SliderRow } from '@/components/fields/SliderRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { lowestFee } from '@/marketplace/case/caseRules';
import { subjectNames } from '@/marketplace/case/caseTexts';
import { MATERIALS, provides, replyOf } from './application';
import type { ApplicationForm } from './useApplication';

const text = textsOf('Tab2_Tutor.TutorApplyCase');

/**
 * The slider's upper end, unless the case's lowest fee is higher still.
 */
const HIGHEST_SALARY = 1000;
const MATERIAL_NAMES = { notes: 'note', exercise: 'exercise', pp: 'paper' } as const;

export const RowLabel = ({ children }: { children: string }) => (
  <ButtonsRow size={Sizes.T5} color={Colors.Matterhorn}>
    {children}
  </ButtonsRow>
);

const ChipsRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={[formRow.line, formRow.divided]}>
    <RowLabel>{label}</RowLabel>
    <Chips style={formRow.end}>{children}</Chips>
  </View>
);

export const SubjectRow = ({ form: { application, toggleSubject } }: { form: ApplicationForm }) => {
  const { record, draft } = application;
  // Runs parallel to `record.Subject`: the name at a place belongs to the subject at that place.
  const names = subjectNames(record);
  // Only a case with exactly two subjects shows this row. With one there is nothing to choose.
  if (record.Subject?.length !== 2) return null;
  return (
    <ChipsRow label={text('subject')}>
      {record.Subject.map((subject, place) => (
        <Chip
          key={subject}
          label={names[place] ?? ''}
          isSelected={draft.subjects[subject]}
          onPress={() => toggleSubject(subject)}
        />
      ))}
    </ChipsRow>
  );
};

export const ProvideRow = ({ form }: { form: ApplicationForm }) => (
  <ChipsRow label={text('canprovide')}>
    {MATERIALS.map((material) => (
      <Chip
        key={material}
        label={text(MATERIAL_NAMES[material])}
        isSelected={provides(form.application, material)}
        onPress={() => form.toggleMaterial(material)}
      />
    ))}
  </ChipsRow>
);

export const SalaryBlock = ({
  form,
  onClickPriceReminder,
}: {
  form: ApplicationForm;
  onClickPriceReminder: () => void;
}) => {
  // The slider starts here, or at 0 without a lowest fee. A lowest fee of 200 gives a range of 200
  // to 1000; with 1200 both ends are 1200, whereas a fixed upper end of 1000 would lie below the
  // lower one.
  const lowest = lowestFee(form.application.record) ?? 0;
  // The figure shown is the one the reply carries. While it is undefined, the row shows a bare `$`
  // and the slider stands at `lowest`.
  const { RequestSalary } = replyOf(form.application);
  return (
    <View style={formRow.divided}>
      <View style={[formRow.line, styles.salary]}>
        <RowLabel>{text('salary')}</RowLabel>
        <Buttons aria-label={text('aboutSalary')} hitSlop={13} onPress={onClickPriceReminder}>
          <Icon name="btn_info_blue_green" size={18} />
        </Buttons>
        <ButtonsRow bold size={Sizes.T1} color={Colors.Logo} textAlign="right" viewStyles={formRow.end}>
          {`$${RequestSalary ?? ''}`}
        </ButtonsRow>
      </View>
      <SliderRow
        aria-label={text('salary')}
        minimumValue={lowest}
        maximumValue={Math.max(lowest, HIGHEST_SALARY)}
        step={10}
        value={RequestSalary ?? lowest}
        onValueChange={form.setSalary}
      />
    </View>
  );
};

export const formRow = StyleSheet.create({
  line: { minHeight: 54, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 8 },
  divided: { borderBottomWidth: 1, borderColor: Colors.superLightGray },
  end: { flex: 1, justifyContent: 'flex-end' },
});

/**
 * Comes after `formRow.line` in the style array, so it overrides that height and bottom padding
 * and brings the slider closer.
 */
const styles = StyleSheet.create({ salary: { minHeight: 42, paddingBottom: 0 } });
