/*
 * Slides a panel in and out at the right edge by animating a single horizontal offset. The
 * handle's button, the drawer hook and the parent's ref all go through slide, which sets isOpen
 * and starts the movement together, so the arrow, the accessibility state and the position agree
 * on the target. The content stays mounted while the panel is closed, so the selected tab is kept
 * for the next opening.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { useDrawer } from '@/components/page/useDrawer';
import { Sizes } from '@/components/Sizes';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { MatchCaseRecord } from '@/net/records';
import { isTutor } from '@/session/role';
import { StudentRuleCaseView, TutorRuleCaseView } from '../guide/ChatroomRules';
import { CaseSummary } from './CaseSummary';

/** How many pixels the panel is moved to the right. */
const OFFSETS = { open: 0, closed: 252, aside: 270 };
/**
 * Duration of a movement in milliseconds.
 */
const SLIDE = 400;
/** No wider than the gap between a message's text and the screen's edge, so that it covers no text. */
const HANDLE_WIDTH = 20;

export interface StepsHandle {
  /** Closes the panel and moves its handle aside, while the chat is dragged. */
  moveRight(): void;
  /**
   * Brings the handle back to its closed place. It does not reopen a panel that was open before
   * moveRight.
   */
  moveLeft(): void;
}

interface ModalChatroomStepsProps {
  /**
   * While this is undefined the tabs are shown with nothing below them.
   */
  caseDetail?: MatchCaseRecord;
  /**
   * Called at the start of each opening, before the panel has moved.
   */
  onOpen: () => void;
  showCaseDetail: () => void;
  ref?: Ref<StepsHandle>;
}

/** The panel at the chatroom's right edge, with a summary of the case and the rules for this user. */
export const ModalChatroomSteps = ({ caseDetail, onOpen, showCaseDetail, ref }: ModalChatroomStepsProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const [tab, setTab] = useState<'case' | 'rules'>('case');
  // The body is 252 wide, so an offset of 252 hides it and leaves the 20 pixel handle in view. At
  // 270 the handle moves 18 further, and 2 of its pixels remain.
  const [offset] = useState(() => new Animated.Value(OFFSETS.closed));
  // isOpen changes at once, while the panel needs the whole duration to arrive. A new animation on
  // the same value stops the running one, so a second tap turns the panel round from wherever it
  // is.
  const slide = (to: keyof typeof OFFSETS) => {
    setIsOpen(to === 'open');
    if (to === 'open') onOpen();
    Animated.timing(offset, {
      toValue: OFFSETS[to],
      duration: SLIDE,
      useNativeDriver: NATIVE_DRIVER,
    }).start();
  };
  // The hook gets a closing function only while the panel is open, and undefined in the closed and
  // aside positions.
  useDrawer(isOpen ? () => slide('closed') : undefined);
  // Without a dependency list the handle is rebuilt after each render, so the parent calls the
  // current slide. Neither method calls onOpen.
  useImperativeHandle(ref, () => ({ moveRight: () => slide('aside'), moveLeft: () => slide('closed') }));

  // The ids must stay literal types for setTab to accept them, hence "as const". The second tab
  // names the user's own role, not the other party's.
  const tabs = [
    { id: 'case', name: t('ModalChatroomSteps.case') },
    {
      id: 'rules',
      name: t('ModalChatroomSteps.rules', { value: t(isTutor() ? 'General.tutor' : 'General.student') }),
    },
  ] as const;
  return (
    <View style={styles.window}>
      <Animated.View style={[styles.panel, { transform: [{ translateX: offset }] }]}>
        <Buttons
          aria-label={t('ModalChatroomSteps.panel')}
          aria-expanded={isOpen}
          style={styles.touchArea}
          onPress={() => slide(isOpen ? 'closed' : 'open')}
        >
          <View style={styles.handle}>
            <Paragraph style={styles.handleText}>{t('ModalChatroomSteps.handle')}</Paragraph>
            <View style={isOpen && styles.turned}>
              <Icon name="icon_circle_white_arrow_left_transaparent" size={16} />
            </View>
          </View>
        </Buttons>
        <View aria-hidden={!isOpen} style={styles.body}>
          <TopTabs
            tabs={tabs}
            shown={tab}
            onPress={setTab}
            color={Colors.PrimaryGreen}
            lineHeight={4}
            style={styles.tabs}
          />
          {caseDetail && tab === 'case' && <CaseSummary record={caseDetail} onPress={showCaseDetail} />}
          {caseDetail && tab === 'rules' && (
            <ScrollView contentContainerStyle={styles.rules}>
              {isTutor() ? <TutorRuleCaseView /> : <StudentRuleCaseView kind="brief" />}
            </ScrollView>
          )}
        </View>
      </Animated.View>
    </View>
  );
};

/**
 * The window clips whatever part of the panel has moved past the edge, and box-none lets touches
 * that hit none of the buttons or content reach the chat below. The body's width is taken from
 * OFFSETS.closed, so that closing hides exactly the body.
 */
const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    top: 200,
    right: 0,
    zIndex: 9,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  panel: { flexDirection: 'row', alignItems: 'flex-start', pointerEvents: 'box-none' },
  touchArea: { paddingLeft: 14 },
  handle: {
    width: HANDLE_WIDTH,
    paddingVertical: 10,
    alignItems: 'center',
    gap: 6,
    borderTopLeftRadius: Sizes.selectorRadius,
    borderBottomLeftRadius: Sizes.selectorRadius,
    backgroundColor: Colors.PrimaryGreen,
  },
  handleText: { lineHeight: 20, fontWeight: 'bold', color: Colors.white },
  turned: { transform: [{ rotate: '180deg' }] },
  body: {
    width: OFFSETS.closed,
    height: 370,
    overflow: 'hidden',
    borderBottomLeftRadius: 20,
    backgroundColor: Colors.LogoLight,
  },
  tabs: {
    marginTop: 10,
    marginHorizontal: 40,
    borderBottomColor: Colors.Transparent,
    backgroundColor: Colors.Transparent,
  },
  rules: { padding: 14 },
});
