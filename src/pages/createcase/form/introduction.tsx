/*
 * Draws two static blocks: a row of benefits side by side and a card with the invited tutors. Both
 * take their texts by translation key and keep no state, so what they show follows from the
 * constant table and the tutorList prop.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { UserIconList } from './UserIconList';

/**
 * A name serves as React key and as the end of two translation keys: 'benefitTutor' reads
 * Tab2_Student.CreateCase.benefitTutor for the title and the same key with _desp for the text
 * below. A new entry therefore needs both translations.
 */
const BENEFITS = [
  { name: 'benefitTutor', icon: 'btn_pencil_blue_green' },
  { name: 'benefitSupport', icon: 'icon_service' },
  { name: 'benefitScholarship', icon: 'icon_scholarship' },
] as const;

/** The advantages of a short-term course. */
export const Benefits = () => (
  <View style={styles.benefits}>
    {BENEFITS.map(({ name, icon }) => (
      <View key={name} style={styles.benefit}>
        <View style={styles.picture}>
          <Icon name={icon} size={26} />
        </View>
        <ButtonsRow bold size={Sizes.T6} color={Colors.DarkGray} tx={`Tab2_Student.CreateCase.${name}`} />
        <ButtonsRow
          size={Sizes.T8}
          color={Colors.RegularGray}
          textAlign="center"
          tx={`Tab2_Student.CreateCase.${name}_desp`}
        />
      </View>
    ))}
  </View>
);

/**
 * The text takes the free width, which pushes the tutors' icons to the right edge. The whole list
 * is handed on, with 3 as its max.
 */
export const InvitedTutors = ({ tutorList }: { tutorList: readonly number[] }) => (
  <View style={styles.card}>
    <Icon name="icon_mail_grey" size={22} />
    <ButtonsRow
      size={Sizes.T6}
      color={Colors.ContentGray}
      viewStyles={styles.fill}
      tx="Tab2_Student.CreateCase.contact"
    />
    <UserIconList listData={tutorList} max={3} />
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  benefits: { marginBottom: 12, flexDirection: 'row' },
  benefit: { flex: 1, alignItems: 'center', gap: 4 },
  picture: { padding: 12, borderRadius: 25, backgroundColor: Colors.Background1 },
  card: {
    marginBottom: 4,
    padding: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.Background1,
  },
});
