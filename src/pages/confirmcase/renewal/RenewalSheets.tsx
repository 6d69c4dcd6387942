/*
 * Presents the advantages of a renewal on one full page that comes in two forms. Both exported
 * components render `RenewalPage` and differ in title, button word and the cross in the header.
 * They pass their props on whole, `ref` included, so the opener's handle reaches the page that
 * owns the open state. The footer button closes the page and then runs `confirmCase`.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PageLayer } from '@/components/layers/PageLayer';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { OrangeButton } from '../detail/CasePage';

/**
 * `text` is both the React key and the last part of the translation key. `as const` keeps the
 * strings as literal types, so they can be checked as names of icons and texts.
 */
const ADVANTAGES = [
  { icon: 'icon_change_tutor', text: 'sameTutor' },
  { icon: 'icon_scholarship', text: 'scholarship' },
  { icon: 'icon_refund_ontime', text: 'refund' },
] as const;

/**
 * Without `confirmCase`, the footer button just closes the page.
 */
interface RenewalSheetProps {
  confirmCase?: () => void;
  ref?: Ref<ModalHandle>;
}

/**
 * What the two forms set for themselves. Since the back button is always hidden, a page without
 * `hasCross` has no button in its header, and the footer button is the one to leave by.
 */
interface RenewalPageProps extends RenewalSheetProps {
  title: string;
  word: string;
  hasCross?: boolean;
}

const RenewalPage = ({ title, word, hasCross, confirmCase, ref }: RenewalPageProps) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  const confirm = () => {
    closeModal();
    confirmCase?.();
  };
  // `hitSlop` adds 10 on each side, so the cross of 25 by 25 answers to touches in an area of 45
  // by 45.
  const cross = (
    <Buttons aria-label={t('General.close')} hitSlop={10} onPress={closeModal}>
      <Icon name="icon_cross" size={25} color={Colors.white} />
    </Buttons>
  );
  // If `hasCross` is missing, `headerRight` gets undefined, for which React draws nothing.
  return (
    <PageLayer
      isVisible={isOpen}
      title={title}
      barColor={Colors.SecondaryOrange}
      header={{ isShowBackButton: false, headerRight: hasCross && cross }}
      footer={<OrangeButton text={word} onPress={confirm} />}
      onClose={closeModal}
    >
      <View style={styles.picture}>
        {ADVANTAGES.map(({ icon, text }) => (
          <View key={text} style={styles.advantage}>
            <Icon name={icon} size={72} />
            <ButtonsRow color={Colors.ContentGray} textAlign="center" tx={`ModalChatroomRenewal.${text}`} />
          </View>
        ))}
      </View>
    </PageLayer>
  );
};

/** Tells what the student gains by renewing a course on the platform. */
export const ModalChatroomRenewalDetail = (props: RenewalSheetProps) => (
  <RenewalPage {...props} title={t('ModalChatroomRenewal.detailTitle')} word={t('Modal.confirm')} />
);

/** Shows the same page with a button to apply for a renewal. */
export const ModalChatroomRenewalApply = (props: RenewalSheetProps) => (
  <RenewalPage
    {...props}
    hasCross
    title={t('ModalChatroomRenewal.applyTitle')}
    word={t('Modal.applyreissuance')}
  />
);

/**
 * The height is 500 on screens at least 640 high and shrinks below that: a screen of 600 gives
 * 460. It is worked out once, when the module loads, and the advantages are spread evenly over it.
 */
const styles = StyleSheet.create({
  picture: {
    height: Math.min(500, ScreenDimensions.height - 140),
    paddingTop: 24,
    justifyContent: 'space-evenly',
  },
  advantage: { alignItems: 'center', gap: 12 },
});
