/*
 * Leads the user through a series of full-screen pictures, chosen by role, with one button to go
 * on. The parent opens it through the handle and may pass an action to run at the end. `opening`
 * holds these options and also decides whether the guide is visible, so clearing it closes the
 * guide. Each press is logged before the page changes.
 */
import { Image } from 'expo-image';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Modals } from '@/components/layers/Modals';
import { EmptyView } from '@/components/loading/LoadViews';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { tutorialPicture } from '@/net/hostedPicture';
import { ScreenDimensions } from '@/platform/screen';
import { isTutor } from '@/session/role';

/**
 * Must match the number of hosted pictures for both roles, as their names are built from the page
 * number.
 */
const LAST_PAGE = 7;

export interface GuideHandle {
  openModal(options: { closeAction?: () => void }): void;
}

const forwardWord = (page: number): string => {
  if (page === 1) return t('Modal.good');
  return t(page === LAST_PAGE ? 'Modal.complete' : 'Modal.nextPage');
};

/** Seven pictures that explain the chatroom. The user has to go through all of them. */
export const ModalChatroomGuide = ({ ref }: { ref?: Ref<GuideHandle> }) => {
  const [opening, setOpening] = useState<{ closeAction?: () => void }>();
  const [page, setPage] = useState(1);
  // Remembers which page failed rather than a plain flag: if picture 3 can't be loaded, page 4
  // still tries its own. The button works on a failed page too, so the user isn't stuck.
  const [failedPage, setFailedPage] = useState<number>();
  useImperativeHandle(ref, () => ({
    openModal(options) {
      // The component stays mounted between openings, so without this a second opening would start
      // on the last page.
      setPage(1);
      setOpening(options);
    },
  }));

  const [role, pictures] = isTutor() ? ['tutor', 'chat_tutor'] : ['student', 'chat_new'];
  const goOn = () => {
    const isLast = page === LAST_PAGE;
    // On page 3 a tutor logs `tutor_illustration(forced)_step3`; on page 7 the ending is `_last`.
    AnalyticsManager.logEvent(`${role}_illustration(forced)_${isLast ? 'last' : `step${page}`}`);
    if (!isLast) return setPage(page + 1);
    setOpening(undefined);
    // `opening` is still the value from this render, so the action can be called although the
    // state was just cleared.
    opening?.closeAction?.();
  };
  return (
    <Modals
      isVisible={Boolean(opening)}
      label={t('Modal.guide', { value: page })}
      cancelable={false}
      disableBack
      backgroundColor={Colors.Background1}
      backgroundColorEdge={Colors.Background1}
      rise={0}
    >
      {failedPage === page ? (
        <EmptyView icon="icon_load_failed" text={t('Modal.guideFailed')} />
      ) : (
        <Image
          source={tutorialPicture(`${pictures}_${page}`)}
          alt={t('Modal.guide', { value: page })}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onError={() => setFailedPage(page)}
        />
      )}
      <View style={styles.bar}>
        <ButtonText text={forwardWord(page)} style={styles.button} textStyle={styles.word} onPress={goOn} />
      </View>
    </Modals>
  );
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0.15 * ScreenDimensions.height },
  button: {
    width: 90,
    height: 35,
    paddingHorizontal: 0,
    borderWidth: 2,
    borderColor: Colors.white,
    backgroundColor: Colors.PrimaryGreen,
  },
  word: { fontSize: Sizes.T5, fontWeight: 'bold' },
});
