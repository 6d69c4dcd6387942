/*
 * Draws a strip with a bold message and an optional remark on the left, and controls on the right.
 * `ReminderView` keeps the properties for the words and hands the rest to `End`, which picks two
 * pills, one pill or a cross. No state is held here, so the strip stays until the caller stops
 * rendering it.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Text } from './Text';

export interface ReminderViewProps {
  message: string;
  remark?: string;
  minHeight?: number;
  onPressText?: () => void;
  /**
   * Wins over `buttonText` and `onPress`, which then have no effect.
   */
  isTwoButton?: boolean;
  leftButtonText?: string;
  leftOnPress?: () => void;
  rightButtonText?: string;
  rightOnPress?: () => void;
  /** The word on the button. Without it there is a cross to close the reminder. */
  buttonText?: string | null;
  /** Called by that button or cross. */
  onPress?: () => void;
}

/** The orange reminder above a page's content, which asks the user to do something. */
export const ReminderView = ({ message, remark, minHeight, onPressText, ...end }: ReminderViewProps) => {
  // Built once, because both branches below show the same words, with or without a link around
  // them.
  const words = (
    <View style={[styles.words, { minHeight }]}>
      <Text style={styles.message}>{message}</Text>
      {remark ? <Text style={styles.remark}>{remark}</Text> : null}
    </View>
  );
  return (
    <View style={styles.strip}>
      <View style={styles.start}>
        {onPressText ? (
          <Buttons role="link" onPress={onPressText}>
            {words}
          </Buttons>
        ) : (
          words
        )}
      </View>
      <End {...end} />
    </View>
  );
};

const End = (props: Omit<ReminderViewProps, 'message'>) => {
  if (props.isTwoButton)
    return (
      <>
        <Pill text={props.leftButtonText} onPress={props.leftOnPress} />
        <Pill text={props.rightButtonText} onPress={props.rightOnPress} />
      </>
    );
  // An empty word counts as none, so '' leads to the cross just as null does. Pill and cross share
  // the same `onPress`.
  if (props.buttonText) return <Pill text={props.buttonText} onPress={props.onPress} />;
  return (
    <Buttons aria-label={t('General.close')} hitSlop={13} onPress={props.onPress}>
      <Icon name="icon_cross" size={18} color={Colors.DimOrange} />
    </Buttons>
  );
};

/**
 * The pill is 30 high and `hitSlop` adds 8 above and below, so a height of 46 reacts to taps. The
 * sides get nothing extra, since two pills are only 8 apart.
 */
const Pill = ({ text, onPress }: { text?: string; onPress?: () => void }) => (
  <Buttons style={styles.pill} hitSlop={{ top: 8, bottom: 8 }} onPress={onPress}>
    <Text style={styles.pillText}>{text}</Text>
  </Buttons>
);

const styles = StyleSheet.create({
  strip: {
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: Colors.OrangeExtraLight,
  },
  start: { flex: 1 },
  words: { paddingVertical: 12, justifyContent: 'center', gap: 2 },
  message: { fontSize: Sizes.T6, lineHeight: 1.3 * Sizes.T6, fontWeight: 'bold', color: Colors.DimOrange },
  remark: { fontSize: Sizes.T8, color: Colors.DimOrange },
  pill: {
    minWidth: 48,
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
  pillText: { fontSize: Sizes.T7, fontWeight: 'bold', color: Colors.white },
});
