import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { doubleTap } from '@/components/buttons/doubleTap';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { item } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { replace } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { done } from '@/net/results';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { ViewTutorEditProfileEducation } from '../education/ViewTutorEditProfileEducation';
import { ViewTutorEditProfilePersonal } from '../personal/ViewTutorEditProfilePersonal';
import { ViewTutorEditProfileSalary } from '../salary/ViewTutorEditProfileSalary';
import { ViewTutorEditProfilePosition } from '../tuition/ViewTutorEditProfilePosition';
import { PreviewButton } from './PreviewButton';
import { StepProgress } from './StepProgress';
import type { EditorTabHandle } from './useEditorTab';

const TABS = [
  { label: 'personal', View: ViewTutorEditProfilePersonal, leaveEvent: 'C_Tutor_Personal_File_Save' },
  { label: 'education', View: ViewTutorEditProfileEducation, leaveEvent: 'C_Tutor_Education_File_Save' },
  { label: 'tuition', View: ViewTutorEditProfilePosition, leaveEvent: 'C_Tutor_Positioning_Save' },
  { label: 'salary', View: ViewTutorEditProfileSalary, leaveEvent: 'C_Tutor_PriceSetting_Save' },
] as const;
const NAMES = TABS.map(({ label }, place) => item(place, `Tab4_Tutor.TutorProfileHistoryEditPage.${label}`));
const LAST = TABS.length - 1;

/**
 * The editor of a tutor's profile: four tabs, each of which saves when the tutor leaves it. The first time they are steps,
 * and the next one opens only once everything in this one is saved.
 */
export const TutorEditProfilePage = () => {
  const page = usePage();
  const { completedProfile, type = 0 } = useParams<'TutorEditProfilePage'>();
  const [current, setCurrent] = useState(TABS[type] ? type : 0);
  const [isLoading, setLoading] = useState(false);
  const tab = useRef<EditorTabHandle>(null);
  const { View, leaveEvent } = TABS[current] ?? TABS[0];
  useEffect(() => () => AnalyticsManager.logEvent(leaveEvent), [leaveEvent]);

  /** Returns whether the step is saved. An upload that is still running must end first. */
  const saveStep = async () =>
    !isLoading && (await page.submit(async () => done(await tab.current?.save())))?.value;

  const changeTab = async (target: number) => {
    Keyboard.dismiss();
    // A tab that hasn't loaded can be left, but a step must be done before the next.
    if (tab.current ? !tab.current.isAllFilled() : !completedProfile) return;
    if (!completedProfile && !(await saveStep())) return;
    if (target > LAST) {
      // A notification may have opened another page during the saving. It stays, and the tutor submits again later.
      if (page.isInFront()) replace('TutorProfileCompleteEditPage');
      return;
    }
    // Save the progress only for steps: since tabs can be skipped, the current one says nothing about those before.
    if (!completedProfile) ownValues.save(StorageKeys.profileProgress, target);
    setCurrent(target);
    doubleTap.noteSceneChange();
  };

  return (
    <Page
      page={isLoading ? { ...page, waiting: 'change' } : page}
      title={t('Tab4_Tutor.TutorProfileHistoryEditPage.editprofile')}
      header={{
        border: false,
        headerBackground: completedProfile ? undefined : Colors.Background1,
        headerRight: completedProfile ? (
          <PreviewButton page={page} getRecord={() => tab.current?.record ?? {}} />
        ) : (
          <HeaderWord
            tx={current === LAST ? 'General.submit' : 'Tab4_Tutor.TutorProfileHistoryEditPage.nextStep'}
            onPress={() => changeTab(current + 1)}
          />
        ),
      }}
    >
      {completedProfile ? (
        <TopTabs tabs={NAMES} shown={current} onPress={changeTab} />
      ) : (
        <StepProgress steps={NAMES} current={current} />
      )}
      <View ref={tab} page={page} setLoading={setLoading} isForceRead={!completedProfile} />
    </Page>
  );
};
