import type { RefAttributes } from 'react';
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native';
import { SheetField } from '@/components/sheets/SheetField';

/** A line to type in, as wide as its place. */
export const AnswerField = (field: TextInputProps & RefAttributes<TextInput>) => (
  <SheetField {...field} style={styles.field} />
);

const styles = StyleSheet.create({ field: { width: '100%', marginHorizontal: 0 } });
