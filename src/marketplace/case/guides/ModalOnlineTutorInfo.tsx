/*
 * Shows a layer with four chapters on getting ready for video lessons, including links to the
 * meeting software. The caller opens it through a ref, and `useModalHandle` holds whether it is
 * visible. Texts come from translations and addresses from the settings, so neither is written out
 * here.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PageLayer } from '@/components/layers/PageLayer';
import { type ModalHandle, useModalHandle } from '@/components/layers/useModalHandle';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { type SettingName, setting } from '@/config/settings';
import { type TranslationKey, t } from '@/i18n/Translations';
import { redirectTo } from '@/platform/links';

/** Explains how to prepare for lessons by video. */
export const ModalOnlineTutorInfo = ({ ref }: { ref?: Ref<ModalHandle> }) => {
  // There is no prop for visibility: the ref is the caller's way to reach the layer, and
  // `closeModal` is what the layer's own close control runs.
  const [modalIsVisible, closeModal] = useModalHandle(ref);
  return (
    <PageLayer
      isVisible={modalIsVisible}
      title={t('Modal.videotutorial')}
      barColor={Colors.SecondaryOrange}
      onClose={closeModal}
    >
      <Chapter heading="Modal.4ready">
        <Words tx="Modal.content" />
      </Chapter>
      <Chapter heading="Modal.download">
        <Words tx="Modal.content2" />
        <Link before="(" to="MEETING_DOWNLOAD_URL" after=")" />
        <Link before={t('Modal.install')} to="MEETING_INSTALL_URL" />
        <Words tx="Modal.ipad_phone" />
        <Link before={t('Modal.android')} to="MEETING_ANDROID_URL" />
        <Link before={t('Modal.apple')} to="MEETING_IOS_URL" />
      </Chapter>
      <Chapter heading="Modal.zoomconnect">
        <Words tx="Modal.zoomcontent" />
      </Chapter>
      <Chapter heading="Modal.start" isLast>
        <Words tx="Modal.startcontent" />
      </Chapter>
    </PageLayer>
  );
};

/**
 * Puts a heading above its content and a line below it. `isLast` removes that line, so the layer
 * does not end with a divider.
 */
const Chapter = ({
  heading,
  isLast,
  children,
}: {
  heading: TranslationKey;
  isLast?: boolean;
  children: ReactNode;
}) => (
  <View style={[styles.chapter, !isLast && styles.divided]}>
    <ButtonsRow role="heading" bold color={Colors.DarkGray} tx={heading} />
    {children}
  </View>
);

const Words = ({ tx }: { tx: TranslationKey }) => <Text style={styles.text}>{t(tx)}</Text>;

/**
 * The same setting is shown and opened, so the visible address is the one a tap leads to. `before`
 * and `after` are finished strings rather than translation keys, because they may be plain
 * brackets. The whole line reacts to a tap, not just the underlined part.
 */
const Link = ({ before, to, after }: { before: string; to: SettingName; after?: string }) => (
  <Buttons role="link" onPress={() => redirectTo(setting(to))}>
    <Text style={styles.text}>
      {before}
      <Text style={styles.link}>{setting(to)}</Text>
      {after}
    </Text>
  </Buttons>
);

const styles = StyleSheet.create({
  chapter: { gap: 8, paddingVertical: 20 },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  text: { fontSize: Sizes.T6, lineHeight: 24, color: Colors.ContentGray },
  link: { color: Colors.blue, textDecorationLine: 'underline' },
});
