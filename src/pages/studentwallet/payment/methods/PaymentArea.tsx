/*
 * Draws the choice of payment methods for an order and starts the one that is tapped. The amount
 * decides between rows of tiles and a single confirm button; both lead through `pay` to the
 * matching function of usePayment. That hook also supplies the state of the card form and the web
 * window, which are rendered here.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { ModalCreditCardInput } from '@/marketplace/money/ModalCreditCardInput';
import { hostedPicture } from '@/net/hostedPicture';
import { getRelativelyWidth } from '@/tools/layout';
import { SectionTitle } from '../Notes';
import { type PaymentWord, words } from '../words';
import type { Order } from './order';
import { usePayment } from './usePayment';
import { WebPaymentWindow } from './WebPaymentWindow';

/**
 * Each entry has either an icon or a logo, and Tile tells them apart by the presence of the `icon`
 * key. `satisfies` checks the entries but keeps their exact keys, from which Method is derived.
 */
const TILES = {
  BankTransfer: { label: 'bank', icon: 'icon_bank_transfer' },
  FPS: { label: 'fps', logo: 'icon_fps.png' },
  AliPayBusiness: { label: 'alipay', icon: 'icon_alipay' },
  CreditCard: { label: 'creditcard', icon: 'icon_credit_card' },
  Octopus: { label: 'octopus', logo: 'icon_octopus_v2.png' },
} as const satisfies Record<string, { label: PaymentWord; icon?: IconName; logo?: string }>;

export type Method = keyof typeof TILES;

interface PaymentAreaProps {
  page: PageHandle;
  order: Order;
  /** Rows of buttons. False leaves a gap. */
  methods: readonly (readonly (Method | false)[])[];
  /** True while the amount may still change: a tap on a method then does nothing. */
  isOnHold?: boolean;
}

/** The payment methods. When nothing is left to pay, a single button confirms instead. */
export const PaymentArea = ({ page, order, methods, isOnHold }: PaymentAreaProps) => {
  const { begin, card, webWindow } = usePayment(page);
  // Returns a handler, so `isOnHold` and `order` are those of the latest render when the tap
  // comes. While on hold, `||` stops before `begin` is reached. The parameter is wider than Method
  // because the confirm button passes 'Scholarship', which has no tile.
  const pay = (method: keyof typeof begin) => () => isOnHold || begin[method](order);
  // The card form and the web window stand beside the choice of tiles or button, so they stay
  // mounted if the amount drops to zero. Rows are keyed by their joined content, such as
  // 'FPS,false', so no two rows may be equal.
  return (
    <View style={isOnHold && styles.onHold}>
      {order.amount > 0 ? (
        <>
          <SectionTitle text={words('paymethod')} />
          {methods.map((row) => (
            <View key={row.join()} style={styles.row}>
              {row.map((method, column) =>
                method ? (
                  <Tile key={method} method={method} onPress={pay(method)} />
                ) : (
                  <View key={String(column)} style={styles.place} />
                ),
              )}
            </View>
          ))}
        </>
      ) : (
        <View style={styles.confirmPlace}>
          <ButtonText text={words('confirmclass')} style={styles.confirm} onPress={pay('Scholarship')} />
        </View>
      )}
      <ModalCreditCardInput {...card} modalCancelable={false} />
      {webWindow && <WebPaymentWindow {...webWindow} />}
    </View>
  );
};

const Tile = ({ method, onPress }: { method: Method; onPress: () => void }) => {
  const tile = TILES[method];
  return (
    <Buttons viewStyles={styles.place} style={styles.tile} onPress={onPress} aria-label={words(tile.label)}>
      {'icon' in tile ? (
        <Icon name={tile.icon} size={32} />
      ) : (
        <Image source={hostedPicture(tile.logo)} alt="" contentFit="contain" style={styles.logo} />
      )}
      <ButtonsRow size={Sizes.T7} color={Colors.DarkGray}>
        {words(tile.label)}
      </ButtonsRow>
    </Buttons>
  );
};

/**
 * `place` is shared by tiles and gaps: both take an equal part of the row, so a false entry keeps
 * its neighbour from stretching.
 */
const styles = StyleSheet.create({
  onHold: { opacity: 0.4, pointerEvents: 'none' },
  row: { flexDirection: 'row', gap: 8, marginBottom: 8 },
  place: { flex: 1 },
  tile: {
    height: 74,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.horizontalDivider,
    borderRadius: Sizes.selectorRadius,
  },
  logo: { width: 50, height: 32 },
  confirmPlace: { alignItems: 'center' },
  confirm: { width: getRelativelyWidth(150) },
});
