/*
 * Lets a tutor manage sign-in links, push messages, student invitations, language and the shortest
 * lesson, with account deletion at the bottom. `useSettings` supplies the loaded account and tutor
 * together with the functions that change them, and the rows are drawn from that data. Vacancies
 * and lesson hours share one bottom sheet, which is filled anew when it is opened. The invitation
 * row shows only while invitations are switched on.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loggedBack } from '@/managers/loggedBack';
import { DeleteAccount } from '@/marketplace/account/DeleteAccount';
import { LanguageRow } from '@/marketplace/account/LanguageRow';
import { SignInLinks } from '@/marketplace/account/SignInLinks';
import { settingStyles } from '@/marketplace/account/settingStyles';
import { VACANCIES } from '@/marketplace/tutor/vacancies';
import type { TutorRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { Toggle } from '../controls';
import { INVITATION_WINDOW, useSettings } from './useSettings';

const text = textsOf('Tab4_Tutor.AccountSettingPage');

/**
 * The choices for the shortest lesson, in hours.
 */
const LESSON_HOURS = [1, 1.5];

/**
 * The day is worked out in Hong Kong time, so tutors see the same deadline whatever time zone
 * their device is in. The translated words for year, month and day are placed between the numbers.
 */
const dayText = (time: number): string =>
  inHongKong(time).format(`YYYY${text('year')}MM${text('month')}DD${text('day')}`);

/**
 * Made once outside the component, as it depends on nothing from the page.
 */
const back = loggedBack('C_Tutor_Account_Setting_Page_Back');

export const AccountSettingPage = () => {
  const page = usePage('S_Tutor_Account_Setting_Page');
  const { settings, setReceivePush, setOpenApply, changeTutor } = useSettings(page);
  // One sheet serves two settings. The title, the options and the function that receives the
  // choice are passed on opening, so neither setting leaves anything behind for the other.
  const sheet = useRef<ModalBottomSelectorHandle>(null);

  // The text is built from two translations so that the second part can be set in bold.
  const showAllowStudentApplyDialog = () => {
    AnalyticsManager.logEvent('C_Tutor_Account_Setting_AllowInvite_Info');
    const content = (
      <Paragraph>
        {t('Modal.tutor_rejectcase_pre')}
        <Text style={styles.bold}>{t('Modal.tutor_rejectcase_hl')}</Text>
      </Paragraph>
    );
    page.openDialog({ title: t('Modal.note'), content, middleWord: t('General.confirm') });
  };
  // Restarts the invitation period from now. The start is taken from `serverTime` and not from the
  // device clock, so a wrongly set phone doesn't shift the deadline.
  const refreshOpenApplyDate = () => changeTutor('Application_Open_Refresh', { openApplyDate: serverTime() });
  const chooseVacancy = () =>
    sheet.current?.openModal<number>({
      title: text('numOfStd'),
      data: VACANCIES,
      // The parameter carries the field's name, so the shorthand object updates just that field of
      // the tutor.
      setValue: (TeachingVacancy) => changeTutor('Teaching_Vacancy_Update', { TeachingVacancy }),
    });
  // Opens the same sheet as the vacancies, this time with lesson lengths.
  const chooseHours = () =>
    sheet.current?.openModal<number>({
      title: text('leastHourSetting'),
      data: LESSON_HOURS,
      setValue: (HourPerLessonPrefer) => changeTutor('HourPerLessonPrefer_Update', { HourPerLessonPrefer }),
    });

  // The flags may be absent, so `Boolean` turns a missing one into a toggle that is off. The
  // bottom sheet sits outside the loaded part and the scroll view, so it stays mounted while the
  // rows are redrawn.
  return (
    <Page page={page} title={text('setting')} onBack={back}>
      <PageScroll hasMargins={false} bounces={false}>
        <View style={styles.rows}>
          <Loaded load={settings}>
            {({ account, tutor }) => (
              <>
                <SignInLinks account={account} />
                <View style={settingStyles.row}>
                  <Label words={text('receiveTutorialMsg')} />
                  <Toggle
                    label={text('receiveTutorialMsg')}
                    value={Boolean(account.flag?.tutorReceivePush)}
                    onChange={setReceivePush}
                  />
                </View>
                <View style={settingStyles.row}>
                  <Buttons style={styles.explained} hitSlop={12} onPress={showAllowStudentApplyDialog}>
                    <Label words={text('14daysTutorial')} />
                    <Icon name="icon_info_grey" size={17} />
                  </Buttons>
                  <Toggle
                    label={text('14daysTutorial')}
                    value={Boolean(account.flag?.tutorOpenApply)}
                    onChange={setOpenApply}
                  />
                </View>
                {account.flag?.tutorOpenApply && (
                  <WindowRow tutor={tutor} restart={refreshOpenApplyDate} chooseVacancy={chooseVacancy} />
                )}
                <LanguageRow />
                <View style={settingStyles.row}>
                  <Label words={`${text('leastHourSetting')}: ${tutor.HourPerLessonPrefer}`} />
                  <SmallButton word={text('modify')} of={text('leastHourSetting')} onPress={chooseHours} />
                </View>
              </>
            )}
          </Loaded>
        </View>
        <DeleteAccount />
      </PageScroll>
      <ModalBottomSelector ref={sheet} />
    </Page>
  );
};

