/*
 * Switches between two lists of shared posts under one page handle. The chosen tab is kept here
 * and passed down as `isShown`, so a list can tell whether it is the visible one. Guests get no
 * tab bar and see the newest posts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { TabPages } from '@/components/tabs/TabPages';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { AppStatusManager } from '@/session/AppStatusManager';
import { StudentSharePostsListPage } from './StudentSharePostsListPage';

/**
 * The ids serve three purposes: tab identity, the value of `shown`, and the end of the translation
 * keys, as in `SharedPosts.own`. A new tab therefore needs a matching translation, and `as const`
 * keeps the ids as literal types for that key.
 */
const TABS = [{ id: 'newest' }, { id: 'own' }] as const;

/** The notes that students share: everybody's, and the user's own. */
export const StudentSharePostsHomePage = () => {
  const page = usePage('S_Student_ResourcePostsHome');
  // Must start with `newest`, since a guest has no bar with which to leave another tab.
  const [shown, setShown] = useState<'newest' | 'own'>('newest');
  return (
    <Page page={page} header={false} onBack={null}>
      {AppStatusManager.isUserLogin() && (
        <View role="tablist" style={styles.bar}>
          {TABS.map(({ id }) => (
            <Buttons
              key={id}
              role="tab"
              aria-selected={id === shown}
              style={[styles.tab, id === shown && styles.shown]}
              hitSlop={6}
              onPress={() => setShown(id)}
            >
              <ButtonsRow
                bold
                size={Sizes.T6}
                color={id === shown ? Colors.white : Colors.RegularGray}
                tx={`SharedPosts.${id}`}
              />
            </Buttons>
          ))}
        </View>
      )}
      <TabPages tabs={TABS} shown={shown}>
        {(tab) => <StudentSharePostsListPage page={page} isOwn={tab === 'own'} isShown={tab === shown} />}
      </TabPages>
    </Page>
  );
};

const styles = StyleSheet.create({
  bar: { height: 45, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  tab: { width: 100, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  shown: { backgroundColor: Colors.Logo },
});
