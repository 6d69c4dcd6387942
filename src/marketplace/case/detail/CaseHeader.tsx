/*
 * Draws the head of a case from top to bottom: exam, level and district, nickname, price, unit,
 * and details of the subject. Parts without data are left out. The tags for a short-term course
 * and an old price are buttons, which build their dialog on the tap and hand it to `explain`, so
 * the header holds no state and no dialog. The texts come from helpers, and only their look is
 * decided here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isGroupCase, isShortTermCourse, type SomeCase } from '../caseRules';
import { priceUnitText } from '../caseTexts';
import { examText, isShowOldPriceModeTag, levelAndDistrictText, priceText } from './caseHeading';
import { oldPriceDialog, shortTermDialog } from './dialogs';

interface CaseHeaderProps {
  data: SomeCase;
  /**
   * Left out of the header if undefined or empty.
   */
  nickName?: string;
  /**
   * Shows the given dialog; the owner of the dialog supplies it.
   */
  explain: (dialog: AlertsModalOptions) => void;
}

/**
 * The tests with `Boolean()` turn an empty string or 0 into false. Otherwise the value itself
 * would become a child of a `View`, and React Native allows bare text only inside `Text`. The line
 * with the unit has the same words as `perUnitText`, such as "每人每小時", but is built from pieces so
 * that "每人" alone can be bold and orange.
 */
export const CaseHeader = ({ data, nickName, explain }: CaseHeaderProps) => (
  <View style={styles.header}>
    {Boolean(data.ExamType) && <Title>{examText(data)}</Title>}
    <View style={styles.line}>
      <Title>{levelAndDistrictText(data)}</Title>
      {isShortTermCourse(data) && <ShortTermPill onPress={() => explain(shortTermDialog())} />}
    </View>
    {Boolean(nickName) && <Text style={styles.small}>{nickName}</Text>}
    <View style={styles.line}>
      <Text style={styles.price}>{priceText(data)}</Text>
      {isShowOldPriceModeTag(data) && <OldPriceTag onPress={() => explain(oldPriceDialog())} />}
    </View>
    <Text style={styles.small}>
      {isGroupCase(data) && <Text style={styles.perPerson}>{t('Tab2_Tutor.CaseDetail.eachperson')}</Text>}
      {t('Tab2_Tutor.CaseDetail.each')}
      {priceUnitText(data)}
    </Text>
    {Boolean(data.TextSubjectDetail) && (
      <Text style={[styles.small, styles.subjectDetail]}>
        {t('Tab2_Tutor.CaseDetail.subdetail')}
        {data.TextSubjectDetail}
      </Text>
    )}
  </View>
);

const Title = ({ children }: { children: ReactNode }) => (
  <ButtonsRow bold size={Sizes.T2} color={Colors.DarkGray} textAlign="center">
    {children}
  </ButtonsRow>
);

/**
 * The tag is 22 high, and a `hitSlop` of 11 on each side makes the touch area 22 + 2 × 11 = 44
 * high. Change them together.
 */
const ShortTermPill = ({ onPress }: { onPress: () => void }) => (
  <Buttons style={[styles.tag, styles.pill]} hitSlop={11} onPress={onPress}>
    <ButtonsRow size={Sizes.T8} color={Colors.white} tx="Tab2_Tutor.CaseDetail.class" />
    <Icon name="icon_info_white" size={14} />
  </Buttons>
);

const OldPriceTag = ({ onPress }: { onPress: () => void }) => (
  <Buttons style={styles.tag} hitSlop={11} onPress={onPress}>
    <Icon name="icon_orange_alert" size={16} />
    <ButtonsRow size={Sizes.T8} color={Colors.SecondaryOrange} tx="Tab2_Tutor.CaseDetail.oldprice" />
  </Buttons>
);

/**
 * `flexWrap` in `line` lets a tag move below a long title or price instead of squeezing it. The
 * radius of `pill` is half the height of `tag`, which gives round ends.
 */
const styles = StyleSheet.create({
  header: { gap: 4, paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
  },
  small: { fontSize: Sizes.T7, color: Colors.RegularGray, textAlign: 'center' },
  price: { fontSize: Sizes.title, fontWeight: 'bold', color: Colors.Logo },
  perPerson: { fontWeight: 'bold', color: Colors.SecondaryOrange },
  subjectDetail: { marginTop: 4, fontWeight: 'bold' },
  tag: { height: 22, flexDirection: 'row', alignItems: 'center', gap: 3 },
  pill: { paddingHorizontal: 8, borderRadius: 11, backgroundColor: Colors.SecondaryOrange },
});
