/*
 * Lists the answers of a draft as rows, and tells the caller which one the student wants to
 * change. It edits nothing itself: a pencil passes the name of its row to `onEdit`, while the sex
 * is chosen in place and goes to `onSex`. The caller is expected to hand in the changed draft as
 * `data`. Which rows appear depends on the place of the lessons, on `showsPrice` and on whether
 * there is a special request.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { LessonPlace, TimeMode } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { EditableRow } from '@/managers/routeParams/createcase';
import { isGroupCase, isOnlineCase, lessonHours } from '@/marketplace/case/caseRules';
import { feeText, lessonPlaceText } from '@/marketplace/case/caseTexts';
import { AddressMap } from '@/marketplace/case/detail/AddressMap';
import { LessonDateLines, TimeTableOuput } from '@/marketplace/schedule/LessonTimeLines';
import type { CaseDraft } from '@/net/records';
import { hidePhoneNumber } from '@/tools/contactGuards';
import { getRelativelyWidth } from '@/tools/layout';
import { SexChoice } from '../SexChoice';
import { areaText, subjectLine } from './caseWords';

interface ReviewRowsProps {
  data: CaseDraft;
  /**
   * Leaves out the whole price row, and with it the way to edit the price from here.
   */
  showsPrice: boolean;
  /**
   * Gets the name of the row, by which the caller decides where the answer is changed.
   */
  onEdit: (row: EditableRow) => void;
  /** Called at every touch of the selector, with the sex that it then shows. */
  onSex: (sex: string) => void;
}

/**
 * Stands for an answer that is missing or doesn't apply.
 */
const NONE = '--';

/**
 * A count of 0 means "not answered" and gives "--". Other numbers stand directly before the unit,
 * without a space, so the unit's translation must bring its own.
 */
const amount = (count: number, unit: string): string => (count ? `${count}${unit}` : NONE);

/** The answers of a case, each with a pencil to change it. */
export const ReviewRows = ({ data, showsPrice, onEdit, onSex }: ReviewRowsProps) => {
  // Decides about the exact address and the map. If an address is left in the draft but the
  // lessons are elsewhere, its row shows "--" and the map is left out. Online cases have neither
  // address row.
  const isHomeVisit = data.TutorialMode1 === LessonPlace.studentHome;
  // Makes the props that the editable rows share. Typing the name as `EditableRow` lets the
  // compiler reject a row that the caller couldn't handle.
  const row = (name: EditableRow, label: string) => ({ label, onEdit: () => onEdit(name) });
  return (
    <View style={styles.rows}>
      <Row {...row('level', t('Case.studentlevel'))} value={PreLoadDataManager.getLevelOfCase(data.Level)} />
      {showsPrice && (
        <Row
          {...row('price', t('Case.each2'))}
          value={`${isGroupCase(data) ? t('Tab2_Tutor.CaseDetail.eachperson') : ''} ${feeText(data)}`}
        />
      )}
      <Row {...row('subject', t('Tab2_Tutor.CaseDetail.subject'))}>
        <Below text={subjectLine(data)} />
      </Row>
      <LabelValueRow
        style={styles.row}
        label={t('Tab2_Tutor.CaseDetail.ssex')}
        value={<SexChoice sex={data.StudentSex} onSex={onSex} />}
      />
      <Row
        {...row('tutorialmode1', t('Tab2_Tutor.CaseDetail.tm'))}
        value={lessonPlaceText(data.TutorialMode1)}
      />
      {!isOnlineCase(data) && (
        <Row {...row('address', t('Tab2_Tutor.CaseDetail.ta'))} value={areaText(data)} />
      )}
      {!isOnlineCase(data) && data.DetailAddress !== '' && (
        <Row {...row('addressDetail', t('Tab2_Tutor.CaseDetail.dl'))}>
          <Below text={isHomeVisit ? data.DetailAddress : NONE} />
        </Row>
      )}
      <Row
        {...row('lessonPerWeek', t('Tab2_Tutor.CaseDetail.wl'))}
        value={amount(data.NumberLeson, t('Tab2_Tutor.CaseDetail.lesson'))}
      />
      <Row
        {...row('hourPerLesson', t('Tab2_Tutor.CaseDetail.rl'))}
        value={amount(lessonHours(data), t('Tab2_Tutor.CaseDetail.hr'))}
      />
      <Row {...row('lessonDateTime', t('Tab2_Tutor.CaseDetail.lt'))}>
        <LessonTimes data={data} />
      </Row>
      {data.Requirement ? (
        <Row {...row('specialRequest', t('Tab2_Tutor.CaseDetail.sr'))}>
          <Below text={hidePhoneNumber(data.Requirement, true)} />
        </Row>
      ) : null}
      {isHomeVisit && <AddressMap region={data.AddressCoordinate} />}
    </View>
  );
};

interface RowProps {
  label: string;
  /**
   * For short answers that fit beside the label. The rows above give either this or `children`,
   * not both.
   */
  value?: string;
  onEdit: () => void;
  /** Content that needs lines of its own. */
  children?: ReactNode;
}

/**
 * The label takes all the width that the pencil leaves. The pencil's accessible name includes the
 * label, as a screen reader would otherwise meet a list of buttons that all sound alike.
 */
const Row = ({ label, value, onEdit, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <LabelValueRow label={label} value={value} style={styles.fill} />
      <Buttons
        aria-label={t('Tab2_Student.ConfirmCase.edit', { name: label })}
        hitSlop={{ left: 16, right: 16 }}
        style={styles.pencil}
        onPress={onEdit}
      >
        <Icon name="btn_pencil_blue_green" size={18} />
      </Buttons>
    </View>
    {children ? <View style={styles.below}>{children}</View> : null}
  </View>
);

const Below = ({ text }: { text: string }) => (
  <ButtonsRow size={Sizes.T5} color={Colors.DarkGray}>
    {text}
  </ButtonsRow>
);

/**
 * `TimeMode` decides which field counts: `Time` for a weekly timetable, `LessonSchedule` for
 * single dates. The other field may still hold something and is ignored. Any other mode shows the
 * words for "later".
 */
const LessonTimes = ({ data }: { data: CaseDraft }) => {
  if (data.TimeMode === TimeMode.weekly) return <TimeTableOuput data={data.Time} />;
  if (data.TimeMode === TimeMode.dates) return <LessonDateLines data={data.LessonSchedule} />;
  return <Below text={t('Case.later')} />;
};

/**
 * The side margin is worked out once, when the module loads, and not again at a render. The
 * pencil's box is 32 wide, and the `hitSlop` in `Row` adds up to 16 on either side, so that the
 * small icon is easier to hit.
 */
const styles = StyleSheet.create({
  rows: { marginHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  row: { borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  pencil: { width: 32, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  below: { paddingBottom: 12 },
});
