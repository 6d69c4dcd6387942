/*
 * Lets a student pick lesson times and carries them to the deposit page. The tutor's taken times
 * are loaded, and on each render they are combined with the route params and the taps so far into
 * one diary. The grid draws that diary and sends taps back to choose, which stores a new selection
 * or shows why there is none. The next button goes on only when the number of lessons is exactly
 * right.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { useAsk } from '@/components/page/useAsk';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { isTaken } from '@/marketplace/schedule/timeLines';
import { createUniqueID } from '@/net/ask';
import type { LessonDateTime } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { DAY } from '@/tools/durations';
import { BookingGrid } from './BookingGrid';
import { bookingDetail, type Diary, lessonsNeeded, onClickTimeSlot } from './booking';

/**
 * Stands in when the params carry no suspendDay. A suspendDay of 0 is kept, since ?? replaces only
 * null and undefined.
 */
const SUSPENDED_DAYS = 5;

/** The student chooses four lessons, or one trial lesson, from a premium tutor's free hours. */
export const StudentPremiumTutorDateSelectionV2 = () => {
  const page = usePage('S_Student_PremiumTimeSelect');
  const ask = useAsk();
  const params = useParams<'StudentPremiumTutorDateSelectionV2'>();
  const { TID } = params;
  const isNormal = (params.lessonType ?? 'normal') === 'normal';
  // The raw result of the taps. Everything below reads selection instead, which leaves out lessons
  // taken since.
  const [chosen, setSelection] = useState<readonly LessonDateTime[]>([]);

  // An answer without a tutor, or with a LessonTime that is no array, becomes an empty list, so
  // the code below can spread and search it.
  const getMatchedLessons = async () =>
    mapResult(
      await ask(requests.getTutorMatchedLessonTime({ TID, UniqueID: `TimeSelection_${createUniqueID()}` })),
      ([tutor]) => (Array.isArray(tutor?.LessonTime) ? tutor.LessonTime : []),
    );
  const matched = useLoad(getMatchedLessons, { key: TID, on: 'focus' });
  // Back from the payment page, some of the chosen lessons may have been booked, by this student or another.
  const selection = chosen.filter((lesson) => !isTaken(lesson, matched.value ?? []));
  const diary: Diary = {
    offered: params.tutorInfo?.AvailableTimeSlot,
    matched: matched.value ?? [],
    selection,
    notBefore: serverTime() + (params.suspendDay ?? SUSPENDED_DAYS) * DAY,
  };

  const tell = (title: string) => page.openDialog({ title, middleWord: t('General.confirm') });
  // A string is a reason and also the end of a text key, so a new reason in onClickTimeSlot needs
  // a text of the same name. An array is the whole new selection, not a change to add.
  const choose = (start: number) => {
    const outcome = onClickTimeSlot(start, diary, isNormal);
    if (typeof outcome === 'string') tell(t(`Tab1_Student.PremiumBooking.${outcome}`));
    else setSelection(outcome);
  };
  const goNextStep = () => {
    AnalyticsManager.logEvent('C_Student_PremiumTimeSelect_Next');
    // The count is compared with selection, not chosen: if one of four chosen lessons has been
    // taken meanwhile, three are left and the dialog asks again.
    const count = lessonsNeeded(isNormal);
    if (selection.length !== count)
      return tell(t(`Tab1_Student.PremiumBooking.${isNormal ? 'chooseLessons' : 'chooseTrial'}`, { count }));
    navigate('StudentAccountDepositPage', {
      CaseType: CaseType.premiumTutor,
      CaseDetail: bookingDetail(params, selection),
      isMatchedBefore: params.isMatchedBefore ?? true,
      // Adds the paid lessons to the loaded list at once. The next render then drops them from
      // selection and draws them as booked, without waiting for another load.
      paymentSuccess: () => matched.update((taken) => [...taken, ...selection]),
    });
  };

  const next = (
    <View style={styles.foot}>
      <ButtonText
        text={t('Tab1_Student.PremiumBooking.next')}
        style={styles.next}
        textStyle={styles.nextWord}
        onPress={goNextStep}
      />
    </View>
  );
  return (
    <Page page={page} title={t('Tab1_Student.PremiumBooking.title')} footer={matched.value && next}>
      <Loaded load={matched}>{() => <BookingGrid diary={diary} onPress={choose} />}</Loaded>
    </Page>
  );
};

const styles = StyleSheet.create({
  foot: { alignSelf: 'flex-end', marginRight: 20 },
  next: { width: 130, backgroundColor: Colors.Logo },
  nextWord: { fontWeight: 'bold' },
});