/**
 * The row only displays the tutor's values; both changes are made by functions from the page.
 */
interface WindowRowProps {
  tutor: TutorRecord;
  /**
   * Sets a new start date, from which the shown deadline follows.
   */
  restart: () => void;
  chooseVacancy: () => void;
}

/**
 * The record holds the start of the period, not its end, so the deadline is `openApplyDate` plus
 * `INVITATION_WINDOW`. Without a start date the deadline stays blank, and a missing vacancy count
 * is shown as 0.
 */
const WindowRow = ({ tutor: { openApplyDate, TeachingVacancy }, restart, chooseVacancy }: WindowRowProps) => (
  <View style={[settingStyles.row, styles.window]}>
    <View style={styles.column}>
      <ButtonsRow size={Sizes.T6} color={Colors.ContentGray}>
        {`${text('Deadline')}:`}
        <Text style={styles.red}>
          {openApplyDate ? ` ${dayText(openApplyDate + INVITATION_WINDOW)}` : ''}
        </Text>
      </ButtonsRow>
      <ButtonsRow
        size={Sizes.T6}
        color={Colors.ContentGray}
      >{`${text('availableQua')}: ${TeachingVacancy ?? 0}`}</ButtonsRow>
    </View>
    <View style={styles.column}>
      <SmallButton word={text('update')} of={text('Deadline')} onPress={restart} />
      <SmallButton word={text('modify')} of={text('availableQua')} onPress={chooseVacancy} />
    </View>
  </View>
);

/**
 * Keeps the row labels in one colour, including the one inside the button that explains
 * invitations.
 */
const Label = ({ words }: { words: string }) => <ButtonsRow color={Colors.Matterhorn}>{words}</ButtonsRow>;

/**
 * The spoken label joins the word with what it acts on. Two buttons on this page read "modify",
 * and without `of` a screen reader couldn't tell vacancies from lesson hours.
 */
const SmallButton = ({ word, of, onPress }: { word: string; of: string; onPress: () => void }) => (
  <Buttons aria-label={`${word} ${of}`} style={styles.button} hitSlop={5} onPress={onPress}>
    <ButtonsRow size={Sizes.T8} color={Colors.white}>
      {word}
    </ButtonsRow>
  </Buttons>
);

/**
 * The small button measures 55 by 22, and its `hitSlop` of 5 on each side widens the touch area to
 * 65 by 32. The fixed size keeps the buttons equal whatever the length of the translated word.
 */
const styles = StyleSheet.create({
  rows: { flexGrow: 1 },
  bold: { fontWeight: 'bold' },
  red: { color: Colors.NotificationRed },
  explained: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  window: { paddingVertical: 10, backgroundColor: Colors.Background1 },
  column: { gap: 10 },
  button: {
    width: 55,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.buttonRadius,
    backgroundColor: Colors.SecondaryOrange,
  },
});
