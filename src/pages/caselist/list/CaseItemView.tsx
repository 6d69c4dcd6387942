/*
 * Draws one row of the case list and opens the case when the row is pressed. It keeps no state:
 * the texts come from the record and from lookups made while rendering. A record without Subject
 * shows just the subject column, with no facts, fee or tags, yet can still be opened. Because the
 * row is memoised, altering a record in place does not by itself redraw it; the list has to pass a
 * new object.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { firstArea, isGroupCase, isManualCase, isOnlineCase } from '@/marketplace/case/caseRules';
import { feeText, lessonPlaceText, priceUnitText } from '@/marketplace/case/caseTexts';
import { ManualMatchingTag } from '@/marketplace/case/ManualMatchingTag';
import type { ListedCase } from '@/net/records';
import { now } from '@/platform/clock';
import { hideString } from '@/tools/texts';
import { SubjectColumn } from './SubjectColumn';
import { TimeTag } from './TimeTag';

/**
 * Places below this index also log an event with their own number: index 19 logs
 * C_Tutor_CaseList_Item20, while index 20 logs just the general event.
 */
const COUNTED_PLACES = 20;

interface CaseItemViewProps {
  data: ListedCase;
  index: number;
  studentName?: string;
}

/**
 * An online case names no area. Otherwise the lesson place follows the area in brackets whenever
 * TutorialMode1 is defined, so a mode of 0 counts as set. An area without a known name becomes
 * empty text.
 */
const placeText = (data: ListedCase): string => {
  if (isOnlineCase(data)) return t('Tab1_Tutor.CaseListPage.online');
  const area = PreLoadDataManager.getAddressName(firstArea(data)) ?? '';
  return data.TutorialMode1 === undefined ? area : `${area}(${lessonPlaceText(data.TutorialMode1)})`;
};

/**
 * The dash is drawn only when the level has a text, so a name never starts with a stray separator.
 */
const Facts = ({ data, studentName = '' }: Omit<CaseItemViewProps, 'index'>) => {
  const level = PreLoadDataManager.getLevelOfCase(data.Level);
  return (
    <View style={styles.facts}>
      <Text numberOfLines={1} style={styles.student}>
        <Text style={styles.level}>{level}</Text>
        {level && ' - '}
        {hideString(studentName, 2)}
      </Text>
      <View style={styles.line}>
        <Icon
          name={data.TutorialMode2 ? 'icon_lesson_group' : 'icon_lesson_single'}
          size={14}
          color={data.StudentSex === 'F' ? Colors.girlPink : Colors.blue}
        />
        <Text numberOfLines={1} style={styles.place}>
          {placeText(data)}
        </Text>
      </View>
    </View>
  );
};

/**
 * The fee breaks after its hyphen to keep this column narrow: a text such as "$100-$200" becomes
 * "$100-" above "$200". A flexible charge also gets the smaller type, so that two lines fit.
 */
const AgeAndFee = ({ data }: { data: ListedCase }) => (
  <View style={styles.right}>
    <View style={styles.line}>
      <Icon name="icon_clock_gray" size={11} />
      <Text style={styles.small}>{PreLoadDataManager.getNumberOfDay(data.LastUpdate)}</Text>
    </View>
    <View style={styles.feeLine}>
      {isGroupCase(data) && (
        <Text style={[styles.small, styles.each]}>{t('Tab1_Tutor.CaseListPage.each')}</Text>
      )}
      <Text style={[styles.fee, data.ChargeMode === 'flexible' && styles.range]}>
        {feeText(data).replace('-$', '-\n$')}
      </Text>
      <Text style={styles.small}>{`/${priceUnitText(data)}`}</Text>
    </View>
  </View>
);

/** One open case. Its tags lie over the button, not inside it, so that a screen reader can reach them. */
export const CaseItemView = memo(({ data, index, studentName }: CaseItemViewProps) => {
  const pageKey = usePageKey();
  const switchToCaseInfo = () => {
    AnalyticsManager.logEvent('C_Tutor_CaseList_Item');
    // The index counts from 0 and the event names from 1, hence the added one.
    if (index < COUNTED_PLACES) AnalyticsManager.logEvent(`C_Tutor_CaseList_Item${index + 1}`);
    // The page key goes along as go_back_key, so the case page knows which page it was opened
    // from.
    navigate('CaseInfo', { ID: data.ID, time: now(), go_back_key: pageKey });
  };
  return (
    <View style={index % 2 === 0 && styles.tinted}>
      <Buttons testID={`case-${data.ID}`} style={styles.row} onPress={switchToCaseInfo}>
        <SubjectColumn data={data} />
        {data.Subject && <Facts data={data} studentName={studentName} />}
        {data.Subject && <AgeAndFee data={data} />}
      </Buttons>
      {data.Subject && (
        <View style={styles.tags}>
          <TimeTag record={data} />
          {isManualCase(data) && <ManualMatchingTag />}
        </View>
      )}
    </View>
  );
});

/**
 * The tags are placed by hand: left 82 is the row's padding of 12, the subject column's width of
 * 60 and the gap of 10. If one of these changes, left must change too, or the tags no longer line
 * up with the facts. With box-none the strip itself takes no touches, so a press between the tags
 * still reaches the button below.
 */
const styles = StyleSheet.create({
  tinted: { backgroundColor: '#EDFDFA' },
  row: {
    height: 80,
    paddingHorizontal: 12,
    paddingVertical: 10,
    flexDirection: 'row',
    gap: 10,
    overflow: 'hidden',
  },
  facts: { flex: 1, gap: 2 },
  student: { fontSize: Sizes.T7, lineHeight: 21, color: Colors.ContentGray },
  level: { fontSize: Sizes.T4, fontWeight: 'bold', color: Colors.DarkGray },
  line: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  place: { flex: 1, fontSize: Sizes.T8, lineHeight: 17, color: Colors.ContentGray },
  tags: {
    position: 'absolute',
    left: 82,
    bottom: 9,
    flexDirection: 'row',
    gap: 3,
    pointerEvents: 'box-none',
  },
  right: { alignItems: 'flex-end', justifyContent: 'space-between' },
  small: { fontSize: Sizes.T9, lineHeight: 16, color: Colors.RegularGray },
  feeLine: { flexDirection: 'row', alignItems: 'flex-end', gap: 1 },
  each: { color: Colors.SecondaryOrange },
  fee: { fontSize: Sizes.T1, lineHeight: 21, fontWeight: 'bold', textAlign: 'right', color: Colors.Logo },
  range: { fontSize: Sizes.T5, lineHeight: 17 },
});
