import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { getRelativelyHeight } from '@/tools/layout';
import { ChoiceFace, ChoiceGrid, type ChoiceGridProps } from '../fields/ChoiceGrid';
import { ModalTextInputs } from '../sheets/ModalTextInputs';
import { ButtonsRow } from '../text/ButtonsRow';
import type { PickerButton, PickerSection } from './picker';
import { OTHER } from './subjectRules';

const MAX_TYPED = 10;
const TITLE_SPACE = getRelativelyHeight(15);

/** The title of a section. `right` is shown at the right end of its line. */
export const SectionTitle = ({ title, right }: { title: string; right?: ReactNode }) => (
  <View style={styles.title}>
    <ButtonsRow color={Colors.RegularGray}>{title}</ButtonsRow>
    {right}
  </View>
);

interface TypedChoiceProps {
  button: PickerButton;
  title?: string;
  onType: (text: string) => void;
}

/** A choice for which the user types a subject. The field is empty at each opening. */
const TypedChoice = ({ button, title = t('SubjectView.other'), onType }: TypedChoiceProps) => (
  <ModalTextInputs
    title={title}
    placeholder={t('General.pleaseWrite')}
    autoCapitalize="none"
    maxLength={MAX_TYPED}
    setValue={onType}
    button={<ChoiceFace {...button} />}
  />
);

export interface PickerSectionsProps extends Pick<ChoiceGridProps, 'role'> {
  sections: readonly PickerSection[];
  onPress: (id: string) => void;
  /** Called with a typed subject. With it, the "other" button opens a text field. */
  onType?: (text: string) => void;
  /** The title of the sheet with that field. */
  typedTitle?: string;
  /** Shown at the right end of the first title. */
  firstRight?: ReactNode;
}

/** The sections of a picker, each with a title and its choices. */
export const PickerSections = ({
  sections,
  role,
  onPress,
  onType,
  typedTitle,
  firstRight,
}: PickerSectionsProps) =>
  sections.map(({ title, buttons }, index) => {
    const right = index === 0 && firstRight;
    const typed = onType && buttons.find(({ id }) => id === OTHER);
    return (
      <View key={title} role="group" aria-label={title}>
        {title || right ? <SectionTitle title={title} right={right} /> : <View style={styles.space} />}
        <ChoiceGrid
          role={role}
          choices={buttons.filter((button) => button !== typed)}
          onPress={({ id }) => onPress(id)}
        >
          {onType && typed && <TypedChoice button={typed} title={typedTitle} onType={onType} />}
        </ChoiceGrid>
      </View>
    );
  });

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: TITLE_SPACE,
  },
  space: { height: TITLE_SPACE },
});
