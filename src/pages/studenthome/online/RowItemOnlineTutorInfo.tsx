/*
 * Draws an online tutor as a fixed-width card: the avatar and texts above, the price and an arrow
 * on a tinted band below. It has no press handling, state or loading of its own. The carousel
 * wraps it in a button and passes the nickname and last login, while the texts and the price are
 * derived from the record.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Avatar } from '@/marketplace/account/Avatar';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import type { ListedTutor } from '@/net/records';
import { HourlyPrice } from './HourlyPrice';
import { studyLine, subjectHashtags } from './onlineTutors';

/**
 * Shared with the row of the full list, which adds its tint and press action.
 */
export interface OnlineTutorProps {
  item: ListedTutor;
  /**
   * Undefined until the nickname is known; the card is drawn all the same, with an empty name.
   */
  name?: string;
  LastLogin?: number;
}

/** The card of an online tutor on the home page. */
export const RowItemOnlineTutorInfo = ({ item, name, LastLogin }: OnlineTutorProps) => {
  // Any value other than M, a missing one included, gets the female avatar and icon.
  const isMale = item.Sex === 'M';
  return (
    <View style={styles.card}>
      <View style={styles.upper}>
        <Avatar
          id={item.ID}
          sex={isMale ? 'M' : 'F'}
          size={80}
          lastLogin={LastLogin}
          dotColor={Colors.emerald}
        />
        <View style={styles.texts}>
          <View style={styles.nameLine}>
            <ButtonsRow bold size={Sizes.T3} color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
              {name}
            </ButtonsRow>
            <Icon name={isMale ? 'icon_gender_boy_small' : 'icon_gender_girl_small'} size={15} />
          </View>
          <ButtonsRow size={Sizes.T7} color={Colors.ContentGray} numberLines={1}>
            {studyLine(item)}
          </ButtonsRow>
          <ButtonsRow bold size={Sizes.T7} color={Colors.Logo} numberLines={1}>
            {subjectHashtags(item)}
          </ButtonsRow>
        </View>
      </View>
      <View style={styles.lower}>
        <HourlyPrice price={getTutorPrice(item)} size={24} />
        <Icon name="icon_circle_white_arrow_right_transaparent" size={28} color={Colors.Logo} />
      </View>
    </View>
  );
};

/**
 * The name is capped at 100 so that the icon stays beside it. Of the card's 275, the borders,
 * padding, avatar and gap take 2 + 20 + 80 + 12, which leaves 161 for the texts, and the name line
 * needs at most 100 + 3 + 15 = 118. Hiding the overflow clips the lower band to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  card: {
    width: 275,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: Colors.ShadowBlue2,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: '0 4px 12px #00829114',
  },
  upper: { padding: 10, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  nameLine: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 3 },
  name: { maxWidth: 100 },
  lower: {
    height: 60,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#F7FDFB',
  },
});
