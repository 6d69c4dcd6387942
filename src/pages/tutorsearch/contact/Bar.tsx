/*
 * Supplies the parts from which the bars below a tutor's profile are put together: the strip, its
 * buttons and the price. They hold no state, and the look follows from the props given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon, type IconProps } from '@/img/Icon';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import type { TutorRecord } from '@/net/records';

/** The props of each bar below a profile. */
export interface BarProps {
  page: PageHandle;
  params: TutorInfoParams;
  /** Empty until it has loaded. */
  tutor: TutorRecord;
  /**
   * The bars use this id for their requests, so they don't have to wait for `tutor` to load.
   */
  TID: number;
  tutorName: string;
}

export const Bar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

interface BarButtonProps {
  text: string;
  icon?: IconProps['name'];
  /** The colour of outline and text. With it, the button is white. */
  outline?: string;
  /** Its share of the bar's width. */
  flex?: number;
  /**
   * Leaving it out disables the button. The recommendation bar does so after the last tutor.
   */
  onPress?: () => void;
}

/**
 * The outline colour also paints the icon and the text. Without it the button is filled and its
 * text is white.
 */
export const BarButton = ({ text, icon, outline, flex = 1, onPress }: BarButtonProps) => (
  <Buttons
    disabled={!onPress}
    viewStyles={{ flex }}
    style={[styles.button, outline !== undefined && { borderColor: outline, backgroundColor: Colors.White }]}
    onPress={onPress}
  >
    {icon && <Icon name={icon} size={18} color={outline} />}
    <ButtonsRow bold size={Sizes.T5} color={outline ?? Colors.White} numberLines={1}>
      {text}
    </ButtonsRow>
  </Buttons>
);

interface StartingPriceProps {
  /**
   * Zero or less shows the "negotiable" text instead of an amount, so a caller without a price can
   * pass -1.
   */
  price: number;
  /**
   * Undefined hides the line about places, while 0 is a real value and shows it.
   */
  vacancy?: number;
}

/**
 * With 0 places the line turns orange and starts with the "full" text before the count; with 3 it
 * is grey and gives just the count. The check against undefined is needed because a plain truth
 * test would treat 0 as absent.
 */
export const StartingPrice = ({ price, vacancy }: StartingPriceProps) => (
  <View style={styles.offer}>
    {price > 0 ? (
      <View style={styles.price}>
        <ButtonsRow bold size={Sizes.T0} color={Colors.Trousers}>{`$${price}`}</ButtonsRow>
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} tx="TutorInfo.perhourstart" />
      </View>
    ) : (
      <ButtonsRow bold color={Colors.Trousers} tx="TutorInfo.negotiable" />
    )}
    {vacancy !== undefined && (
      <ButtonsRow size={Sizes.T8} color={vacancy === 0 ? Colors.SecondaryOrange : Colors.ContentGray}>
        {`${vacancy === 0 ? t('TutorInfo.full') : ''}${t('TutorInfo.RemainSpace')}${vacancy}${t('TutorInfo.unit')}`}
      </ButtonsRow>
    )}
  </View>
);

/**
 * Filled and outlined buttons both have the 1 point border, so they are the same size. The radius
 * of 23 is half the height of 46, which rounds the ends fully. The minimum width of `offer` keeps
 * room for the price beside the buttons.
 */
const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 20,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderTopWidth: 1,
    borderColor: Colors.horizontalDivider,
    backgroundColor: Colors.White,
  },
  button: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 23,
    borderColor: BRAND,
    backgroundColor: BRAND,
  },
  offer: { flex: 1, minWidth: 104 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
});
