/*
 * Lets a tutor mark teaching hours in a grid of the week. The opener's value is turned into lists
 * of hours by day, edited here as local state, and turned back when the header's arrow is pressed.
 * Until then the opener knows nothing of the changes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { PREMIUM_HOURS, readPremiumHours, writePremiumHours } from '@/marketplace/schedule/premiumHours';
import { clockText } from '@/marketplace/schedule/timeLines';
import { WeekCell, WeekFrame, WeekLegend, WeekTitle } from '@/marketplace/schedule/WeekFrame';
import { toggled } from '@/tools/lists';

const text = textsOf('Tab1_Tutor.TutorPremiumRegisterPage');

/** The hours of the week in which a premium tutor teaches. Only the header's arrow passes them to the opener. */
export const TutorPremiumAvailableTimePage = () => {
  const page = usePage();
  const { availableTime, updateAvailableTime } = useParams<'TutorPremiumAvailableTimePage'>();
  // Read once, at the first render; a later change of the parameter would not replace the tutor's
  // edits.
  const [hours, setHours] = useState(() => readPremiumHours(availableTime));
  // Takes the day's list out, changes it and puts it back beside the untouched days. A day without
  // a list starts from an empty one. As object keys, 1 and '1' are the same day.
  const toggle = (day: string | number, hour: number) =>
    setHours(({ [day]: held = [], ...others }) => ({
      ...others,
      [day]: toggled(held, hour),
    }));
  // The hours are handed over before going back, so the opener has them when it shows again.
  const back = () => {
    updateAvailableTime?.(writePremiumHours(hours));
    goBack();
  };
  // A cell is checked if its day's list includes its hour; a day without a list counts as
  // unchecked.
  return (
    <Page isForm page={page} title={text('hours')} onBack={back} onBackKey={goBack}>
      <View style={styles.body}>
        <WeekLegend color={Colors.Logo} text={text('teachable')} />
        <WeekFrame
          isScrolling
          rows={PREMIUM_HOURS}
          rowHeight={39}
          labelWidth={46}
          label={(hour) => <WeekTitle>{clockText(hour)}</WeekTitle>}
          cell={(hour, day) => (
            <WeekCell
              label={t('Tab4_Tutor.TimeTable.cell', {
                day: text('days')[Number(day)] ?? '',
                period: clockText(hour),
              })}
              checked={Boolean(hours[day]?.includes(hour))}
              onPress={() => toggle(day, hour)}
            />
          )}
        />
      </View>
    </Page>
  );
};

const styles = StyleSheet.create({ body: { flex: 1, gap: 8, padding: 12, paddingRight: 24 } });
