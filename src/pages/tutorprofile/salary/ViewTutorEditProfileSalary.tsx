/*
 * Edits which levels a tutor teaches and the price for each. The chosen levels decide which price
 * groups appear, and choosing levels rewrites the prices in the same edit, so the two stay in
 * step. Levels are corrected right after loading, before the form sees them. On saving,
 * `salaryChanges` compares the edited record with the loaded one.
 */
import { useRef } from 'react';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { loadTutorFields } from '@/marketplace/tutor/ownRecord';
import { PriceTable } from '@/marketplace/tutor/PriceTable';
import { LevelChips } from '@/marketplace/tutor/ProfileChips';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import {
  editorPriceGroups,
  getCorrectTeachYear,
  getFormattedPriceGroup,
  priceGroupLabel,
} from '@/marketplace/tutor/prices';
import { mapResult } from '@/net/results';
import { Action, Form, Note } from '../editor/Form';
import { labelsWhere } from '../editor/missing';
import { type EditorFormProps, type EditorTabProps, useEditorTab } from '../editor/useEditorTab';
import { salaryChanges, withLevels } from './salaryRules';

const text = textsOf('Tab4_Tutor.TutorPriceSettingPage');

/**
 * `mapResult` changes the loaded record only, and the prices pass through as they came. Correcting
 * here means the form starts from the corrected levels and doesn't take the correction for an edit
 * by the tutor.
 */
const loadSalary = async () =>
  mapResult(await loadTutorFields(['PriceSetting', 'Teach_student_level']), (tutor) => ({
    ...tutor,
    Teach_student_level: getCorrectTeachYear(tutor.Teach_student_level),
  }));

/** The levels that the tutor teaches, with their prices. */
export const ViewTutorEditProfileSalary = (props: EditorTabProps) => (
  <Loaded load={useLoad(loadSalary)}>{(loaded) => <SalaryForm {...props} loaded={loaded} />}</Loaded>
);

const SalaryForm = (props: EditorFormProps) => {
  const selector = useRef<ModalBottomSelectorHandle>(null);
  const title = t('Tab4_Tutor.TutorPositionFileView.targetLevel');
  // An absent list and an empty one both count as missing. The label is the section's own title,
  // so the message matches what is on the screen.
  const [tutor, edit] = useEditorTab(props, {
    findMissing: (record) => ({ missingInput: labelsWhere([!record.Teach_student_level?.length, title]) }),
    findChanges: salaryChanges,
  });
  const { Teach_student_level: levels = [], PriceSetting: prices = {} } = tutor;
  const chooseLevels = () =>
    selector.current?.openModal({
      title: `${t('General.pleaseSelect')}${title}`,
      data: PreLoadDataManager.getTeachStudentLevelData(),
      value: levels,
      // Levels and prices go into one edit. Changing the levels alone would leave prices of
      // dropped levels behind and new levels without one.
      setValue: (chosen) => edit(withLevels(tutor, chosen)),
    });

  return (
    <Form>
      <ProfileSection
        title={title}
        aside={
          <Action icon="icon_plus_blue_green" text={t('General.select')} of={title} onPress={chooseLevels} />
        }
      >
        <LevelChips levels={levels} />
      </ProfileSection>
      <ProfileSection title={text('requestSalary')}>
        <Note>{text('pricesetting_remark')}</Note>
      </ProfileSection>
      {editorPriceGroups(levels).map((group) => {
        const name = priceGroupLabel(group);
        // Formatting from an empty object ignores the group's present prices and yields the
        // suggested ones. Spread last, they replace this group's prices while the other groups
        // keep theirs.
        const suggest = () => edit({ PriceSetting: { ...prices, ...getFormattedPriceGroup({}, [group]) } });
        // The table shows one group but receives all prices. What it reports becomes the whole
        // `PriceSetting`, so it has to include the other groups' prices.
        return (
          <ProfileSection
            key={group.id}
            title={name}
            aside={
              <Action icon="icon_money_green" text={text('suggested_price')} of={name} onPress={suggest} />
            }
          >
            <PriceTable
              isUntitled
              groups={[group]}
              prices={prices}
              onChange={(PriceSetting) => edit({ PriceSetting })}
            />
          </ProfileSection>
        );
      })}
      <ModalBottomSelector ref={selector} isMultiSelect />
    </Form>
  );
};
