/*
 * Draws a tutor as a row of fixed height: a heart where allowed, then a summary with photo, name,
 * price, school and tags. The row works out the tutor's id and a `tutor` record that is never
 * undefined, and passes both on with its own props, so that the parts of the summary choose their
 * form from the same flags. Pressing the summary reports the id to `onPress`, while the heart
 * changes the favourites by itself. Premium tutors get a larger photo, a title and a rating, but
 * no heart.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { showToast } from '@/components/dialogs/showToast';
import { Stars } from '@/components/fields/Stars';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { TutorRecord } from '@/net/records';
import { deviceOS } from '@/platform/device';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Avatar } from '../account/Avatar';
import { requireLogin } from '../account/guestGate';
import { toggleFavourite, useIsFavourite } from './favourites';
import { HEART_SIZE, PHOTO_SIZE, ROW_PADDING, tutorRowHeight } from './rowLayout';
import { TutorTags } from './TutorTags';
import { getTutorTag } from './tags';
import { getTutorPrice, interestedCount, type PriceFilter, schoolLine } from './tutorFacts';

/**
 * The platform decides on two details: the line under each row and the number of interested
 * students.
 */
const isIos = deviceOS() === 'ios';
/** On narrow screens the price's unit is below the amount, which leaves space for the name. */
const isNarrow = ScreenDimensions.width < 360;

export interface RowItemTutorInfoProps {
  /** Undefined until the list has loaded it. */
  item?: TutorRecord;
  /** The tutor's id, if `item` lacks it. */
  id?: number;
  /**
   * Shown as given. The name isn't taken from `item`, so a row without this prop has none.
   */
  name?: string;
  /**
   * Passed to the photo of ordinary tutors; the premium photo doesn't use it.
   */
  LastLogin?: number;
  /** With a new value the photo is loaded again. */
  time?: number;
  /** Hides the heart. */
  isDisplayOnly?: boolean;
  isPremiumTutor?: boolean;
  /** True in the list of favourites: leaves space for its tick box, and hides the price. */
  isFavourite?: boolean;
  /** The search. The price shown is that for its level and subject. */
  currentFilter?: PriceFilter;
  /** Called when the row is pressed. Pass the same function to all rows, or all are drawn again each time. */
  onPress?: (id: number) => void;
}

/** A tutor in a list that students see. */
export const RowItemTutorInfo = memo(function RowItemTutorInfo(props: RowItemTutorInfoProps) {
  const { item, id, isDisplayOnly, isPremiumTutor, onPress } = props;
  // The loaded record's id comes first. Without either id the row is still drawn, but it has no
  // heart and can't be pressed.
  const tutorId = item?.ID ?? id;
  // Before `item` is loaded the record holds nothing but the id, so the parts below can read its
  // fields without checking for a missing record. `tutor` comes after the props and carries the id
  // found above, even if `item` has none.
  const summary = <Summary {...props} tutor={{ ...item, ID: tutorId }} />;
  // The height comes from `tutorRowHeight` and not from the content, so loading a record doesn't
  // move the rows below. The heart is beside the pressable summary, not inside it, so the two have
  // separate press areas.
  return (
    <View style={[styles.row, { height: tutorRowHeight(isPremiumTutor) }, isIos && styles.ruled]}>
      {!isDisplayOnly && !isPremiumTutor && tutorId !== undefined && <Heart id={tutorId} />}
      {onPress && tutorId !== undefined ? (
        <Buttons viewStyles={styles.fill} style={styles.summary} onPress={() => onPress(tutorId)}>
          {summary}
        </Buttons>
      ) : (
        <View style={[styles.fill, styles.summary]}>{summary}</View>
      )}
    </View>
  );
});

type SummaryProps = RowItemTutorInfoProps & { tutor: TutorRecord };

/** The price is beside the name, so that school and tags have the whole width. */
const Summary = (props: SummaryProps) => {
  const { tutor, isPremiumTutor, isFavourite } = props;
  // Zero means that the number isn't shown. It is left out for premium tutors, among favourites
  // and on platforms other than iOS.
  const interested = isIos && !isPremiumTutor && !isFavourite ? interestedCount(tutor) : 0;
  return (
    <>
      <Photo {...props} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Name {...props} />
          {!isFavourite && <Price {...props} />}
        </View>
        <View style={styles.line}>
          <ButtonsRow size={Sizes.T7} color={Colors.ContentGray} numberLines={1} viewStyles={styles.fill}>
            {schoolLine(tutor)}
          </ButtonsRow>
          {interested > 0 && (
            <ButtonsRow size={Sizes.T9} color={Colors.RegularGray}>
              {t('Tab2_Student.RowItemTutorInfo.interestedstudent', { interested })}
            </ButtonsRow>
          )}
        </View>
        <TutorTags tags={getTutorTag(tutor, isPremiumTutor)} />
        {isPremiumTutor && <Rating {...tutor} />}
      </View>
    </>
  );
};

const Photo = ({ tutor, time, LastLogin, isPremiumTutor, isFavourite }: SummaryProps) => {
  // Any value other than 'M', even a missing one, counts as female here, as it does for the icon
  // beside the name.
  const isMale = tutor.Sex === 'M';
  const picture = { id: tutor.ID, sex: isMale ? 'M' : 'F', time, style: isFavourite && styles.besideTick };
  // The frame, its colour and the size of 80 are for premium photos; `premiumPhoto` makes that
  // frame 110 high. Both forms share `picture`, so the margin for the tick box and the reload by
  // `time` work in either.
  if (!isPremiumTutor) return <Avatar {...picture} size={PHOTO_SIZE} lastLogin={LastLogin} />;
  const backgroundColor = isMale ? Colors.LogoLight : Colors.OrangeLighter;
  return <Avatar {...picture} size={80} frameStyle={[styles.premiumPhoto, { backgroundColor }]} />;
};

