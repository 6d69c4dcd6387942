/*
 * Draws the seven days of a check-in week as a strip, each with its coins and, if done, a tick.
 * The only input is the number of days done; a day is ticked if its place in the list is below
 * that number. Names and amounts are looked up as texts, so nothing is calculated from the coins.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { CardNote } from '../CheckinParts';

const text = textsOf('Tab1_Student.StudentDailyCheckinPage');

/**
 * The order matters, because places count from 0: with 3 days done, places 0 to 2 are ticked, up
 * to `thirdDay`. Without a number no day is ticked, and from 7 on all are. The day's key also
 * serves as the React key and must stay unique.
 */
const WEEK = [
  ['firstDay', 'coinValue1'],
  ['secondDay', 'coinValue1'],
  ['thirdDay', 'coinValue1'],
  ['forthDay', 'coinValue1'],
  ['fifthDay', 'coinValue1'],
  ['sixthDay', 'coinValue5'],
  ['seventhDay', 'coinValue5'],
] as const;

/** The seven days of a streak with the coins for each. Days already checked in have a tick. */
export const WeekCard = ({ daysDone = 0 }: { daysDone?: number }) => (
  <>
    <View style={styles.title}>
      <ButtonsRow bold role="heading" color={Colors.Logo}>
        {text('getTevrinCoinsTitle')}
      </ButtonsRow>
      <Icon name="icon_tevrin_coins" size={26} />
    </View>
    <CardNote>{text('getTevrinCoinsDescription')}</CardNote>
    <View style={styles.strip}>
      {WEEK.map(([day, amount], place) => (
        <Day key={day} name={text(day)} amount={text(amount)} isTicked={place < daysDone} />
      ))}
    </View>
  </>
);

/**
 * `accessible` makes the day one element for screen readers, with the label standing for its
 * contents. The label must therefore say whether the day is done, as the tick is only a picture.
 * The cell has a fixed height, so a day without a tick is as tall as the others.
 */
const Day = ({ name, amount, isTicked }: { name: string; amount: string; isTicked: boolean }) => (
  <NamedPicture
    accessible
    aria-label={t(`Tab1_Tutor.SignInInfo.${isTicked ? 'checkedIn' : 'notCheckedIn'}`, { day: name })}
    style={styles.day}
  >
    <ButtonsRow bold size={Sizes.T7} color={Colors.SecondaryOrange} textAlign="center">
      {amount}
    </ButtonsRow>
    <View style={styles.cell}>
      <ButtonsRow size={Sizes.T10} color={Colors.Trousers} viewStyles={styles.slanted}>
        {name}
      </ButtonsRow>
      {isTicked && <Icon name="icon_complete_checkin" size={26} />}
    </View>
  </NamedPicture>
);

/**
 * On a screen 400 wide the card is 320, less 28 of padding. The six gaps take 18 of the remaining
 * 292, which leaves each day about 39, enough for the tick of 26. Turning by 330 degrees equals
 * tilting the name 30 degrees to the left.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  strip: { alignSelf: 'stretch', marginBottom: 8, flexDirection: 'row', gap: 3 },
  day: { flex: 1, gap: 4 },
  cell: {
    height: 80,
    paddingTop: 18,
    paddingBottom: 8,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 8,
    backgroundColor: Colors.LogoLight,
  },
  slanted: { transform: [{ rotate: '330deg' }] },
});
