import { memo, type ReactNode, useRef } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { HeaderPicture } from '@/img/HeaderPicture';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { redirectTo } from '@/platform/links';
import { getHeaderMarginTop, getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { SlotRow } from '../fields/SlotRow';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { HeaderShareButton, type HeaderShareButtonProps } from './HeaderShareButton';

export interface TopHeaderViewProps extends HeaderShareButtonProps {
  headerText?: ReactNode;
  headerTextColor?: ColorValue;
  /** Replaces the title. */
  header?: ReactNode;
  headerBackground?: ColorValue;
  /** Shows `HeaderPicture` as background, as on the first pages of the tabs. */
  isOnPicture?: boolean;
  border?: boolean;
  headerLeft?: ReactNode;
  headerRight?: ReactNode;

  isShowBackButton?: boolean;
  backButtonIcon?: IconName;
  backButtonTintColor?: string;
  /** Called by the back button. With it, the next three options aren't used. */
  backButtonOnPress?: () => void;
  /** Called first by the back button, which then goes back with `navigation`, if given. */
  goBackFunction?: () => void;
  navigation?: { goBack: () => void };
  /** Called instead of going back on the navigation. */
  goBackNavigate?: () => void;
  /** Shows a cross instead of the arrow. It only calls `crossButtonOnPress`. */
  isShowCrossButton?: boolean;
  crossButtonOnPress?: () => void;

  isShowShareButton?: boolean;
  isShowCSButton?: boolean;
  csButtonOnPress?: () => void;
}

const BACK_SLOP = { top: 13, bottom: 13, left: 20 };

/** Opens the messaging app with a question about a payment to customer support. */
export const writeToSupport = () =>
  redirectTo(
    `whatsapp://send?phone=${setting('CS_WHATSAPP_NUMBER')}&text=${encodeURIComponent(t('Support.paymentQuestion'))}`,
  );

/** Returns the last value that wasn't empty. So a title or button that the page sets to nothing stays visible. */
const useLastGiven = <Value,>(value: Value): Value => {
  const last = useRef(value);
  if (value) last.current = value;
  return last.current;
};

const BackButton = (props: TopHeaderViewProps) => {
  const { isShowCrossButton, backButtonIcon = 'icon_arrow_left_light_green', backButtonTintColor } = props;
  const goBack = () => {
    if (isShowCrossButton) return props.crossButtonOnPress?.();
    if (props.backButtonOnPress) return props.backButtonOnPress();
    props.goBackFunction?.();
    if (props.navigation) (props.goBackNavigate ?? props.navigation.goBack)();
  };
  return (
    <Buttons
      aria-label={t(isShowCrossButton ? 'General.close' : 'General.back')}
      style={styles.back}
      hitSlop={BACK_SLOP}
      onPress={goBack}
    >
      <Icon
        name={isShowCrossButton ? 'btn_cross_blue_green' : backButtonIcon}
        size={22}
        color={backButtonTintColor}
      />
    </Buttons>
  );
};

const ContactButton = ({ onPress = writeToSupport }: { onPress?: () => void }) => (
  <Buttons viewStyles={styles.contactPlace} style={styles.contact} hitSlop={11} onPress={onPress}>
    <ButtonsRow size={Sizes.T7} color={Colors.White} tx="TopHeaderView.contact" />
  </Buttons>
);

const Header = (props: TopHeaderViewProps) => {
  const isShowBackButton = useLastGiven(props.isShowBackButton);
  const headerLeft = useLastGiven(props.headerLeft);
  const headerRight = useLastGiven(props.headerRight);
  const headerText = useLastGiven(props.headerText);
  return (
    <SlotRow
      style={[styles.bar, { backgroundColor: props.headerBackground }, props.border && styles.border]}
      ground={props.isOnPicture && <HeaderPicture />}
      left={
        <>
          {isShowBackButton && <BackButton {...props} />}
          {headerLeft}
        </>
      }
      middle={
        props.header ??
        (headerText && (
          <ButtonsRow
            role="heading"
            bold
            size={Sizes.T2}
            color={props.headerTextColor ?? Colors.black}
            textAlign="center"
            numberLines={1}
          >
            {headerText}
          </ButtonsRow>
        ))
      }
      right={
        <>
          {props.isShowShareButton && <HeaderShareButton {...props} />}
          {props.isShowCSButton && <ContactButton onPress={props.csButtonOnPress} />}
          {headerRight}
        </>
      }
    />
  );
};

/** The header of almost all pages. */
export const TopHeaderView = memo(Header);

const styles = StyleSheet.create({
  bar: {
    height: 56,
    paddingTop: getHeaderMarginTop(),
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
  },
  border: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  back: { width: 50, height: 30, marginLeft: -10, paddingLeft: 10, justifyContent: 'center' },
  contactPlace: { marginLeft: 10 },
  contact: {
    width: 75,
    height: 22.5,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
});
