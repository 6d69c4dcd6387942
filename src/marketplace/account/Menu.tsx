/*
 * Lays out menus as headed blocks of pressable rows. A block only gives its children a heading and
 * margins, while a row reports its own analytics event and leaves the action to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Badge } from '@/components/text/Badge';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { getRelativelyWidth } from '@/tools/layout';

/** Rows under a heading. `aside` stands at the other end of the heading's line. */
export const MenuBlock = ({
  title,
  aside,
  children,
}: {
  title: TranslationKey;
  aside?: ReactNode;
  children: ReactNode;
}) => (
  <View style={styles.block}>
    <View style={styles.heading}>
      <ButtonsRow bold role="heading" size={Sizes.T3} color={Colors.DarkGray} tx={title} />
      {aside}
    </View>
    {children}
  </View>
);

interface MenuRowProps {
  label: TranslationKey;
  icon: IconName;
  /**
   * The name of the analytics event, logged at each press.
   */
  event: string;
  count?: number;
  onPress: () => void;
}

/**
 * Without a `count`, or with 0, there is no badge. The comparison matters: a bare `count &&` would
 * hand the number 0 to React Native, which can't render it outside a text.
 */
export const MenuRow = ({ label, icon, event, count = 0, onPress }: MenuRowProps) => (
  <Buttons
    style={styles.row}
    onPress={() => {
      // Logged before the action, so the event is recorded under the page where the row was
      // pressed, even if `onPress` opens another.
      AnalyticsManager.logEvent(event);
      onPress();
    }}
  >
    <Icon name={icon} size={22} color={Colors.Logo} />
    <ButtonsRow size={Sizes.T5} color={Colors.MediumGrey} viewStyles={styles.label} tx={label} />
    {count > 0 && <Badge text={count} />}
    <Icon name="icon_arrow_go_gray" size={16} />
  </Buttons>
);

const styles = StyleSheet.create({
  block: { marginTop: 22, paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  heading: { marginBottom: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  label: { flex: 1 },
});
