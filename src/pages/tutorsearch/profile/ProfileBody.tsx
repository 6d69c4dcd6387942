/*
 * Lays out the scrolling part of a profile as three stacked children: the summary, the tab bar and
 * the content of the chosen tab. Until the record arrives, the summary works with an empty tutor
 * and the bar has no tabs, while Loaded handles the content. Layout callbacks record the height of
 * the summary and of the visible area, which a change of tab needs to bring the bar to the top.
 */
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { TopTabs } from '@/components/tabs/TopTabs';
import { BRAND, Colors } from '@/config/Colors';
import { item } from '@/data/lookup';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { IntroSection, TutorMessage } from './IntroSection';
import { PictureSection } from './PictureSection';
import { ViewTutorProfileEducation } from './tabs/ViewTutorProfileEducation';
import { ViewTutorProfileRating } from './tabs/ViewTutorProfileRating';
import { ViewTutorProfileTutorial } from './tabs/ViewTutorProfileTutorial';
import type { Profile } from './useProfile';

const TAB_LOOK = { color: '#56D7CB', idleColor: '#BDBDBD', lineColor: BRAND, lineHeight: 5 };

const TABS = [
  item('tutorial', 'TutorInfo.tabTutorial'),
  item('results', 'TutorInfo.tabResults'),
  item('rating', 'TutorInfo.tabRating'),
];
/**
 * Follows the ids in TABS. A new tab also needs its own branch in the content below, or it would
 * show nothing.
 */
type Tab = (typeof TABS)[number]['id'];

/** The part that scrolls: the tutor in short, then three tabs whose bar stays at the top. */
export const ProfileBody = ({ profile, params }: { profile: Profile; params: TutorInfoParams }) => {
  const scroll = useRef<ScrollViewInstance>(null);
  // A ref and not state, since the value is read only when a tab is pressed and a new height needs
  // no render.
  const barPosition = useRef(0);
  // Becomes the least height of the tab content once there is a tutor. Without it, a short tab
  // would leave too little to scroll and the bar could not reach the top.
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [tab, setTab] = useState<Tab>('tutorial');
  const tutor = profile.record.value;
  // With a summary 400 high, this scrolls to 400, so the new tab starts right below the bar
  // however far down the last one was.
  const selectTab = (next: Tab) => {
    scroll.current?.scrollTo({ y: barPosition.current });
    setTab(next);
  };
  // The sticky index counts direct children, and 1 is the bar. Its View is therefore rendered even
  // without tabs, and a child added before it would need the index changed.
  return (
    <ScrollView
      ref={scroll}
      bounces={false}
      stickyHeaderIndices={[1]}
      contentContainerStyle={styles.grows}
      onLayout={({ nativeEvent }) => setVisibleHeight(nativeEvent.layout.height)}
    >
      <View
        style={styles.top}
        onLayout={({ nativeEvent }) => {
          // The summary is the first child, so its height is also where the bar begins. It is
          // measured again when the introduction unfolds.
          barPosition.current = nativeEvent.layout.height;
        }}
      >
        <PictureSection tutor={tutor ?? {}} name={profile.name} params={params} />
        {params.reply?.request ? <TutorMessage request={params.reply.request} /> : null}
        {tutor && <IntroSection tutor={tutor} params={params} />}
      </View>
      <View style={styles.bar}>
        {tutor && <TopTabs tabs={TABS} shown={tab} {...TAB_LOOK} onPress={selectTab} />}
      </View>
      <View style={[styles.grows, tutor && { minHeight: visibleHeight }]}>
        <Loaded load={profile.record}>
          {(data) => (
            <View style={styles.tab}>
              {tab === 'tutorial' && (
                <ViewTutorProfileTutorial
                  data={data}
                  params={params}
                  recommendTutors={profile.recommendTutors}
                />
              )}
              {tab === 'results' && (
                <ViewTutorProfileEducation data={data} profileType={params.profileType} />
              )}
              {tab === 'rating' && <ViewTutorProfileRating data={data} comments={profile.comments} />}
            </View>
          )}
        </Loaded>
      </View>
    </ScrollView>
  );
};

/**
 * The grows style is on both the scroll content and its last child, so the tab area fills the rest
 * of the screen when there is little to show.
 */
const styles = StyleSheet.create({
  grows: { flexGrow: 1 },
  top: { padding: 20, paddingBottom: 12, gap: 20 },
  bar: { backgroundColor: Colors.White },
  tab: { padding: 20, gap: 22 },
});
