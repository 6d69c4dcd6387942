import { StyleSheet, View } from 'react-native';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

interface SexChoiceProps {
  sex: string;
  /** Called at every touch, with the sex that is selected at that moment. */
  onSex: (sex: string) => void;
}

/** Selects the student's sex. */
export const SexChoice = ({ sex, onSex }: SexChoiceProps) => (
  <View
    style={styles.selector}
    // The selector ignores a tap on the option that is already selected, but such a tap is a choice too.
    onStartShouldSetResponderCapture={() => {
      onSex(sex);
      return false;
    }}
  >
    <ButtonsSelectRow data={PreLoadDataManager.getSexTutorList()} value={sex} onPress={onSex} />
  </View>
);

const styles = StyleSheet.create({ selector: { width: 140, maxWidth: '100%' } });
