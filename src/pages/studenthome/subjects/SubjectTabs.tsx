/*
 * Shows subject buttons under three tabs, with each tab's buttons spread over the pages of a
 * carousel. The chosen tab is state here and drives both the tab bar and the pages below it. A tap
 * on a button passes through one shared handler to openSubject, which is given the single picker
 * modal mounted after the tabs.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Carousel } from '@/components/lists/Carousel';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { Sizes } from '@/components/Sizes';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { openSubject } from './openSubject';
import { type SubjectButton, type SubjectTab, subjectPages } from './subjectButtons';

/**
 * The ends of the analytics event names. A tab with undefined is switched to without logging.
 */
const TAB_EVENTS = { first: 'HotSubject', second: 'InternSubject', third: undefined };
/**
 * Picked by a button's place on its page, so the six inks serve a full page of six. Larger pages
 * would need more inks.
 */
const INKS = ['#1E8AFF', '#F2683C', '#00A49E', '#D99100', '#8A63D2', '#E5568A'];
const IDLE_TAB = '#88A19D';

export const SubjectTabs = () => {
  const picker = useRef<ModalSubjectListHandle>(null);
  const [shown, setShown] = useState<SubjectTab>('first');
  /** The height of the highest tab. All tabs use it, so that nothing below them jumps. */
  const [tallest, setTallest] = useState(0);
  // `as const` keeps the ids as literal types, so that `shown` and the render function below work
  // with the tab names and not with plain strings.
  const tabs = [
    { id: 'first', name: t('Tab1_Student.StudentSubjectHomePage.hotSub') },
    { id: 'second', name: t('Tab1_Student.StudentSubjectHomePage.intl') },
    {
      id: 'third',
      name: `${t('Tab1_Student.StudentSubjectHomePage.music_instrument')}/\n${t('Tab1_Student.StudentSubjectHomePage.language')}`,
    },
  ] as const;

  // A tap on the tab already shown logs nothing. If a guest goes from the first tab to the second,
  // the event is C_Student_Home_Before_InternSubject.
  const onIndexChange = (tab: SubjectTab) => {
    const prefix = AppStatusManager.isUserLogin() ? 'C_Student_Home_' : 'C_Student_Home_Before_';
    if (tab !== shown && TAB_EVENTS[tab]) AnalyticsManager.logEvent(prefix + TAB_EVENTS[tab]);
    setShown(tab);
  };
  // The ref is null until the modal has mounted. A tap before that does nothing and logs nothing.
  const open = (button: SubjectButton) => picker.current && openSubject(button, picker.current);

  // The wrapper around the pages measures itself after layout and keeps the larger height: after
  // 150 and then 190, its minimum is 190 and stays so when a shorter tab returns. Storing an equal
  // number changes nothing, so the measuring settles.
  return (
    <>
      <TopTabs
        tabs={tabs}
        shown={shown}
        color={Colors.PrimaryGreen}
        idleColor={IDLE_TAB}
        size={Math.min(Sizes.T4, getRelativelyWidth(Sizes.T4))}
        style={styles.tabs}
        tabStyle={styles.tab}
        onPress={onIndexChange}
      />
      <View
        style={{ minHeight: tallest }}
        onLayout={({ nativeEvent }) => setTallest(Math.max(tallest, nativeEvent.layout.height))}
      >
        <TabPages tabs={tabs} shown={shown} fills={false}>
          {(tab) => (
            <Carousel dotStyle={{ width: tab === 'first' ? 30 : 10, height: 2 }}>
              {subjectPages(tab).map((buttons) => (
                <SubjectPage key={buttons[0]?.id} buttons={buttons} onPress={open} />
              ))}
            </Carousel>
          )}
        </TabPages>
      </View>
      <ModalSubjectList ref={picker} isHideConfirm />
    </>
  );
};

/**
 * Each button is a third of the page wide, so six wrap into two rows of three. The name is the key
 * as well as the label, so names must differ within a page.
 */
const SubjectPage = ({
  buttons,
  onPress,
}: {
  buttons: SubjectButton[];
  onPress: (button: SubjectButton) => void;
}) => (
  <View style={styles.page}>
    {buttons.map((button, place) => (
      <Buttons
        key={button.name}
        aria-label={button.name}
        viewStyles={styles.third}
        style={styles.button}
        onPress={() => onPress(button)}
      >
        <Icon name={button.icon} size={getRelativelyWidth(54)} color={INKS[place]} />
        <ButtonsRow size={Sizes.T8} color={Colors.ContentGray} numberLines={1} viewStyles={styles.label}>
          {button.name}
        </ButtonsRow>
      </Buttons>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tabs: { marginBottom: 10 },
  tab: { height: 50, paddingHorizontal: 0 },
  page: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  third: { width: '33.33%' },
  button: { alignItems: 'center', gap: 4 },
  label: { maxWidth: '100%' },
});
