/*
 * Draws the bar that leads a match through its remaining steps: a caption, the step's name, a
 * button if the step has one for this user, and a progress line. The step is worked out from the
 * room's state on each change, so nothing here has to be advanced by hand. A tap hands the room
 * and the step to onClickConfirmStepButton, and the bar moves on when the record in the state
 * does.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isBeingArranged } from '@/marketplace/case/caseRules';
import { deviceOS } from '@/platform/device';
import { onClickConfirmStepButton } from '../confirming/nextStep';
import { ConfirmStep, confirmStepOf, stepWords } from '../model/confirmStep';
import { useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';
import { ProgressLine } from './ProgressLine';

/** Names the next step towards the match, with the button that starts it. */
export const ConfirmStepBar = () => {
  const room = useRoom();
  // Gives undefined until the room is loaded, and again once the case is no longer being arranged,
  // which takes the whole bar away.
  const step = useRoomState(({ isLoaded, caseDetail, isPaymentApprovalState }) =>
    isLoaded && caseDetail && isBeingArranged(caseDetail)
      ? confirmStepOf(caseDetail, isPaymentApprovalState)
      : undefined,
  );
  if (!step) return null;
  const { label, button } = stepWords(step, room.isTutor);
  // The bar draws its own bottom border and wider padding only if no countdown is expected. At the
  // pay step, for example, the tutor's bar has the border and the student's has not.
  const hasCountdown = step < ConfirmStep.pay || (step === ConfirmStep.pay && !room.isTutor);
  // The approval step is the full length of the line: its percent is 100, and earlier steps get
  // their share of it. The three step labels below have equal widths.
  return (
    <View style={[styles.bar, !hasCountdown && styles.alone]}>
      <Text style={styles.caption}>{t('General.nextStep')}</Text>
      <View style={styles.row}>
        <Text style={styles.label}>{roomText(label)}</Text>
        {button && (
          <Buttons hitSlop={10} style={styles.pill} onPress={() => onClickConfirmStepButton(room, step)}>
            <Text style={styles.pillText}>{roomText(button)}</Text>
            <Icon name="btn_arrow_right_grey" size={14} color={Colors.white} />
          </Buttons>
        )}
      </View>
      <ProgressLine label={roomText(label)} percent={(100 * step) / ConfirmStep.approval} />
      <View style={styles.steps}>
        {[1, 2, 3].map((value) => (
          <Text key={value} style={styles.step}>
            {roomText('step', { value })}
          </Text>
        ))}
      </View>
    </View>
  );
};

/**
 * Height and font size change together, so that the words fit the pill on each platform. The
 * corner radius of 14 is half of the greater height, so both pills have round ends.
 */
const pill = deviceOS() === 'ios' ? { height: 28, fontSize: Sizes.T4 } : { height: 26, fontSize: Sizes.T6 };

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 20, paddingTop: 6, paddingBottom: 4 },
  alone: { paddingBottom: 10, borderBottomWidth: Sizes.Line, borderColor: Colors.horizontalDivider },
  caption: { fontSize: Sizes.T8, fontWeight: 'bold', color: Colors.LightGray },
  row: {
    minHeight: 30,
    marginBottom: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: { fontSize: Sizes.T1, fontWeight: 'bold', color: Colors.Matterhorn },
  pill: {
    height: pill.height,
    paddingLeft: 14,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    borderRadius: 14,
    backgroundColor: '#E7AA4F',
  },
  pillText: { fontSize: pill.fontSize, fontWeight: 'bold', color: Colors.white },
  steps: { marginTop: 3, flexDirection: 'row' },
  step: { flex: 1, textAlign: 'center', fontSize: Sizes.T9, color: Colors.RegularGray },
});
