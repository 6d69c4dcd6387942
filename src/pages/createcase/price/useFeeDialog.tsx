/*
 * Builds the options of a dialog with usual fees, and picks the table by the case. Instruments get
 * the music table, groups get one table by school stage, and other lessons get a table with a tab
 * for each kind of tutor. The chosen tab is kept in a ref of the hook and copied into state inside
 * the table. The hook must therefore be called on every render of its page, as for any hook, even
 * while no dialog is open.
 */
import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { FigureTable } from '@/components/lists/FigureTable';
import { Sizes } from '@/components/Sizes';
import { TopTabs } from '@/components/tabs/TopTabs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { type TranslationKey, t } from '@/i18n/Translations';
import { fitToWidth } from '@/tools/layout';
import { GROUP_FEES, MUSIC_FEES, priceData, TUTOR_KINDS, type TutorKind } from './feeReference';
import type { PriceFacts } from './priceRules';

/**
 * Also the names of the fee columns in `MUSIC_FEES`.
 */
type Version = 'wizard' | 'form';

/** The dialog that shows usual fees. It opens on the tab that the student chose last. */
export const useFeeDialog = (version: Version, { isGroup, subjects }: PriceFacts): AlertsModalOptions => {
  // Belongs to the component that calls the hook, so the choice outlasts the content of the
  // dialog. Writing to it draws nothing, which is why `OneToOneFees` has state too.
  const lastKind = useRef<TutorKind>('uni');
  return {
    title: t(isGroup ? 'Case.groupFee' : 'Case.fee'),
    width: '90%',
    padding: false,
    middleWord: t('General.confirm2'),
    content: subjects.includes('instrument') ? (
      <View style={styles.content}>
        <Line tx="Case.phrase1" />
        <FigureTable
          head={[t('Case.level'), t(isGroup ? 'Case.group2' : 'Case.onetoone')]}
          rows={MUSIC_FEES.map((row) => [t(row.name), row[version]])}
        />
      </View>
    ) : (
      <View style={styles.content}>
        <Line tx="Case.phrase2" />
        {isGroup ? <GroupFees version={version} /> : <OneToOneFees lastKind={lastKind} />}
        <Line tx="Case.note" bold />
        <Line tx="Case.phrase3" />
        <Line tx="Case.phrase4" />
        <Line tx="Case.phrase5" />
      </View>
    ),
  };
};

const Line = (text: { tx: TranslationKey; bold?: boolean }) => (
  <ButtonsRow size={Sizes.T6} color={Colors.ContentGray} {...text} />
);

const GroupFees = ({ version }: { version: Version }) => (
  <FigureTable
    head={[t('Case.studentLevel'), t(version === 'wizard' ? 'Case.feePerHour' : 'Case.eachperhour')]}
    rows={GROUP_FEES.map(({ name, fee }) => [t(name), fee])}
  />
);

/**
 * The columns in `priceData` have no names, only positions. With the kind 'full' the column is 2,
 * so the row for P4 shows "~$250". A level from `PreLoadDataManager` that has no row there gets an
 * undefined fee instead of an error.
 */
const OneToOneFees = ({ lastKind }: { lastKind: RefObject<TutorKind> }) => {
  // The ref is read as the initial state only, when the table mounts.
  const [kind, setKind] = useState(lastKind.current);
  const column = TUTOR_KINDS.indexOf(kind);
  return (
    <>
      <TopTabs
        tabs={TUTOR_KINDS.map((id) => ({ id, name: t(`Case.${id}`).replace('(', '\n(') }))}
        shown={kind}
        color={Colors.PrimaryGreen}
        idleColor={Colors.DoveGray}
        size={fitToWidth(Sizes.T6)}
        tabStyle={styles.tab}
        style={styles.tabs}
        onPress={(chosen) => {
          // Both are needed: the ref is for the next opening, the state redraws the table now.
          lastKind.current = chosen;
          setKind(chosen);
        }}
      />
      <FigureTable
        head={[t('Case.studentLevel'), t('Case.feePerHour')]}
        rowHeight={30}
        rows={PreLoadDataManager.getStudentLevelArray().map(({ id, name }) => [
          name,
          priceData[id]?.[column],
        ])}
      />
    </>
  );
};

/**
 * The tabs' margin of -18 cancels the content's padding of 18, so that they reach the edges of the
 * dialog. Change the two together.
 */
const styles = StyleSheet.create({
  content: { alignSelf: 'stretch', paddingHorizontal: 18, paddingVertical: 8, gap: 10 },
  tabs: { marginHorizontal: -18 },
  tab: { height: 60 },
});
