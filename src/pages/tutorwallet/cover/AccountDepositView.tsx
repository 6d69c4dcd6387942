/*
 * Lets the tutor pick a top-up amount with a slider and then a payment method. The amount lives in
 * this view's state and leaves it only through navigation: pressing a method logs an event and
 * opens that method's page with the amount as a parameter. Nothing is sent to the server from
 * here. Below the choices come the privileges and the refund policy, shared with the card view.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { SliderRow } from '@/components/fields/SliderRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { PageScroll } from '@/components/page/PageScroll';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { Policy, Privileges, QuestionsTooltip } from './notes';

const text = textsOf('Tab4_Tutor.TutorAccountDeposit');

/**
 * Also the slider's minimum, so an amount of 0 can't be chosen.
 */
const STEP = 100;
/**
 * Should stay a multiple of STEP, so that the stops run evenly: 100, 200, 300, 400 and 500.
 */
const HIGHEST = 500;

/** The tutor chooses the amount and the method of a top-up. The method's page takes the receipt. */
export const AccountDepositView = () => {
  // Starts at the highest amount; the tutor slides down for less.
  const [price, setPrice] = useState(HIGHEST);
  // The key of this page, handed on so that the method's page receives it together with the price.
  const go_back_key = usePageKey();
  // The method's name is part of both the event and the route: 'FPS' logs C_Tutor_DP_FPS and opens
  // AccountDepositFPS. Renaming a method here therefore changes both, and a new one needs a page
  // with a matching name.
  const depositBy = (method: 'BankTransfer' | 'FPS') => {
    AnalyticsManager.logEvent(`C_Tutor_DP_${method}`);
    navigate(`AccountDeposit${method}`, { price, adminFee: 0, go_back_key });
  };
  return (
    <PageScroll hasMargins={false}>
      <Text style={styles.reminder}>
        {text('depositReminder0')}
        <Text style={styles.bold}>{text('depositReminder1')}</Text>
        {text('depositReminder2')}
      </Text>
      <View style={styles.body}>
        <View>
          <LabelValueRow
            label={text('topupvalue')}
            hint={<QuestionsTooltip names={['depositWhy', 'feeWhen']} />}
            value={<ButtonsRow bold size={28} color={Colors.DarkGray}>{`$${price}`}</ButtonsRow>}
          />
          <SliderRow
            aria-label={text('topupvalue')}
            minimumValue={STEP}
            maximumValue={HIGHEST}
            step={STEP}
            value={price}
            onValueChange={setPrice}
          />
        </View>
        <View style={styles.methods}>
          <Method icon="icon_bank_transfer" label={text('bank')} onPress={() => depositBy('BankTransfer')} />
          <Method
            icon="icon_money_green"
            label={t('Tab3_Student.AccountDepositRemain.fps')}
            onPress={() => depositBy('FPS')}
          />
        </View>
        <Privileges />
        <Policy
          title="Tab4_Tutor.TutorAccountDeposit.refundAnyTime"
          text="Tab4_Tutor.TutorAccountDeposit.refundDetails"
        />
      </View>
    </PageScroll>
  );
};

/**
 * One square button with an icon above its label. It is declared after the view that uses it,
 * which works because the view reads it only when rendering, after the module has loaded.
 */
const Method = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Buttons style={styles.method} onPress={onPress}>
    <Icon name={icon} size={40} color={Colors.Logo} />
    <ButtonsRow size={Sizes.T5} color={Colors.DarkGray}>
      {label}
    </ButtonsRow>
  </Buttons>
);

const styles = StyleSheet.create({
  reminder: {
    paddingHorizontal: 24,
    paddingVertical: 12,
    fontSize: Sizes.T7,
    lineHeight: 20,
    color: Colors.Trousers,
    backgroundColor: Colors.LogoLight,
  },
  bold: { fontWeight: 'bold' },
  body: { gap: 26, paddingHorizontal: 24, paddingTop: 12, paddingBottom: 28 },
  methods: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
  method: {
    width: 108,
    height: 108,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: Colors.Logo,
    borderRadius: 14,
  },
});
