/*
 * Walks the user through claiming the e-voucher in three steps: enter an address, confirm it, and
 * see that it is done. The outer component holds the address, so it survives going back from
 * confirming to entering, while the entry step keeps only whether the last try was refused. The
 * claim is sent from the confirm step, and the last step shows only once the submit reports
 * success. A failure opens a notice and leaves the step as it is, so the user can try again or
 * change the address.
 */
import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { DialogButton } from '@/components/dialogs/DialogButton';
import { notice } from '@/components/dialogs/notice';
import { BoxField } from '@/components/fields/BoxField';
import { Modals } from '@/components/layers/Modals';
import { BusyLayer } from '@/components/page/BusyLayer';
import { useFieldInSight } from '@/components/page/useFieldInSight';
import { useSubmit } from '@/components/page/useSubmit';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { createUniqueID } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { type Failure, failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { ScreenDimensions } from '@/platform/screen';
import { isContainEmail } from '@/tools/contactGuards';
import { campaignPicture } from '../campaign';

const text = textsOf('Offers.voucher');
const E_VOUCHER = 0;
/**
 * The last two digits are the alpha: 0x88 is 136 of 255, so the page behind stays visible through
 * a grey about 53% opaque.
 */
const BACKDROP = '#88888888';

interface ModalVoucherRedeemProps {
  /** The e-mail address shown at first. */
  value: string;
  /**
   * Called from the last step only, with the address that was sent in the claim.
   */
  onConfirm: (email: string) => void;
  /**
   * Offered while the claim is not yet done. After that, `onConfirm` is the way out.
   */
  onRequestClose: () => void;
}

/** Claims the e-voucher for referrals. It is open as long as it is rendered, and starts afresh each time. */
export const ModalVoucherRedeem = ({ value, onConfirm, onRequestClose }: ModalVoucherRedeemProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const { submit, waiting } = useSubmit(dialog);
  const [step, setStep] = useState<'enter' | 'confirm' | 'done'>('enter');
  // Copied from `value` on the first render only. A later change of the prop does not reach it, so
  // the caller must have the address ready before rendering this.
  const [DetailInfo, setDetailInfo] = useState(value);

  // `as const` keeps the return type at the literal `true` instead of widening it to boolean.
  const onFailure = (failure: Failure) => {
    dialog.current?.openModal(notice(failureText(failure)));
    return true as const;
  };
  const claim = async () => {
    // A function rather than a started request, so that each run makes its own new unique IDs. The
    // referral detail goes along with a test of it: a truthy StatusVoucherCoupon there counts as
    // claimed.
    const send = () =>
      askChecked(
        requests.applyReferralReward({
          rewardType: E_VOUCHER,
          DetailInfo,
          uniqueID: `Discount-${createUniqueID()}`,
        }),
        requests.getReferralDetail({ uniqueID: `Discount-${createUniqueID()}` }),
        ({ StatusVoucherCoupon }) => Boolean(StatusVoucherCoupon),
      );
    // A falsy result keeps the confirm step open with the address untouched.
    if (await submit(send, { onFailure })) setStep('done');
  };

  // In the last step `cancel` is undefined, so closing goes through the button that calls
  // `onConfirm`.
  return (
    <Modals
      label={text('title')}
      cancel={step === 'done' ? undefined : onRequestClose}
      backgroundColor={BACKDROP}
      backgroundColorEdge={BACKDROP}
      justifyContent="center"
    >
      <View style={styles.card}>
        {step === 'enter' && (
          <EmailEntry email={DetailInfo} onChange={setDetailInfo} onDone={() => setStep('confirm')} />
        )}
        {step === 'confirm' && (
          <View style={styles.body}>
            <Title words={text('confirmTitle')} />
            <Paragraph style={styles.centred}>{`${text('sentTo')}${DetailInfo}`}</Paragraph>
            <View style={styles.pair}>
              <View style={styles.half}>
                <DialogButton word={t('General.confirm')} onPress={claim} />
              </View>
              <View style={styles.half}>
                <DialogButton kind="secondary" word={t('General.change')} onPress={() => setStep('enter')} />
              </View>
            </View>
          </View>
        )}
        {step === 'done' && (
          <View style={styles.body}>
            <Title words={t('General.done')} />
            <Paragraph>{text('withinMonth')}</Paragraph>
            <Paragraph>{text('notReceived')}</Paragraph>
            <DialogButton word={t('General.confirm')} onPress={() => onConfirm(DetailInfo)} />
          </View>
        )}
        <BusyLayer waiting={waiting} />
      </View>
      <AlertsModal ref={dialog} />
    </Modals>
  );
};

const Title = ({ words, color = Colors.Logo }: { words: string; color?: string }) => (
  <ButtonsRow bold role="heading" size={Sizes.T0} color={color} textAlign="center">
    {words}
  </ButtonsRow>
);

const EmailEntry = ({
  email,
  onChange,
  onDone,
}: {
  email: string;
  onChange: (email: string) => void;
  onDone: () => void;
}) => {
  // Lost when this step unmounts, so someone who returns from confirming starts without the error
  // text.
  const [isRefused, setIsRefused] = useState(false);
  const scroller = useFieldInSight();
  // Clears the refusal at the first keystroke, because the text it judged is no longer the one in
  // the field. The address is checked again only on submit.
  const change = (typed: string) => {
    setIsRefused(false);
    onChange(typed);
  };
  // With "handled", a tap on the submit button counts even while the keyboard is open, instead of
  // only closing it. The error row has a fixed height, so the button does not jump when the text
  // appears.
  return (
    <ScrollView ref={scroller} bounces={false} keyboardShouldPersistTaps="handled">
      <View style={styles.band}>
        <Image alt="" source={campaignPicture('voucher')} style={styles.voucher} />
      </View>
      <View style={styles.body}>
        <Title words={text('title')} color={Colors.DarkGray} />
        <Paragraph>{text('congratulation')}</Paragraph>
        <Paragraph>{text('byEmail')}</Paragraph>
        <BoxField
          placeholder={text('placeholder')}
          keyboardType="email-address"
          value={email}
          onChangeText={change}
        />
        <ButtonsRow size={Sizes.T6} color={Colors.red} viewStyles={styles.error}>
          {isRefused && text('badEmail')}
        </ButtonsRow>
        <DialogButton
          word={t('General.submit')}
          onPress={() => (isContainEmail(email) ? onDone() : setIsRefused(true))}
        />
      </View>
    </ScrollView>
  );
};

/**
 * Read once when the module loads, so the sizes below do not follow a later change of the screen.
 * On a screen 400 wide the card is 320 and the voucher picture 160 square.
 */
const { width, height } = ScreenDimensions;

const styles = StyleSheet.create({
  card: {
    width: 0.8 * width,
    maxHeight: 0.8 * height,
    flexShrink: 1,
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
  },
  band: { alignItems: 'center', backgroundColor: '#F84960' },
  voucher: { width: 0.4 * width, height: 0.4 * width },
  body: { padding: 18, gap: 10 },
  centred: { textAlign: 'center' },
  pair: { flexDirection: 'row' },
  half: { flex: 1 },
  error: { height: 20 },
});
