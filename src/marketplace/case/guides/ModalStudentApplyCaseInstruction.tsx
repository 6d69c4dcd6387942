/*
 * Shows a full-page guide of four pictures in a carousel, with either a bar for moving on or just
 * an arrow back. The parent owns the visibility and changes it in
 * `showStudentApplyCaseInstrcution`; `Pages` owns the current page. Swipes and the bar's button
 * both update that page, which sets the dots, the button and the background. Pages count from 1
 * here, but the carousel counts from 0.
 */
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { Carousel, type CarouselHandle } from '@/components/lists/Carousel';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { tutorialPicture } from '@/net/hostedPicture';
import { deviceOS } from '@/platform/device';
import { ScreenDimensions } from '@/platform/screen';

const PAGES = [1, 2, 3, 4];
/**
 * The last page gets a green background and other buttons, so this follows the length of `PAGES`.
 */
const LAST = PAGES.length;
/**
 * Width divided by height: a picture 390 wide is about 844 high.
 */
const PICTURE_RATIO = 0.4620384047267356;
const GREY = '#AEAEAE';

export interface ModalStudentApplyCaseInstructionProps {
  needShow: boolean;
  /** The picture to begin with, counted from 1. */
  steps?: number;
  /** Where it was opened. In a chatroom it can only be closed by the arrow back. */
  source: 'StudentSubjectHome' | 'CreateCase' | 'StudentChatRoomPage';
  showStudentApplyCaseInstrcution: (show: boolean, step: number) => void;
}

/** Four pictures that explain how a student's request finds a tutor. */
export const ModalStudentApplyCaseInstruction = ({
  needShow,
  steps,
  source,
  showStudentApplyCaseInstrcution,
}: ModalStudentApplyCaseInstructionProps) => {
  // Closing also hands step 1 to the parent, so a parent that stores the step starts from the
  // first picture next time.
  const close = () => showStudentApplyCaseInstrcution(false, 1);
  return (
    <Modals
      isVisible={needShow}
      cancel={close}
      cancelable={false}
      label={t('ModalStudentApplyCaseInstruction.title')}
      backgroundColorEdge={Colors.white}
      rise={0}
    >
      <Pages first={steps || 1} hasBar={source !== 'StudentChatRoomPage'} onClose={close} />
    </Modals>
  );
};

const Pages = ({ first, hasBar, onClose }: { first: number; hasBar: boolean; onClose: () => void }) => {
  const carousel = useRef<CarouselHandle>(null);
  // `first` sets only the initial value; later the page changes by swipes and by `turnTo`.
  const [page, setPage] = useState(first);
  // Sets the page and moves the carousel together; page 3 is index 2. It also runs when the
  // starting picture is laid out, to bring the carousel to that page. It is given the current page
  // rather than `first`, so a later layout does not throw the reader back to the start.
  const turnTo = (next: number) => {
    setPage(next);
    carousel.current?.turnTo(next - 1, false);
  };
  return (
    <View style={[styles.pages, page === LAST && styles.lastPage]}>
      <Carousel ref={carousel} dots="none" style={styles.fill} onTurn={(index) => setPage(index + 1)}>
        {PAGES.map((number) => (
          <Picture key={number} page={number} onLayout={number === first ? () => turnTo(page) : undefined} />
        ))}
      </Carousel>
      {hasBar ? (
        <Bar page={page} onNext={() => turnTo(page + 1)} onClose={onClose} />
      ) : (
        <Buttons aria-label={t('General.back')} viewStyles={styles.back} hitSlop={11} onPress={onClose}>
          <Icon name="btn_arrow_left_grey" size={22} />
        </Buttons>
      )}
    </View>
  );
};

/**
 * Only the first picture differs by platform: its name ends in "1_" and the system's name, the
 * others end in just their number.
 */
const pictureAddress = (page: number): string =>
  tutorialPicture(`student_apply_case_instruction_${page === 1 ? `1_${deviceOS()}` : page}`);

/**
 * Each picture keeps its own failure, so one that can't be loaded shows a message while the others
 * remain. Nothing resets it, so the message stays as long as the picture is mounted.
 */
const Picture = ({ page, onLayout }: { page: number; onLayout?: () => void }) => {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed)
    return (
      <ButtonsRow
        size={Sizes.T6}
        color={Colors.gray}
        viewStyles={styles.failure}
        tx="ModalStudentApplyCaseInstruction.failed"
      />
    );
  // The picture has a fixed ratio at full width and can be higher than the page, so it has to
  // scroll.
  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} onLayout={onLayout}>
      <Image
        source={pictureAddress(page)}
        alt={t('ModalStudentApplyCaseInstruction.page', { value: page })}
        contentFit="contain"
        style={styles.picture}
        onError={() => setHasFailed(true)}
      />
    </ScrollView>
  );
};

/**
 * On the green last page the dot and the word turn white to stay visible, and going back replaces
 * going on. The word for skipping turns transparent instead of being removed, as its box keeps the
 * dots in the middle. The different keys make React mount a new button rather than reuse the old
 * one.
 */
const Bar = ({ page, onNext, onClose }: { page: number; onNext: () => void; onClose: () => void }) => {
  const isLast = page === LAST;
  const ink = isLast ? Colors.white : Colors.PrimaryGreen;
  return (
    <View style={styles.bar}>
      <Word
        tx="ModalStudentApplyCaseInstruction.skip"
        color={isLast ? Colors.transparent : GREY}
        onPress={onClose}
      />
      <NamedPicture aria-label={t('Kit.pageOf', { page, count: LAST })} style={styles.dots}>
        {PAGES.map((number) => (
          <View key={number} style={[styles.dot, number === page && { backgroundColor: ink }]} />
        ))}
      </NamedPicture>
      {isLast ? (
        <Word key="back" tx="General.back" color={ink} onPress={onClose} />
      ) : (
        <Word key="next" tx="ModalStudentApplyCaseInstruction.next" color={ink} onPress={onNext} />
      )}
    </View>
  );
};

/**
 * The fixed width gives both sides of the bar equal space, however long the translated words are.
 */
const Word = ({ tx, color, onPress }: { tx: TranslationKey; color: string; onPress: () => void }) => (
  <Buttons style={styles.word} onPress={onPress}>
    <ButtonsRow bold color={color} tx={tx} />
  </Buttons>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pages: { flex: 1, width: '100%', backgroundColor: Colors.white },
  lastPage: { backgroundColor: Colors.PrimaryGreen },
  picture: { width: ScreenDimensions.width, aspectRatio: PICTURE_RATIO },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', top: 20, left: 20 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  word: { width: 96, height: 48, alignItems: 'center', justifyContent: 'center' },
  dots: { width: '30%', flexDirection: 'row', justifyContent: 'space-between' },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: GREY },
});
