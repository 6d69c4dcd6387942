/*
 * Shows a page on which the user picks instruments or languages, one or several at a time. Two
 * thin components supply the rows and the key of an error text, and one shared picker does the
 * rest. The parent drives it through a ref: opening copies the given value into the picker's own
 * state, and each tap or typed language passes through the rules to `take`, which updates that
 * state and reports the choice at once. So confirming only hides the page, while cancelling has to
 * report the earlier value.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import { getRelativelyWidth } from '@/tools/layout';
import { Alerts, type AlertsHandle } from '../dialogs/Alerts';
import { Sizes } from '../Sizes';
import { SheetWord } from '../sheets/Sheet';
import { PickerPage } from './PickerPage';
import { PickerSections } from './PickerSections';
import type { PickerOutcome } from './picker';
import { type SkillLimits, tapSkill, typeLanguage } from './skillRules';
import { OTHER } from './subjectRules';

interface Opening<Value> extends SkillLimits {
  title?: string;
  value?: Readonly<Value>;
  /** Passed to `setValue` when the user cancels. Without it all changes stay. */
  preValue?: Value;
  /** Called after each tap with the whole choice. */
  setValue?: (value: Value) => void;
}

/** Options for choosing several ids or only one; then "" means none. */
export type SkillPickerOptions =
  (Opening<string[]> & { isMultiSelect: true }) | (Opening<string> & { isMultiSelect?: false });

export interface SkillPickerHandle {
  openModal(options: SkillPickerOptions): void;
  /**
   * Cancels: reports `preValue` if there is one, then hides the page.
   */
  closeModal(): void;
  confirmed(): void;
}

export interface SkillPickerProps {
  isHideCancel?: boolean;
  isHideConfirm?: boolean;
  ref: Ref<SkillPickerHandle>;
}

interface SkillTable {
  groups: readonly { title: string; rows: readonly ReferenceItem[] }[];
  repeatError: TranslationKey;
  /** Lets the user type a language. */
  showOther?: boolean;
}

const INSTRUMENT_GROUPS = [
  ['western', 'MusicView.west'],
  ['eastern', 'MusicView.east'],
  ['other', 'MusicView.other'],
] as const;

export const ModalMusicList = (props: SkillPickerProps) => (
  <SkillPicker
    {...props}
    repeatError="MusicView.repeatErr"
    groups={INSTRUMENT_GROUPS.map(([type, title]) => ({
      title: t(title),
      rows: PreLoadDataManager.musicInstrument.filter((row) => row.type === type),
    }))}
  />
);

export const ModalLanguageList = (props: SkillPickerProps & Pick<SkillTable, 'showOther'>) => (
  <SkillPicker
    {...props}
    repeatError="LanguageView.repeatErr"
    groups={[{ title: t('LanguageView.Language'), rows: PreLoadDataManager.getLanguageData() }]}
  />
);

const SkillPicker = ({
  groups,
  repeatError,
  showOther,
  isHideCancel,
  isHideConfirm,
  ref,
}: SkillPickerProps & SkillTable) => {
  const [isOpen, setIsOpen] = useState(false);
  const [options, setOptions] = useState<SkillPickerOptions>({});
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [remark, setRemark] = useState<string>();
  const toast = useRef<AlertsHandle>(null);

  // A typed language is kept in the same list as the ids, so whatever matches no row counts as
  // typed.
  const isTyped = (id: string) => !groups.some(({ rows }) => rows.some((row) => row.id === id));
  // With a single choice, an empty list is reported as "".
  const report = (choice: readonly string[]) =>
    options.isMultiSelect ? options.setValue?.([...choice]) : options.setValue?.(choice[0] ?? '');
  const take = (outcome: PickerOutcome<readonly string[]>) => {
    if (outcome.toast) toast.current?.startAlert(outcome.toast);
    // With a single choice, an outcome with a toast is dropped whole: neither the state nor the
    // parent changes. With several, the state that comes with the toast is still taken and
    // reported.
    if (outcome.toast && !options.isMultiSelect) return;
    setChosen(outcome.state);
    // If no typed language is left, the last one stays as the button's label, though no longer
    // selected.
    setRemark(outcome.state.find(isTyped) ?? remark);
    report(outcome.state);
  };
  const confirmed = () => setIsOpen(false);
  const closeModal = () => {
    // Compared with undefined, so that an earlier value of "" is reported too. `flat` lets one id
    // and a list take the same path.
    if (options.preValue !== undefined) report([options.preValue].flat());
    setIsOpen(false);
  };
  // Rebuilt at each render because there is no dependency list; a fixed handle would keep a
  // `closeModal` that sees the first, empty options.
  useImperativeHandle(ref, () => ({
    openModal(opening) {
      // Turns each form of value into a list without blanks: undefined and "" give [], "a" gives
      // ["a"].
      const start = [opening.value ?? []].flat().filter(Boolean);
      setOptions(opening);
      setChosen(start);
      setRemark(start.find(isTyped));
      setIsOpen(true);
    },
    closeModal,
    confirmed,
  }));

  const other = { id: OTHER, label: remark ?? t('LanguageView.other'), selected: chosen.some(isTyped) };
  const sections = groups.map(({ title, rows }) => ({
    title,
    buttons: [
      ...rows.map(({ id, name }) => ({ id, label: name, selected: chosen.includes(id) })),
      ...(showOther ? [other] : []),
    ],
  }));
  return (
    <PickerPage
      isVisible={isOpen}
      cancel={closeModal}
      title={options.title}
      left={!isHideCancel && <SheetWord text={t('General.cancel')} onPress={closeModal} />}
      right={!isHideConfirm && <SheetWord text={t('General.done')} onPress={confirmed} />}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <PickerSections
          sections={sections}
          role={options.isMultiSelect ? 'checkbox' : 'radio'}
          typedTitle={t('LanguageView.otherLan')}
          onPress={(id) => take(tapSkill(chosen, id, options, repeatError))}
          onType={(text) => take(typeLanguage(chosen, text))}
        />
      </ScrollView>
      <Alerts ref={toast} />
    </PickerPage>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft), paddingBottom: 60 },
});
