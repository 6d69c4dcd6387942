/*
 * Draws a poster in one of two layouts, chosen by `config.fullScreen`, from the same picture and
 * confirm button. It keeps no state: the caller holds `visible`, and a press only calls `confirm`
 * or `closeModal`, so the poster stays up until the caller changes `visible`. Colours, labels and
 * ratios that the configuration lacks are filled in here, close to where they are drawn.
 */
import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { PosterButton, PosterPopupItem } from '@/session/types';
import { inkOn } from './inkOn';

export interface PosterModalProps {
  config: PosterPopupItem;
  visible: boolean;
  confirm: () => void;
  closeModal: () => void;
}

const BACKDROP = '#00000080';
const BUTTON_HEIGHT = 50;
/**
 * Width to height of a picture button whose own ratio is missing or 0: at a height of 50 it
 * becomes 200 wide.
 */
const BUTTON_RATIO = 4;

/** Shows a poster, on the full screen or in a card. */
export const PosterModal = (props: PosterModalProps) =>
  props.config.fullScreen ? <ModalFullScreenPoster {...props} /> : <ModalCenterPoster {...props} />;

/**
 * What can be pressed depends on `btn`. Without it there is only the cross. With `isFullView` the
 * whole picture confirms, and a separate button is added only if `btn.url` gives it a picture.
 * Without `isFullView` the button is the only way to confirm.
 */
const ModalCenterPoster = ({ config, visible, confirm, closeModal }: PosterModalProps) => {
  const { btn, backgroundColor = Colors.white } = config;
  return (
    <Modals
      label={t('Notices.poster')}
      isVisible={visible}
      cancel={closeModal}
      cancelable={false}
      backgroundColor={BACKDROP}
      backgroundColorEdge={BACKDROP}
      justifyContent="center"
    >
      <View style={[styles.card, { backgroundColor }]}>
        {btn?.isFullView ? (
          <Buttons class="TouchableWithoutFeedback" aria-label={t('General.go')} onPress={confirm}>
            <Picture config={config} />
          </Buttons>
        ) : (
          <Picture config={config} />
        )}
        {btn && (btn.url || !btn.isFullView) && (
          <View style={styles.overPicture}>
            <ConfirmButton btn={btn} confirm={confirm} />
          </View>
        )}
        <Buttons
          aria-label={t('General.close')}
          viewStyles={styles.corner}
          style={styles.cross}
          hitSlop={8}
          onPress={closeModal}
        >
          <Icon name="icon_cross" size={18} color={Colors.white} />
        </Buttons>
      </View>
    </Modals>
  );
};

/**
 * `btn` falls back to an empty object, so unlike the card this layout has a confirm button even if
 * none is configured. The picture scrolls on its own, which keeps both buttons in view under a
 * tall poster. The text of the lower button lies directly on the configured background, hence its
 * colour comes from `inkOn`.
 */
const ModalFullScreenPoster = ({ config, visible, confirm, closeModal }: PosterModalProps) => {
  const { btn = {}, backgroundColor = Colors.white } = config;
  return (
    <Modals
      label={t('Notices.poster')}
      isVisible={visible}
      cancel={closeModal}
      cancelable={false}
      backgroundColor={backgroundColor}
      backgroundColorEdge={backgroundColor}
    >
      <ScrollView style={styles.page} bounces={false}>
        <Picture config={config} />
      </ScrollView>
      <ConfirmButton btn={btn} confirm={confirm} />
      <Buttons style={styles.later} onPress={closeModal}>
        <ButtonsRow size={Sizes.T5} color={inkOn(backgroundColor)} tx="Notices.later" />
      </Buttons>
    </Modals>
  );
};

/**
 * The width is fixed and the height follows from the ratio: 2 gives a picture half as high as it
 * is wide. A ratio of 0 counts as missing and gives a square.
 */
const Picture = ({ config }: Pick<PosterModalProps, 'config'>) => (
  <Image
    alt=""
    source={config.url}
    contentFit="contain"
    style={{ width: '100%', aspectRatio: config.aspectRatio || 1 }}
  />
);

/**
 * Shows the picture at `btn.url` if there is one, else the label on a coloured ground. The label
 * is passed on as `aria-label` in both cases, since the picture itself has an empty `alt`.
 */
const ConfirmButton = ({ btn, confirm }: { btn: PosterButton; confirm: () => void }) => {
  const {
    label = t('General.confirm'),
    fontColor = Colors.white,
    backgroundColor = Colors.SecondaryOrange,
  } = btn;
  return (
    <Buttons
      aria-label={label}
      viewStyles={styles.buttonArea}
      style={[styles.button, !btn.url && { backgroundColor }]}
      onPress={confirm}
    >
      {btn.url ? (
        <Image
          alt=""
          source={btn.url}
          contentFit="contain"
          style={{ height: BUTTON_HEIGHT, aspectRatio: btn.aspectRatio || BUTTON_RATIO }}
        />
      ) : (
        <Text numberOfLines={1} style={[styles.label, { color: fontColor }]}>
          {label}
        </Text>
      )}
    </Buttons>
  );
};

const styles = StyleSheet.create({
  card: { width: '85%', maxHeight: '94%', borderRadius: 16, overflow: 'hidden' },
  overPicture: { position: 'absolute', left: 0, right: 0, bottom: 15, alignItems: 'center' },
  corner: { position: 'absolute', top: 10, left: 10 },
  cross: { padding: 6, borderRadius: 15, backgroundColor: BACKDROP },
  page: { width: '100%', marginBottom: 12 },
  buttonArea: { width: '80%' },
  button: {
    height: BUTTON_HEIGHT,
    borderRadius: BUTTON_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { paddingHorizontal: 16, fontSize: Sizes.T3, fontWeight: 'bold' },
  later: { padding: 16 },
});
