import type { RefAttributes } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
import type { TextFieldHandle } from '@/components/fields/TextField';
import { SheetField } from '@/components/sheets/SheetField';

/** A line to type in, as wide as its container. */
export const AnswerField = (field: TextInputProps & RefAttributes<TextFieldHandle>) => (
  <SheetField {...field} style={styles.field} />
);

const styles = StyleSheet.create({ field: { width: '100%', marginHorizontal: 0 } });