const Name = ({ tutor, name, isPremiumTutor }: SummaryProps) => {
  // False for ordinary tutors even if their record has a title, so nothing is drawn for them.
  const title = isPremiumTutor && tutor.PremiumTutor?.customedTutorTitle;
  return (
    <View style={[styles.fill, styles.name]}>
      <ButtonsRow bold color={Colors.DarkGray} numberLines={1} viewStyles={styles.nickname}>
        {name}
      </ButtonsRow>
      <NamedPicture aria-label={t(tutor.Sex === 'M' ? 'General.male' : 'General.female')}>
        <Icon name={tutor.Sex === 'M' ? 'icon_gender_boy_small' : 'icon_gender_girl_small'} size={15} />
      </NamedPicture>
      {title ? (
        <ButtonsRow bold color={Colors.DarkGray} numberLines={1} viewStyles={styles.title}>
          {title}
        </ButtonsRow>
      ) : null}
    </View>
  );
};

const Price = ({ tutor, currentFilter, isPremiumTutor }: SummaryProps) => {
  // The filter goes along because a tutor's price depends on the level and subject searched for.
  const price = getTutorPrice(tutor, currentFilter, isPremiumTutor);
  // Zero or less means that there is no price to show, so a text takes its place instead of "$0".
  if (price <= 0)
    return (
      <ButtonsRow size={Sizes.T6} color={Colors.Trousers} tx="Tab2_Student.RowItemTutorInfo.negotiable" />
    );
  const amount = `$${price}`;
  return (
    <View style={isNarrow ? styles.stackedPrice : styles.price}>
      <ButtonsRow bold size={Sizes.T3} color={Colors.Trousers}>
        {amount}
      </ButtonsRow>
      <ButtonsRow size={Sizes.T9} color={Colors.RegularGray} tx="Tab2_Student.RowItemTutorInfo.fromhr" />
    </View>
  );
};

/**
 * A missing rank becomes 0, and the result is then `false`, which React draws as nothing. The
 * count is tested with a ternary because `RankCount && …` would yield a bare 0, and React Native
 * can't draw a number outside a text.
 */
const Rating = ({ Rank = 0, RankCount }: TutorRecord) =>
  Rank > 0 && (
    <View style={styles.line}>
      <Stars value={Rank} size={14} />
      {RankCount ? (
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
          {t('Tab2_Student.RowItemTutorInfo.ratings', { RankCount })}
        </ButtonsRow>
      ) : null}
    </View>
  );

const Heart = ({ id }: { id: number }) => {
  // The hook must stay on the left of `&&`: behind the login check it would be skipped for guests,
  // and React needs the same hooks in each render. Guests see a grey heart even if the id is among
  // the favourites.
  const isFavouriteTutor = useIsFavourite(id) && AppStatusManager.isUserLogin();
  const onPressFavouriteHeart = () => {
    // Comes before the toggle, so a guest's press changes no favourite, logs nothing and shows no
    // toast.
    if (!requireLogin()) return;
    // The result tells the new state. The event and the toast use it instead of
    // `isFavouriteTutor`, which still has the value from before the press.
    const isAdded = toggleFavourite(id);
    AnalyticsManager.logEvent(isAdded ? 'C_Student_TutorRow_AddCart' : 'C_Student_TutorRow_RemoveCart');
    showToast(t(`Tab2_Student.RowItemTutorInfo.${isAdded ? 'follow' : 'unfollow'}`));
  };
  // The press area reaches over the row's padding on the left and 20 points up and down. It isn't
  // widened on the right, where the summary begins.
  return (
    <Buttons
      role="checkbox"
      aria-checked={isFavouriteTutor}
      aria-label={t('Tab2_Student.RowItemTutorInfo.favourite')}
      style={styles.heart}
      hitSlop={{ left: ROW_PADDING, top: 20, bottom: 20 }}
      onPress={onPressFavouriteHeart}
    >
      <Icon name={isFavouriteTutor ? 'icon_heart_blue_green_filled' : 'icon_heart_grey'} />
    </Buttons>
  );
};

/**
 * `besideTick` moves the photo right by 30 to clear the tick box. The negative margins of
 * `stackedPrice` take 10 points off the height that the two-line price claims, so it adds less to
 * the name's line in a row whose height is fixed.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: ROW_PADDING, flexDirection: 'row', alignItems: 'center' },
  ruled: { borderBottomWidth: Sizes.Line, borderBottomColor: Colors.horizontalDivider },
  fill: { flex: 1 },
  summary: { paddingVertical: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  heart: { width: HEART_SIZE, height: HEART_SIZE, justifyContent: 'center' },
  besideTick: { marginLeft: 30 },
  premiumPhoto: { height: 110, borderRadius: 15 },
  texts: { flex: 1, gap: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 3 },
  nickname: { maxWidth: 100, flexShrink: 1 },
  /** Goes below the name if there is no room beside it. */
  title: { flexShrink: 1 },
  stackedPrice: { alignItems: 'flex-end', marginVertical: -5 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 1 },
});
