/*
 * Takes a coupon code, has it added and then shows a congratulation in place of the input. The
 * state `added` is the switch between the two views: unset means the input, set means the result.
 * Submitting goes through the page handle, which also supplies the waiting flag and the error
 * dialog. From the congratulation, goOn leads on to a course or back out of the page.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { TextField } from '@/components/fields/TextField';
import { PageScroll } from '@/components/page/PageScroll';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { addCoupon } from '@/marketplace/money/addCoupon';
import { hostedPicture } from '@/net/hostedPicture';
import { type AddedCoupon, CouponResultCode } from '@/net/records';
import { ScreenDimensions } from '@/platform/screen';
import { isTutor } from '@/session/role';
import { CouponKind, congratulation } from './couponKinds';

interface CodeEntryProps {
  page: PageHandle;
  firstCode?: string;
  /** Leads away from the page once the coupon is added. */
  back: () => void;
}

export const CodeEntry = ({ page, firstCode, back }: CodeEntryProps) => {
  const params = useParams<'TutorCouponScan'>();
  // The prop goes before the route's code. `??` lets an empty `firstCode` stand instead of falling
  // through to the route. Both are read only on mount, so later changes to them leave the typed
  // text alone.
  const [code, setCode] = useState(firstCode ?? params.code ?? '');
  // Required, so both fields are filled in before the result is shown and the views need no
  // fallbacks.
  const [added, setAdded] = useState<Required<AddedCoupon>>();
  // The empty list limits this to the mount; typing a code does not report the screen again.
  useEffect(() => AnalyticsManager.setCurrentScreen('S_Tutor_Account_Coupon_Scan'), []);

  const addCouponByInput = async () => {
    if (code === '') return;
    const answer = await page.submit(() => addCoupon(code), {
      onFailure: (failure) => {
        AnalyticsManager.logEvent('C_Tutor_Account_Coupon_By_Input_Failed');
        // Only a refusal with this one code gets the fixed text. Any other failure is passed whole
        // to errorDialog, which makes the message from it.
        const isUnusable = failure.kind === 'refused' && failure.code === CouponResultCode.unusable;
        const problem = isUnusable ? t('PreLoadDataManager.errorCodeMapping.error_2104') : failure;
        page.openDialog({ ...errorDialog(problem), cancelable: false });
        return true;
      },
    });
    // A missing answer means that adding failed, and the typed code stays in the field. An answer
    // without a `value` still counts as a success, hence the optional chaining below.
    if (!answer) return;
    AnalyticsManager.logEvent('C_Tutor_Account_Coupon_By_Input_Success');
    // `||` replaces a type of 0 as well as a missing one. An answer without a value becomes the
    // type moneyOff with the CourseCode '', and goOn then takes the ordinary way back.
    setAdded({ Type: answer.value?.Type || CouponKind.moneyOff, CourseCode: answer.value?.CourseCode ?? '' });
  };
  const goOn = ({ Type, CourseCode }: Required<AddedCoupon>) => {
    // A course coupon without a code has no page to open and takes the way back. With a code, the
    // early return skips the reset, so the congratulation is still there if the student returns to
    // this mounted view.
    if (Type === CouponKind.course && CourseCode)
      return navigate('StudentLiveAppliedDetailPage', { CourseCode });
    // The caller's callback gets the code that was added. The two resets matter if this view stays
    // mounted after `back`: it then shows an empty field and not the old congratulation.
    params.onNavigateBack?.(code);
    back();
    setAdded(undefined);
    setCode('');
  };

  return (
    <PageScroll contentContainerStyle={styles.content}>
      {added ? (
        <>
          <Congratulation type={added.Type} />
          <ButtonText
            text={t(added.Type === CouponKind.event ? 'General.confirm' : 'Tab4_Tutor.Discountcode.toCheck')}
            style={styles.button}
            onPress={() => goOn(added)}
          />
        </>
      ) : (
        <>
          <View style={styles.card}>
            <Image
              source={hostedPicture('icon_gift_green.png')}
              alt=""
              contentFit="contain"
              style={styles.closedGift}
            />
            <TextField
              placeholder={t('Coupon.placeholder')}
              autoCapitalize="none"
              autoCorrect={false}
              style={styles.field}
              value={code}
              onChangeText={setCode}
              onSubmitEditing={addCouponByInput}
            />
          </View>
          <ButtonText
            text={t('General.get')}
            style={[styles.button, page.waiting && styles.waiting]}
            onPress={addCouponByInput}
          />
        </>
      )}
    </PageScroll>
  );
};

/**
 * The wording depends on the coupon's type and on whether the user is a tutor. The second text may
 * be absent, and then only the headline is drawn.
 */
const Congratulation = ({ type }: { type: number }) => {
  const [headline, line] = congratulation(type, isTutor());
  return (
    <View style={styles.card}>
      <Image
        source={hostedPicture('icon_gift_green_open.png')}
        alt=""
        contentFit="contain"
        style={styles.openGift}
      />
      <ButtonsRow bold size={Sizes.T2} color={Colors.DarkGray} tx={headline} />
      {line && <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} tx={line} />}
    </View>
  );
};

/**
 * The other sizes derive from this one. On a screen 400 wide the card is 320 wide and at least 256
 * high, and the closed gift is 224 wide. It is worked out once on import, so it does not follow a
 * later change of the screen's width.
 */
const CARD = 0.8 * ScreenDimensions.width;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 24, paddingVertical: 32 },
  card: {
    width: CARD,
    minHeight: 0.8 * CARD,
    gap: 14,
    paddingVertical: 20,
    alignItems: 'center',
    borderRadius: 14,
    backgroundColor: Colors.Background1,
  },
  closedGift: { width: 0.7 * CARD, aspectRatio: 85 / 62 },
  openGift: { width: CARD, aspectRatio: 50 / 41 },
  field: {
    width: '85%',
    height: 44,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
    fontSize: Sizes.T3,
    color: Colors.DarkGray,
    textAlign: 'center',
  },
  button: { width: CARD },
  waiting: { backgroundColor: Colors.LightGray },
});
