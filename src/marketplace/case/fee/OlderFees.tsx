/*
 * Shows the fee of one case above a table of the older fees for all levels. The case's own amount
 * comes from `getCasePrice`, while each amount in the table is calculated by `olderFee` from a
 * small example case. `OlderFeeTable` needs no case, so it can also be used alone.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { LessonMode } from '@/data/caseKinds';
import { olderFee } from '@/data/fees';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import type { SomeCase } from '../caseRules';
import { getCasePrice } from './caseCharge';

/**
 * A line of the table, with an example case. `olderFee` calculates the amount for it, so the table always agrees with
 * what is charged.
 */
type FeeLine = [label: TranslationKey, example: SomeCase];

/**
 * Each example holds just the field that sets its row apart. Where a label covers two levels, the
 * lower one stands for both: 'P1' gives the amount for the row `p1p2`. The labels also serve as
 * React keys, so they must be unique within a list.
 */
const ONE_TO_ONE: FeeLine[] = [
  ['ModalChatFee.kin', { Level: 'K' }],
  ['ModalChatFee.p1p2', { Level: 'P1' }],
  ['ModalChatFee.p3p4', { Level: 'P3' }],
  ['ModalChatFee.p5p6', { Level: 'P5' }],
  ['ModalChatFee.f1f2', { Level: 'F1' }],
  ['ModalChatFee.f3', { Level: 'F3' }],
  ['ModalChatFee.f4', { Level: 'F4' }],
  ['ModalChatFee.f5', { Level: 'F5' }],
  ['ModalChatFee.f6', { Level: 'F6' }],
  ['ModalChatFee.adult', { Level: 'U' }],
  ['ModalChatFee.intl', { ExamType: 'IB' }],
  ['ModalChatFee.other', { Subject: ['instrument'] }],
];

/**
 * These examples carry no lesson mode, as `groupFee` adds it. Calling `olderFee` on them directly
 * would leave the group mode out of the calculation.
 */
const GROUP: FeeLine[] = [
  ['ModalChatFee.groupkin', { Level: 'K' }],
  ['ModalChatFee.groupp', { Level: 'P1' }],
  ['ModalChatFee.groupf', { Level: 'F1' }],
  ['ModalChatFee.groupadult', { Level: 'U' }],
];

/**
 * The mode is spread in last, so it overrides one in the example. The word after the amount says
 * that it applies to each student or family of the group, as the translation puts it.
 */
const groupFee = (example: SomeCase) =>
  `$${olderFee({ ...example, TutorialMode2: LessonMode.group })} ${t('ModalChatFee.each')}`;

/** The fee of a case to which the table of charges by level doesn't apply, and the older fees of all levels. */
export const OlderFees = ({ data }: { data: SomeCase }) => (
  <>
    <ButtonsRow
      role="heading"
      bold
      size={Sizes.textExtraLarge}
      color={Colors.DarkGray}
      tx="ModalCaseInfoFeeDetail.feeplatform"
    />
    <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} tx="ModalCaseInfoFeeDetail.oldFees" />
    <OwnFee data={data} />
    <ButtonsRow
      role="heading"
      bold
      size={Sizes.T2}
      color={Colors.DarkGray}
      tx="ModalCaseInfoFeeDetail.needFee"
    />
    <OlderFeeTable title={t('ModalCaseInfoFeeDetail.onetoone')} />
    <Text style={styles.footnotes}>
      {`*${t('ModalChatFee.plat')}\n${t('ModalChatFee.cal')}\n${t('ModalChatFee.noreturn')}`}
    </Text>
  </>
);

/** The older fees of all levels: first for one to one lessons, then for groups. */
export const OlderFeeTable = ({ title }: { title: string }) => (
  <>
    <Subheading title={title} />
    {ONE_TO_ONE.map(([label, example]) => (
      <FeeRow key={label} label={t(label)} fee={`$${olderFee(example)}`} />
    ))}
    <Subheading title={t('ModalChatFee.group')} />
    {GROUP.map(([label, example]) => (
      <FeeRow key={label} label={t(label)} fee={groupFee(example)} />
    ))}
    <FeeRow label={t('ModalChatFee.groupmusic')} fee={groupFee({ Subject: ['instrument'] })} />
  </>
);

/**
 * The kind of case stands on the left and its amount on the right, followed by a sentence with one
 * part in orange.
 */
const OwnFee = ({ data }: { data: SomeCase }) => {
  // The description depends on exam, subjects, level and lesson mode together. If it is empty, the
  // text below becomes "" without the suffix, but its flexible box stays and keeps the amount on
  // the right.
  const kind = PreLoadDataManager.getPriceGroupString(
    data.ExamType,
    data.Subject,
    data.Level,
    data.TutorialMode2,
  );
  // Undefined means that no fixed fee applies, for instance to a case created before the fixed
  // prices began. The amount is then left out, while a fee of 0 would still be shown as "$0".
  const price = getCasePrice(data);
  return (
    <View style={styles.ownFee}>
      <View style={styles.row}>
        <Text style={[styles.own, styles.kind]}>
          {kind ? `${kind}${t('ModalCaseInfoFeeDetail.type')}` : ''}
        </Text>
        {price !== undefined && <Text style={[styles.own, styles.bold]}>{`$${price}`}</Text>}
      </View>
      <Text style={styles.text}>
        {t('ModalCaseInfoFeeDetail.feeplatformwill')}
        <Text style={styles.orange}>{t('ModalCaseInfoFeeDetail.complete')}</Text>
        {t('ModalCaseInfoFeeDetail.reduct')}
      </Text>
    </View>
  );
};

const Subheading = ({ title }: { title: string }) => (
  <ButtonsRow bold size={Sizes.T5} color={Colors.Logo} viewStyles={styles.subheading}>
    {title}
  </ButtonsRow>
);

/**
 * Label and fee share the width 6 to 4, so the right-aligned amounts line up from row to row.
 */
const FeeRow = ({ label, fee }: { label: string; fee: string }) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.label]}>{label}</Text>
    <Text style={[styles.text, styles.fee]}>{fee}</Text>
  </View>
);

const styles = StyleSheet.create({
  ownFee: {
    paddingVertical: 16,
    marginBottom: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  own: { fontSize: Sizes.T3, color: Colors.DarkGray },
  kind: { flex: 1 },
  bold: { fontWeight: 'bold' },
  orange: { color: Colors.SecondaryOrange },
  subheading: { marginTop: 16, marginBottom: 4 },
  row: { flexDirection: 'row', paddingVertical: 4 },
  text: { fontSize: Sizes.T6, color: Colors.ContentGray },
  label: { flex: 6 },
  fee: { flex: 4, textAlign: 'right' },
  footnotes: { marginTop: 20, fontSize: Sizes.T8, lineHeight: 19, color: Colors.RegularGray },
});
