/*
 * Holds the explanations that the receipt page shows for each payment platform, built from a few
 * shared pieces for paragraphs, headings, payee rows and QR codes. The page picks a component from
 * the `instructions` record and tells it whether the user is a tutor, which changes the wording
 * for some platforms. Payee details come mostly from the settings, the other wording from the
 * translations. The Octopus code is exported on its own, because the page places it below the
 * upload button.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t, textsOf } from '@/i18n/Translations';
import { hostedPicture } from '@/net/hostedPicture';
import type { ReceiptPlatform } from '@/net/records';
import { redirectTo } from '@/platform/links';

/**
 * PayMe, AliPay and Octopus ignore this. They still fit the record's type, since TypeScript
 * accepts a function that takes fewer parameters.
 */
type Side = { isTutor: boolean };

const text = textsOf('Tab4_Tutor.AccountDepositPayment');

const Paragraph = ({ isSmall, children }: { isSmall?: boolean; children: ReactNode }) => (
  <Text style={isSmall ? styles.small : styles.paragraph}>{children}</Text>
);

/**
 * The `text` prop hides the module's `text` function in here, so callers must pass a text that is
 * already translated.
 */
const Heading = ({ text }: { text: string }) => (
  <ButtonsRow bold role="heading" color={Colors.DarkGray} viewStyles={styles.heading}>
    {text}
  </ButtonsRow>
);

/** The value can be selected, to paste it into the bank's app. */
const PayeeRow = ({ label, value }: { label: string; value: string }) => (
  <LabelValueRow
    hasDivider
    label={label}
    style={styles.payeeRow}
    value={
      <Text selectable style={styles.payee}>
        {value}
      </Text>
    }
  />
);

/**
 * Takes a file name, which `hostedPicture` turns into the image's source. The picture is fitted
 * whole into a fixed square, never cropped, and the alt text names it for screen readers.
 */
const QRCode = ({ picture }: { picture: string }) => (
  <Image source={hostedPicture(picture)} alt={t('Payment.qrCode')} contentFit="contain" style={styles.code} />
);

/**
 * Bank and account number form a single value, split by a line break, so they share one row and
 * one selectable text.
 */
const BankTransfer = ({ isTutor }: Side) => (
  <>
    <View>
      <Heading text={text('bankAccount')} />
      <PayeeRow label={text('accountName')} value={setting('PAYEE_NAME')} />
      <PayeeRow
        label={text('accountNumber')}
        value={`${setting('PAYEE_BANK')}\n${setting('PAYEE_ACCOUNT')}`}
      />
    </View>
    <Paragraph>{text('info')}</Paragraph>
    <Paragraph isSmall>{text(isTutor ? 'option' : 'option_student')}</Paragraph>
  </>
);

/**
 * The first payee value comes from the translations and the phone number from the settings, so a
 * change of payee may concern both places. The remark is nested in the paragraph to run on in the
 * same line, only bolder.
 */
const FPS = ({ isTutor }: Side) => (
  <>
    <Paragraph>
      {text(isTutor ? 'instruction_fps' : 'instruction_fps_student')}
      <Text style={styles.bold}>{text('instruction_fps_remark')}</Text>
    </Paragraph>
    <View>
      <Heading text={text('accountDetail')} />
      <PayeeRow label={text('accountNumber')} value={t('Payment.fpsPayee')} />
      <PayeeRow label={text('phoneNum')} value={setting('PAYEE_FPS_PHONE')} />
    </View>
    <Paragraph isSmall>{text('footer')}</Paragraph>
  </>
);

/**
 * The order here sets the numbers that the user reads: instruction3 becomes step 1 and
 * instruction7 step 5. Adding or moving a name renumbers the rest.
 */
const WECHAT_STEPS = [
  'instruction3',
  'instruction4',
  'instruction5',
  'instruction6',
  'instruction7',
] as const;

