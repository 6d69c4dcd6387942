/*
 * Draws the VIP card of the account tab, with a badge and, for a tutor who isn't a VIP, a row of
 * numbered steps. The wallet drives both: without one, the card has its title and background but
 * neither badge nor steps. A tap on the card logs an event and opens
 * TutorWalletBindCardDepositPage, whatever the state.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { ADVANTAGES } from '@/marketplace/money/BindCardAdvantages';
import { isVIP, type Wallet } from '@/marketplace/money/balance';
import { getRelativelyWidth } from '@/tools/layout';

const text = textsOf('Tab4_Tutor.TutorAccountSummaryPage');

const onClickBindOrDeposit = () => {
  AnalyticsManager.logEvent('C_Tutor_Account_BindOrDeposit');
  navigate('TutorWalletBindCardDepositPage');
};

/** Says whether the tutor is a VIP. Until the wallet has loaded, it says neither. */
export const VipCard = ({ wallet }: { wallet?: Wallet }) => {
  // Has three values: undefined without a wallet, else what isVIP says. The steps are therefore
  // compared with false, as !isOpened would show them during loading too and then take them away
  // from a VIP.
  const isOpened = wallet && isVIP(wallet);
  return (
    <Buttons
      class="TouchableWithoutFeedback"
      viewStyles={styles.place}
      style={styles.card}
      onPress={onClickBindOrDeposit}
    >
      <Svg style={StyleSheet.absoluteFill} width="100%" height="100%">
        <Defs>
          <LinearGradient id="vip" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={Colors.blue} />
            <Stop offset="1" stopColor={Colors.gradientDarkBlue} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#vip)" />
      </Svg>
      <View style={styles.head}>
        <Icon name="icon_medal_gray" size={26} color={Colors.white} />
        <ButtonsRow bold size={Sizes.T3} color={Colors.white} viewStyles={styles.wide}>
          {text('vip')}
        </ButtonsRow>
        {wallet && (
          <ButtonsRow
            bold
            size={Sizes.T8}
            color={isOpened ? Colors.darkBlue : Colors.white}
            viewStyles={[styles.badge, isOpened && styles.white]}
          >
            {text(isOpened ? 'vipOpened' : 'openVip')}
          </ButtonsRow>
        )}
      </View>
      {isOpened === false && <Steps />}
    </Buttons>
  );
};

/**
 * Each step takes an equal share of the width. The icon name is the key, so two entries of
 * ADVANTAGES must not share an icon. Places count from 0, so 1 is added for the first step to read
 * 1.
 */
const Steps = () => (
  <View style={styles.steps}>
    {ADVANTAGES.map(({ icon, caption }, place) => (
      <View key={icon} style={styles.step}>
        <View>
          <Icon name={icon} size={36} color={Colors.white} />
          <ButtonsRow
            bold
            size={Sizes.T10}
            color={Colors.darkBlue}
            viewStyles={[styles.number, styles.white]}
          >
            {place + 1}
          </ButtonsRow>
        </View>
        <ButtonsRow size={Sizes.T8} color={Colors.white} textAlign="center" tx={caption} />
      </View>
    ))}
  </View>
);

/**
 * The negative margin lifts the card 28 over the banner above it, half the head's height of 56, so
 * a change to either shifts the overlap. On the card, overflow cuts the gradient to the rounded
 * corners. The number is a circle, as its radius of 8 is half its side of 16, and it starts 14 to
 * the left of the icon.
 */
const styles = StyleSheet.create({
  place: { marginTop: -28, marginHorizontal: getRelativelyWidth(Sizes.paddingLeft) },
  card: { borderRadius: 14, overflow: 'hidden' },
  head: { height: 56, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  badge: {
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: Colors.white,
    borderRadius: 13,
  },
  white: { backgroundColor: Colors.white },
  steps: { flexDirection: 'row', paddingHorizontal: 8, paddingBottom: 16 },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  number: {
    position: 'absolute',
    left: -14,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
