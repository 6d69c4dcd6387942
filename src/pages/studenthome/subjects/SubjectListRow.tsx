/*
 * Draws a home page section in two columns: the subject tabs on the left, and a banner with a
 * button below it on the right. The button keeps its own open flag and hands the setter to the
 * instruction modal, so the modal can change that flag without the section taking part. Lengths
 * mix fixed values with values scaled to the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ModalStudentApplyCaseInstruction } from '@/marketplace/case/guides/ModalStudentApplyCaseInstruction';
import { getRelativelyHeight, getRelativelyWidth } from '@/tools/layout';
import { HomeSection } from '../home/HomeSection';
import { CreateCaseBanner } from './CreateCaseBanner';
import { SubjectTabs } from './SubjectTabs';

/**
 * Used for the border, the round sign and the word of the button, so one change here keeps the
 * three in step.
 */
const MINT = '#3BE2CB';

/** The two ways to find a tutor, side by side: search by subject, or post a case. */
export const SubjectListRow = () => (
  <HomeSection title={t('Tab1_Student.StudentSubjectHomePage.searchTutor')}>
    <View style={styles.columns}>
      <View style={styles.subjects}>
        <SubjectTabs />
      </View>
      <View style={styles.posting}>
        <CreateCaseBanner />
        <MatchFlowButton />
      </View>
    </View>
  </HomeSection>
);

const MatchFlowButton = () => {
  // Held here and not in SubjectListRow, so opening or closing the modal redraws only the button
  // and not the subject tabs.
  const [showStudentApplyCase, setShowStudentApplyCase] = useState(false);
  return (
    <>
      <Buttons style={styles.flow} onPress={() => setShowStudentApplyCase(true)}>
        <View style={styles.flowSign}>
          <Icon name="icon_match_flow" size={getRelativelyWidth(22)} color={Colors.white} />
        </View>
        <ButtonsRow
          bold
          size={getRelativelyWidth(Sizes.T2)}
          color={MINT}
          textAlign="center"
          numberLines={1}
          viewStyles={styles.flowWord}
          tx="Tab1_Student.StudentSubjectHomePage.matchflow"
        />
      </Buttons>
      <ModalStudentApplyCaseInstruction
        needShow={showStudentApplyCase}
        steps={1}
        source="StudentSubjectHome"
        showStudentApplyCaseInstrcution={setShowStudentApplyCase}
      />
    </>
  );
};

/**
 * The columns are at least 230 high: a scaled height of 200 gives 230, one of 260 gives 260. The
 * two column widths add up to 100%, so widening one means narrowing the other. The sign's radius
 * of 17 is half its height of 34.
 */
const styles = StyleSheet.create({
  columns: {
    minHeight: Math.max(230, getRelativelyHeight(230)),
    paddingHorizontal: getRelativelyWidth(10),
    flexDirection: 'row',
  },
  subjects: { width: '60%' },
  posting: { width: '40%', paddingLeft: 8, paddingRight: 2, paddingBottom: 18, gap: 10 },
  flow: {
    height: 44,
    padding: 2,
    borderWidth: 3,
    borderRadius: 30,
    borderColor: MINT,
    flexDirection: 'row',
    alignItems: 'center',
  },
  flowSign: {
    width: getRelativelyWidth(34),
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MINT,
  },
  flowWord: { flex: 1, paddingRight: 4 },
});
