/*
 * Picks at most one tag for a case, from its age and its discount. The order of the checks
 * decides: the early discount comes first, then a case created today, then the last-chance price.
 * A new case with an early discount therefore shows the discount. If no check passes, nothing is
 * drawn.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Tooltip } from '@/components/text/Tooltip';
import { finalCallAt, hasFeeDiscount, isEarlyBird } from '@/data/feeDiscounts';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { ListedCase } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';

/**
 * Red marks the two discount tags, blue a new case.
 */
const RED = '#da475c';
const BLUE = '#4496e8';

/**
 * The tag takes no touches, so a press goes to the Tooltip around it or, for the last-chance tag,
 * to the row beneath.
 */
const Tag = ({ text, color, isHot }: { text: string; color: string; isHot?: boolean }) => (
  <View style={[styles.tag, { borderColor: color }]}>
    {isHot && <Icon name="icon_course_hot" size={11} color={color} />}
    <Text numberOfLines={1} style={[styles.text, { color }]}>
      {text}
    </Text>
  </View>
);

/** Marks a case that is new or gives a discount: to those who apply early, or for a case that has waited long. */
export const TimeTag = ({ record }: { record: ListedCase }) => {
  // Measured by the server's time, so that a wrong clock on the phone does not shift the age.
  const age = serverTime() - record.CreateTime;
  const hasDiscount = hasFeeDiscount(record);
  if (hasDiscount && isEarlyBird(age)) {
    const text = t('Tab1_Tutor.CaseListPage.limittimeoffer');
    return (
      <Tooltip label={text} text={t('Tab1_Tutor.CaseListPage.earlyBirdMeans')}>
        <Tag isHot text={text} color={RED} />
      </Tooltip>
    );
  }
  // The day starts at midnight in Hong Kong, whatever the phone's time zone. A case created at
  // 23:59 stops being new a minute later.
  if (record.CreateTime >= inHongKong().startOf('day').valueOf()) {
    const text = t('Tab1_Tutor.CaseListPage.latest1');
    return (
      <Tooltip label={text} width={80} text={t('Tab1_Tutor.CaseListPage.latestMeans')}>
        <Tag text={text} color={BLUE} />
      </Tooltip>
    );
  }
  // Without a discount this is false and React draws nothing.
  const call = hasDiscount && finalCallAt(age);
  return call && <Tag text={`${t('Tab1_Tutor.CaseListPage.last_chance')}${call.price}`} color={RED} />;
};

const styles = StyleSheet.create({
  tag: {
    height: 17,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 8.5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    pointerEvents: 'none',
  },
  text: { fontSize: Sizes.T10, lineHeight: 14 },
});