/**
 * The steps are joined into one paragraph with line breaks, and each gets the translated name of
 * the payment method to fill in. The heading and the closing note depend on the side, the steps
 * don't.
 */
const WechatPay = ({ isTutor }: Side) => {
  const instrument = t('Tab4_Tutor.TutorAccountDeposit.wechat');
  return (
    <>
      <Paragraph>
        {WECHAT_STEPS.map((step, place) => `${place + 1}. ${text(step, { instrument })}`).join('\n')}
      </Paragraph>
      <Heading text={text(isTutor ? 'qrcode' : 'qrcode_student')} />
      <QRCode picture="img_qrcode_wechatpay_new.png" />
      <Paragraph isSmall>{text(isTutor ? 'instruction2' : 'instruction2_student')}</Paragraph>
    </>
  );
};

/**
 * The part that PayMe and AliPay have in common. Its heading has no variant for students, unlike
 * the one for WechatPay.
 */
const ScanWith = ({ tool, picture }: { tool: string; picture: string }) => (
  <>
    <Paragraph>{text('instruction', { tool })}</Paragraph>
    <Heading text={text('qrcode')} />
    <QRCode picture={picture} />
  </>
);

const PayMe = () => (
  <>
    <ScanWith tool={t('Payment.payMe')} picture="img_qrcode_payme.png" />
    <Paragraph isSmall>{text('instruction2')}</Paragraph>
  </>
);

const AliPay = () => (
  <ScanWith tool={t('Tab4_Tutor.TutorAccountDeposit.aliPay')} picture="qrcode_alipay.png" />
);

/**
 * The paragraph is one text in three pieces, so that the voucher can be bold in the middle of a
 * line. There is no line break around it: it follows step 3 directly, and the next piece continues
 * the same sentence line before step 4 starts a new one.
 */
const Octopus = () => (
  <>
    <ButtonsRow bold size={Sizes.T6} color={Colors.SecondaryOrange} tx="Payment.octopus.warning" />
    <Paragraph>
      {`${t('Payment.octopus.step1')}\n${t('Payment.octopus.step2')}\n${t('Payment.octopus.step3')}`}
      <Text style={styles.bold}>{t('Payment.octopus.voucher')}</Text>
      {`${t('Payment.octopus.thenPay')}\n${t('Payment.octopus.step4')}\n${t('Payment.octopus.step5')}`}
    </Paragraph>
  </>
);

/** The text of each method's page, between the amount and the upload button. */
export const instructions: Record<ReceiptPlatform, (side: Side) => ReactNode> = {
  BankTransfer,
  FPS,
  WechatPay,
  PayMe,
  AliPay,
  Octopus,
};

/**
 * The link's address is put together on the tap, not on render, so it uses the settings as they
 * are at that moment.
 */
export const OctopusCode = () => (
  <View style={styles.octopus}>
    <QRCode picture="img_qrcode_octopus01.png" />
    <ButtonText
      text={` >> ${t('Payment.octopus.link')} << `}
      style={styles.link}
      onPress={() => redirectTo(`${setting('OCTOPUS_HOST')}/qrpayment?token=${setting('OCTOPUS_TOKEN')}`)}
    />
  </View>
);

const styles = StyleSheet.create({
  paragraph: { fontSize: Sizes.T5, lineHeight: 24, color: Colors.ContentGray },
  small: { fontSize: Sizes.T7, lineHeight: 20, color: Colors.RegularGray },
  bold: { fontWeight: 'bold' },
  heading: { marginTop: 6 },
  payeeRow: { minHeight: 52 },
  payee: { fontSize: Sizes.T4, fontWeight: 'bold', color: Colors.DarkGray, textAlign: 'right' },
  code: { width: 200, height: 200, alignSelf: 'center' },
  octopus: {
    gap: 14,
    paddingTop: 16,
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: Colors.horizontalDivider,
  },
  link: { width: 240 },
});
