/*
 * Draws one request as a compact block: subject circles on the left and, beside them, the level
 * and place, the fee and whatever the caller passes as children. The caller only names candidate
 * tags; the `TAGS` table holds the rule that decides whether a candidate fits the request, and
 * those that fit are drawn next to the title in the caller's order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { isInternationalExam } from '@/data/feeTables';
import { t } from '@/i18n/Translations';
import { isShortTermCourse, type SomeCase } from '@/marketplace/case/caseRules';
import { levelAndPlaceText } from '@/marketplace/case/caseTexts';
import { ChatTag } from '@/marketplace/case/chat/ChatRow';
import { FeeWithUnit } from '@/marketplace/case/FeeWithUnit';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';

/**
 * A key here is both the value callers pass in `tags` and the last part of a translation key, so a
 * new tag needs a rule in this table and a text under `Tab2_Student.StudentLessonHistoryPage`.
 */
const TAGS = {
  intl: ({ ExamType }: SomeCase) => isInternationalExam(ExamType),
  course: isShortTermCourse,
};

interface RequestSummaryProps {
  data: SomeCase;
  /** The diameter of the subjects' circles. */
  size?: number;
  /** The tags to show; each appears only on a request that it applies to. */
  tags?: readonly (keyof typeof TAGS)[];
  /** Shown as a third line. */
  children?: ReactNode;
}

/** A request in short: subjects, level, place and fee. */
export const RequestSummary = ({ data, size, tags = [], children }: RequestSummaryProps) => (
  <View style={styles.summary}>
    <SubjectCircles data={data} size={size} />
    <View style={styles.lines}>
      <View style={styles.title}>
        <ButtonsRow size={Sizes.T5} color={Colors.DarkGray}>
          {levelAndPlaceText(data) || '--- | ---'}
        </ButtonsRow>
        {tags
          .filter((tag) => TAGS[tag](data))
          .map((tag) => (
            <ChatTag
              key={tag}
              word={t(`Tab2_Student.StudentLessonHistoryPage.${tag}`)}
              color={Colors.SecondaryOrange}
            />
          ))}
      </View>
      <FeeWithUnit data={data} />
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  summary: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  lines: { flex: 1, gap: 1 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
});
