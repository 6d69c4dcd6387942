/*
 * Shows a legal document in a modal card whose button turns on once the reader has come to the
 * end. The scroll view reports its own height, the height of the text and the offset through three
 * callbacks; `follow` merges each report into `position` and lets `hasReachedEnd` judge the whole,
 * so their order does not matter. Both ways out, the button and the modal's cancel, go through
 * `close`, which clears the measurements before it calls the owner. Visibility belongs to the
 * owner.
 */
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import type { LegalDocument } from './documents';
import { hasReachedEnd } from './readToEnd';

export interface TermsModalProps {
  modalVisible: boolean;
  /** Called when the reader leaves without agreeing: by the phone's back button or a tap beside the card. */
  cancel: () => void;
  /** Called by the button, which works once the reader has seen the end. By default, the button calls `cancel`. */
  agree?: () => void;
}

interface TermsCardProps extends TermsModalProps {
  document: LegalDocument;
  button: TranslationKey;
}

/** A legal text to be read to its end: only then can its button be pressed. */
export const TermsCard = ({ modalVisible, cancel, agree = cancel, document, button }: TermsCardProps) => {
  const [isEnableButton, setIsEnableButton] = useState(false);
  // A ref, not state: scrolling changes it again and again, and nothing drawn depends on it. Zero
  // heights mean not measured yet, for which `hasReachedEnd` says false.
  const position = useRef({ visibleHeight: 0, offset: 0, contentHeight: 0 });

  const follow = (change: Partial<typeof position.current>) => {
    position.current = { ...position.current, ...change };
    // Only turns the button on, so scrolling back up does not disable it. With 500 visible of
    // 2000, the offset 1480 is the first that does: 500 + 1480 = 2000 - 20.
    if (hasReachedEnd(position.current)) setIsEnableButton(true);
  };
  const close = (leave: () => void) => () => {
    // An old offset must not be added to the sizes of the next reading: 1480 left over would pass
    // a text of 2000 as read before any scrolling.
    position.current = { visibleHeight: 0, offset: 0, contentHeight: 0 };
    leave();
  };
  // After a press, the button has to be earned again by another reading to the end.
  const press = close(() => {
    agree();
    setIsEnableButton(false);
  });

  return (
    <Modals isVisible={modalVisible} cancel={close(cancel)} justifyContent="center" label={t(document.title)}>
      <View style={styles.card}>
        <ScrollView
          contentContainerStyle={styles.content}
          scrollEventThrottle={100}
          onLayout={({ nativeEvent }: LayoutChangeEvent) =>
            follow({ visibleHeight: nativeEvent.layout.height })
          }
          onContentSizeChange={(_, contentHeight) => follow({ contentHeight })}
          onScroll={({ nativeEvent }) => follow({ offset: nativeEvent.contentOffset.y })}
        >
          <DocumentText {...document} />
        </ScrollView>
        <Buttons
          style={[styles.button, !isEnableButton && styles.greyButton]}
          disabled={!isEnableButton}
          onPress={press}
        >
          <Text style={[styles.buttonWord, !isEnableButton && styles.greyWord]}>{t(button)}</Text>
        </Buttons>
      </View>
    </Modals>
  );
};

/**
 * Numbers come from the position in the arrays, not from the translation keys: the first paragraph
 * of the second part gets `2.1`, and only if it has a sub-heading. The translation keys also serve
 * as React keys, so none may occur twice among its siblings.
 */
const DocumentText = ({ title, opening, parts, closing }: LegalDocument) => (
  <>
    <Text role="heading" style={styles.title}>
      {t(title)}
    </Text>
    {opening && <Text style={styles.text}>{t(opening)}</Text>}
    {parts.map(({ heading, body }, part) => (
      <View key={heading} style={styles.part}>
        <Text role="heading" style={styles.heading}>{`${part + 1}. ${t(heading)}`}</Text>
        {body.map(({ subheading, text }, index) => (
          <View key={text} style={index > 0 && styles.paragraph}>
            {subheading && <Text style={styles.text}>{`${part + 1}.${index + 1} ${t(subheading)}`}</Text>}
            <Text style={styles.text}>{t(text)}</Text>
          </View>
        ))}
      </View>
    ))}
    {closing && <Text style={[styles.text, styles.part]}>{t(closing)}</Text>}
  </>
);

const BUTTON_HEIGHT = 56;

const styles = StyleSheet.create({
  card: {
    width: '90%',
    height: 0.8 * ScreenDimensions.height,
    borderRadius: Sizes.selectorRadius,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  content: { padding: 20 },
  title: { marginTop: 8, marginBottom: 20, fontSize: 20, fontWeight: 'bold', color: Colors.DarkGray },
  part: { marginTop: 24 },
  heading: { marginBottom: 6, fontSize: Sizes.T4, fontWeight: 'bold', color: Colors.DarkGray },
  paragraph: { marginTop: 12 },
  text: { fontSize: Sizes.T6, lineHeight: 20, color: Colors.Matterhorn },
  button: {
    height: BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: Colors.horizontalDivider,
  },
  greyButton: { backgroundColor: '#88888855' },
  buttonWord: { fontSize: Sizes.T2, fontWeight: 'bold', color: Colors.black },
  greyWord: { color: Colors.textNormal },
});
