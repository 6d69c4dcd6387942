import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import type { SomeCase } from '@/marketplace/case/caseRules';
import { lengthText } from '@/marketplace/case/caseTexts';
import { getRelativelyWidth } from '@/tools/layout';

interface SettingRowProps {
  label: string;
  /** Without a value, the row asks the user to choose one. */
  value?: ReactNode;
  onPress?: () => void;
}

export const feeValue = (price?: number): string | undefined => (price ? `$${price}` : undefined);

/** The length of a lesson, in the unit that the case uses. */
export const lengthValue = (record: SomeCase, HourPerLesson: number): string | undefined =>
  HourPerLesson ? lengthText({ ...record, HourPerLesson }) : undefined;

/** One term of an arrangement. A tap opens its editor. */
export const SettingRow = ({ label, value, onPress }: SettingRowProps) => (
  <LabelValueRow
    label={label}
    value={value ?? t('ModalConfirmCase.choose')}
    valueColor={value ? Colors.Logo : Colors.TagGrey}
    hasDivider={Boolean(onPress)}
    onPress={onPress}
    style={styles.row}
  />
);

const styles = StyleSheet.create({ row: { marginHorizontal: getRelativelyWidth(Sizes.paddingLeft) } });
