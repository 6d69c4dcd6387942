/*
 * Draws one case of the similar cases list: subjects on the left, level, place and student in the
 * middle, tags and fee on the right. The row loads nothing itself; it gets the record and the
 * nickname from its parent and reports a tap through `onPress`. `Tags` works out its labels from
 * the record alone.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isGroupCase } from '@/marketplace/case/caseRules';
import { levelAndPlaceText } from '@/marketplace/case/caseTexts';
import { ChatTag } from '@/marketplace/case/chat/ChatRow';
import { isShowOldPriceModeTag } from '@/marketplace/case/detail/caseHeading';
import { FeeWithUnit } from '@/marketplace/case/FeeWithUnit';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import type { CaseRecord } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { hideString } from '@/tools/texts';

const SHOWN_OF_NAME = 8;

/**
 * The tests are independent, so a case can show several tags or none. "Newest" means created since
 * midnight in Hong Kong, whatever the device's time zone. A case created at 23:59 has lost the tag
 * by 00:01, while one created at 00:00 keeps it until the day ends.
 */
const Tags = ({ record }: { record: CaseRecord }) => (
  <View style={styles.line}>
    {record.CreateTime >= inHongKong().startOf('day').valueOf() && (
      <ChatTag word={t('Tab1_Tutor.SimilarCasePage.newest')} color={Colors.SecondaryOrange} />
    )}
    {isShowOldPriceModeTag({ CreateTime: record.CreateTime }) && (
      <ChatTag word={t('Tab1_Tutor.SimilarCasePage.oldPrice')} color={Colors.SecondaryOrange} />
    )}
    {isGroupCase(record) && <ChatTag word={t('Tab1_Tutor.CaseListPage.group2')} color={Colors.Logo} />}
  </View>
);

interface SimilarCaseRowProps {
  record: CaseRecord;
  /**
   * Stays undefined until the parent has found the name, so the row has to draw without it.
   */
  nickname?: string;
  onPress: () => void;
}

/**
 * The missing nickname becomes an empty text before `hideString` gets it. `filter(Boolean)` then
 * drops empty parts before the join, so the dot appears only between two texts and never alone at
 * either end.
 */
export const SimilarCaseRow = ({ record, nickname = '', onPress }: SimilarCaseRowProps) => (
  <Buttons style={styles.row} onPress={onPress}>
    <SubjectCircles data={record} />
    <View style={styles.lines}>
      <ButtonsRow size={Sizes.T5} color={Colors.DarkGray} numberLines={1}>
        {levelAndPlaceText(record)}
      </ButtonsRow>
      <View style={styles.line}>
        <Icon
          name={record.StudentSex === 'M' ? 'icon_gender_boy_small' : 'icon_gender_girl_small'}
          size={14}
        />
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} numberLines={1} viewStyles={styles.name}>
          {[hideString(nickname, SHOWN_OF_NAME), PreLoadDataManager.getNumberOfDay(record.LastUpdate)]
            .filter(Boolean)
            .join(' · ')}
        </ButtonsRow>
      </View>
    </View>
    <View style={styles.end}>
      <Tags record={record} />
      <FeeWithUnit data={record} size={Sizes.T6} />
    </View>
  </Buttons>
);

/**
 * `flex: 1` on `lines` gives the middle column the width that the circles and the fee leave over.
 */
const styles = StyleSheet.create({
  row: {
    height: 80,
    marginHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  lines: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  name: { flex: 1 },
  end: { alignItems: 'flex-end', gap: 4 },
});
