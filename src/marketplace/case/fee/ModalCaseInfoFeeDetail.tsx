/*
 * Shows a tutor the explanation of the platform's fee that fits the kind of case. `Fees` chooses
 * between the table of fixed charges, the table for courses, the fee for manual cases and the
 * older fees. The outer component supplies the layer and decides whether it has a title.
 */
import { StyleSheet, View } from 'react-native';
import { PageLayer } from '@/components/layers/PageLayer';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { CourseChargeTable } from '@/marketplace/money/TutorCourseChargeDetailView';
import { TutorFixedPriceDetailView } from '@/marketplace/money/TutorFixedPriceDetailView';
import { isFixedCharge, isGroupCase, isManualCase, isShortTermCourse, type SomeCase } from '../caseRules';
import { getChargeLevel } from './caseCharge';
import { OlderFees } from './OlderFees';

export interface ModalCaseInfoFeeDetailProps {
  modalVisible: boolean;
  data: SomeCase;
  cancel?: () => void;
}

/** Explains the platform's fee for one case to a tutor. */
export const ModalCaseInfoFeeDetail = ({ modalVisible, data, cancel }: ModalCaseInfoFeeDetailProps) => {
  const name = t('ModalCaseInfoFeeDetail.feeplatform');
  // `OlderFees` draws this same name as its own heading, so a title here would show it twice.
  // These three checks must cover the same kinds that `Fees` handles before it falls back to
  // `OlderFees`.
  const hasTitle = isFixedCharge(data) || isManualCase(data) || isShortTermCourse(data);
  return (
    <PageLayer isVisible={modalVisible} title={hasTitle ? name : undefined} label={name} onClose={cancel}>
      <Fees data={data} />
    </PageLayer>
  );
};

const Fees = ({ data }: { data: SomeCase }) => {
  // The first match wins: a fixed charge comes before a course, and a course before a manual case.
  if (isFixedCharge(data))
    return (
      <TutorFixedPriceDetailView
        selectedLevel={getChargeLevel(data)}
        selectedTag={isGroupCase(data) ? 1 : 0}
      />
    );
  if (isShortTermCourse(data)) return <CourseChargeTable />;
  return isManualCase(data) ? <TwoLessonsFee /> : <OlderFees data={data} />;
};

const TwoLessonsFee = () => (
  <View style={styles.answer}>
    <ButtonsRow role="heading" bold color={Colors.DarkGray} tx="TutorFixedPriceDetailView.feeWhen" />
    <Text style={styles.text}>{t('ModalCaseInfoFeeDetail.twoLessons')}</Text>
  </View>
);

const styles = StyleSheet.create({
  answer: { gap: 8, paddingTop: 16 },
  text: { fontSize: Sizes.T6, lineHeight: 22, color: Colors.ContentGray },
});
