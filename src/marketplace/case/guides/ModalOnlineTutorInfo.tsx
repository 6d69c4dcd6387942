import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageLayer } from '@/components/layers/PageLayer';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type SettingName, setting } from '@/config/settings';
import { type TranslationKey, t } from '@/i18n/Translations';
import { redirectTo } from '@/platform/links';

export interface ModalOnlineTutorInfoHandle {
  openModal(): void;
  closeModal(): void;
}

/** How to get ready for lessons by video. */
export const ModalOnlineTutorInfo = ({ ref }: { ref?: Ref<ModalOnlineTutorInfoHandle> }) => {
  const [modalIsVisible, setModalIsVisible] = useState(false);
  const closeModal = () => setModalIsVisible(false);
  useImperativeHandle(ref, () => ({ openModal: () => setModalIsVisible(true), closeModal }));
  return (
    <PageLayer isVisible={modalIsVisible} title={t('Modal.videotutorial')} barColor={Colors.SecondaryOrange} onClose={closeModal}>
      <Chapter heading="Modal.4ready">{t('Modal.content')}</Chapter>
      <Chapter heading="Modal.download">
        {`${t('Modal.content2')}\n(`}
        <Link to="MEETING_DOWNLOAD_URL" />
        {`)\n${t('Modal.install')}`}
        <Link to="MEETING_INSTALL_URL" />
        {`\n${t('Modal.ipad_phone')}\n${t('Modal.android')}`}
        <Link to="MEETING_ANDROID_URL" />
        {`\n${t('Modal.apple')}`}
        <Link to="MEETING_IOS_URL" />
      </Chapter>
      <Chapter heading="Modal.zoomconnect">{t('Modal.zoomcontent')}</Chapter>
      <Chapter heading="Modal.start" isLast>
        {t('Modal.startcontent')}
      </Chapter>
    </PageLayer>
  );
};

const Chapter = ({ heading, isLast, children }: { heading: TranslationKey; isLast?: boolean; children: ReactNode }) => (
  <View style={[styles.chapter, !isLast && styles.divided]}>
    <ButtonsRow role="heading" bold color={Colors.DarkGray} tx={heading} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

const Link = ({ to }: { to: SettingName }) => (
  <Text role="link" style={styles.link} onPress={() => redirectTo(setting(to))}>
    {setting(to)}
  </Text>
);

const styles = StyleSheet.create({
  chapter: { gap: 8, paddingVertical: 20 },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  text: { fontSize: Sizes.T6, lineHeight: 24, color: Colors.ContentGray },
  link: { color: Colors.blue, textDecorationLine: 'underline' },
});
