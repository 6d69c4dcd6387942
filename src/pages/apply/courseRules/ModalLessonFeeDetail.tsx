/*
 * Shows the platform's fee table and lets the tutor go on only after ticking the agreement. Two
 * flags work together: one holds the tick, the other the warning below it. The parent decides
 * whether the layer is visible; this component merely reports closing and agreement through its
 * callbacks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { TickBox } from '@/components/fields/TickBox';
import { PageLayer } from '@/components/layers/PageLayer';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { CourseChargeTable } from '@/marketplace/money/TutorCourseChargeDetailView';

interface ModalLessonFeeDetailProps {
  modalVisible: boolean;
  /**
   * Runs when the layer asks to close. It must lead to `modalVisible` turning false, as nothing
   * here hides the layer.
   */
  cancel: () => void;
  /** Called only once the tutor has agreed. */
  confirm: () => void;
}

/** The platform's share of a course's tuition, for the tutor to agree to. */
export const ModalLessonFeeDetail = ({ modalVisible, cancel, confirm }: ModalLessonFeeDetailProps) => {
  // Kept outside the layer, so the tick lasts as long as the parent keeps this component mounted,
  // even while `modalVisible` is false.
  const [isChecked, setIsChecked] = useState(false);
  // False at first, so the tutor isn't warned before doing anything. Pressing confirm without a
  // tick turns it on and leaves `confirm` uncalled.
  const [isShowAlertText, setIsShowAlertText] = useState(false);
  // Ticking clears the warning and unticking brings it up at once, without waiting for the button.
  const tick = (isTicked: boolean) => {
    setIsChecked(isTicked);
    setIsShowAlertText(!isTicked);
  };
  return (
    <PageLayer
      isVisible={modalVisible}
      title={t('ModalLessonFeeDetail.title')}
      header={{
        headerBackground: Colors.LogoLight,
        headerTextColor: Colors.Logo,
        backButtonTintColor: Colors.Logo,
      }}
      onClose={cancel}
    >
      <View style={styles.explanation}>
        <Paragraph>{t('ModalLessonFeeDetail.content')}</Paragraph>
        <Paragraph>{t('ModalLessonFeeDetail.feeformula')}</Paragraph>
        <CourseChargeTable stripeColor={Colors.paleBlueGreen} />
      </View>
      <TickBox label={t('ModalLessonFeeDetail.agree')} isTicked={isChecked} onChange={tick} />
      {isShowAlertText && (
        <View style={styles.warning}>
          <Icon name="icon_alert_orange" size={16} />
          <Paragraph role="alert" style={styles.warningText}>
            {t('ModalLessonFeeDetail.alert')}
          </Paragraph>
        </View>
      )}
      <ButtonText
        text={t('General.confirm')}
        style={styles.button}
        onPress={() => (isChecked ? confirm() : setIsShowAlertText(true))}
      />
    </PageLayer>
  );
};

const styles = StyleSheet.create({
  explanation: { paddingTop: 20, paddingBottom: 15, gap: 20 },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  warningText: { color: Colors.SecondaryOrange },
  button: { height: 50, marginTop: 12, borderRadius: 25, backgroundColor: Colors.SecondaryOrange },
});
