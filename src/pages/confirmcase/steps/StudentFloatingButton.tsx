import { useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { useDrag } from '@/components/useDrag';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';

const SIZE = 50;
/** A touch that moves less than this is a tap. */
const SLACK = 6;
const SIGN = '?';
const { width, height } = ScreenDimensions;
/** Below the tab that opens the case. Further down it would cover the newest box, whose buttons are needed most. */
const START = { x: width - SIZE - 4, y: 288 };

const within = (value: number, most: number) => Math.max(0, Math.min(value, most));

/** Opens the frequent questions. The button floats over the chat and can be dragged, but never off the screen. */
export const StudentFloatingButton = ({ goToFAQMain }: { goToFAQMain: () => void }) => {
  const [position] = useState(() => new Animated.ValueXY(START));
  const resting = useRef(START);
  const movedBy = ({ dx, dy }: { dx: number; dy: number }) => ({
    x: within(resting.current.x + dx, width - SIZE),
    y: within(resting.current.y + dy, height - 3 * SIZE),
  });
  const drag = useDrag({
    isMine: (_, { dx, dy }) => Math.hypot(dx, dy) > SLACK,
    onMove: (_, gesture) => position.setValue(movedBy(gesture)),
    onEnd: (_, gesture) => {
      resting.current = movedBy(gesture);
    },
  });
  return (
    <Animated.View {...drag} style={[styles.place, { transform: position.getTranslateTransform() }]}>
      <Buttons aria-label={t('ModalChatroomSteps.faq')} style={styles.disc} onPress={goToFAQMain}>
        <ButtonsRow bold size={Sizes.textExtraLarge} color={Colors.white}>
          {SIGN}
        </ButtonsRow>
      </Buttons>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0, zIndex: 8 },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.PrimaryGreen,
    boxShadow: '0 2px 8px #00000033',
  },
});
