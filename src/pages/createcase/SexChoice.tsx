import { StyleSheet, View } from 'react-native';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';

interface SexChoiceProps {
  sex: string;
  /** Called at every touch, with the sex that is marked then. */
  onSex: (sex: string) => void;
}

/** The sex of the student. */
export const SexChoice = ({ sex, onSex }: SexChoiceProps) => (
  <View
    style={styles.selector}
    // The selector keeps a tap on its marked option to itself, but that is a choice too.
    onStartShouldSetResponderCapture={() => {
      onSex(sex);
      return false;
    }}
  >
    <ButtonsSelectRow data={PreLoadDataManager.getSexTutorList()} value={sex} onPress={onSex} />
  </View>
);

const styles = StyleSheet.create({ selector: { width: 140, maxWidth: '100%' } });
