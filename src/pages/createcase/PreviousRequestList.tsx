/*
 * Lists earlier cases that the opener passed in the route's parameters, so the page makes no
 * request for them itself. Tapping a card starts a draft from a copy of that case and goes
 * straight to a review, while the footer button opens an empty form with the same parameters.
 * DailyLimitCheck runs beside the list, as on the one-page form.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { HeaderCross } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loggedBack } from '@/managers/loggedBack';
import { push } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { isOnlineCase } from '@/marketplace/case/caseRules';
import { subjectNames } from '@/marketplace/case/caseTexts';
import { openCreateCase } from '@/marketplace/case/openers';
import { SubjectCircle } from '@/marketplace/case/SubjectCircles';
import type { CaseRecord } from '@/net/records';
import { deviceOS } from '@/platform/device';
import { fitToWidth } from '@/tools/layout';
import { DailyLimitCheck } from './DailyLimitCheck';
import { copyOf, startDraft } from './draft';
import { areaText, groupFormText } from './review/caseWords';

const moveToConfirmCasePage = (earlier: CaseRecord) => {
  AnalyticsManager.logEvent('C_Student_CopyCase_Copy');
  // Comes before the push, because the review reads its draft when it is first rendered and the
  // route only says that it is a copy.
  startDraft(copyOf(earlier));
  // Only the wizard's review can ask for the student's sex, which an earlier case may lack.
  const isSexAsked = deviceOS() === 'android' || !earlier.StudentSex;
  // Android always goes to the wizard's review. Elsewhere a case with a known sex goes to
  // ConfirmCase, and one with an empty or absent sex goes to ConfirmCaseV2.
  push(isSexAsked ? 'ConfirmCaseV2' : 'ConfirmCase', { specialCase: 'copy' });
};

/**
 * Needs nothing from the page, so one function serves both the header's cross and the back key.
 */
const back = loggedBack('C_Student_CopyCase_Back');

/** Offers the student's latest cases as the start of a new one. */
export const PreviousRequestList = () => {
  const page = usePage();
  const params = useParams<'PreviousRequestList'>();
  const openNew = () => {
    AnalyticsManager.logEvent('C_Student_CopyCase_CreateNew');
    openCreateCase(params);
  };
  // The page draws its own header: onBack is null and the cross on the right takes its place,
  // while onBackKey gives the device's back key the same effect. An empty list leaves just the
  // footer button.
  return (
    <Page
      page={page}
      header={{
        header: (
          <ButtonsRow
            bold
            role="heading"
            size={fitToWidth(Sizes.T4)}
            color={Colors.White}
            tx="Tab2_Student.CreateCase.copyTitle"
          />
        ),
        headerBackground: Colors.Logo,
        headerRight: <HeaderCross color={Colors.White} onPress={back} />,
        border: false,
      }}
      onBack={null}
      onBackKey={back}
      footer={<ButtonText text={t('Tab2_Student.CurrentRequestInvitation.opennew')} onPress={openNew} />}
    >
      <PageScroll contentContainerStyle={styles.cards}>
        {params.data.message.resMsg.map((earlier) => (
          <Card key={earlier.ID} earlier={earlier} />
        ))}
      </PageScroll>
      <DailyLimitCheck />
    </Page>
  );
};

/**
 * Shared by both circles of a card, so that they match in size and lettering.
 */
const BADGE = { size: 48, fontSize: Sizes.T7, lines: 2 };

const Card = ({ earlier }: { earlier: CaseRecord }) => {
  // Only the first two subjects get a circle. A case without subjects still gets one, with an
  // empty name, and the second circle is left out when there is no second name.
  const [first = '', second] = subjectNames(earlier);
  // An online case shows the word for online where others show their area. Empty parts are
  // filtered out before joining, so a case without an area reads "level | form" and has no doubled
  // separator.
  const place = isOnlineCase(earlier) ? t('PreLoadDataManager.TutorialMode1.online') : areaText(earlier);
  return (
    <Buttons style={styles.card} onPress={() => moveToConfirmCasePage(earlier)}>
      <View style={styles.badges}>
        <SubjectCircle {...BADGE} name={first} />
        {second !== undefined && (
          <View style={styles.overlapping}>
            <SubjectCircle {...BADGE} isSecond name={second} />
          </View>
        )}
      </View>
      <ButtonsRow size={Sizes.T6} color={Colors.DarkGray} viewStyles={styles.line}>
        {[PreLoadDataManager.getLevelOfCase(earlier.Level), place, groupFormText(earlier)]
          .filter(Boolean)
          .join(' | ')}
      </ButtonsRow>
      <Icon name="icon_arrow_go_gray" size={16} />
    </Buttons>
  );
};

/**
 * The negative margin slides the second circle 10 pixels over the first, so two circles of 48 take
 * 86 pixels and not 96. The text line takes the remaining width, which keeps the arrow at the
 * card's right edge.
 */
const styles = StyleSheet.create({
  cards: { paddingVertical: 24, gap: 14 },
  card: {
    padding: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 14,
    backgroundColor: Colors.Background1,
  },
  badges: { flexDirection: 'row' },
  overlapping: { marginLeft: -10 },
  line: { flex: 1 },
});
