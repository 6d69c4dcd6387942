/*
 * Offers a new student two ways out of the sign-up: post a first case, or skip to the main screen.
 * Both ways first record that the last step is done and then navigate. A greeting lies over the
 * page until it is closed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ButtonText } from '@/components/buttons/ButtonText';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { RegisterGreeting } from '@/components/text/RegisterGreeting';
import { BRAND, Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { Backdrop } from '@/img/Backdrop';
import { ReadingScene } from '@/img/scenes/ApplicationScenes';
import { startOver } from '@/managers/navigation';
import { signUp } from '@/managers/registrationProgress';
import { openCreateCase } from '@/marketplace/case/openers';
import { ScreenDimensions } from '@/platform/screen';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { getRelativelyWidth } from '@/tools/layout';

/**
 * Both exits must call this before they navigate. It stores that the last step was done and clears
 * the mark of an unfinished sign-up, so the next screen already finds both up to date.
 */
const finishLastStep = () => {
  ownValues.save(StorageKeys.studentFinishedLastStep, true);
  signUp.setUnfinished(false);
};

const skip = () => {
  finishLastStep();
  // Open new tabs: those below may be from the time before the login.
  startOver('AfterLoginStudentMain');
};

/**
 * Unlike skip, this does not start the navigation over. It opens the form for a new case with the
 * type already chosen, and passes a source that tells this entry from others.
 */
const findTutor = () => {
  finishLastStep();
  openCreateCase({ caseType: CaseType.olderFixedCharge, source: 'new_stu_ac' });
};

/** Invites a new student to post the first case. */
export const StudentLastStepPage = () => {
  // Starts as true and is never set back to true, so the greeting shows once for each time the
  // page is mounted.
  const [isGreeting, setIsGreeting] = useState(true);
  return (
    <Backdrop>
      <SafeAreaView style={styles.page}>
        <TopHeaderView
          headerText={t('LoginSystem.oneStepOnly')}
          headerTextColor={BRAND}
          headerRight={<HeaderWord tx="Login.skip" onPress={skip} />}
        />
        <View style={styles.offer}>
          <ReadingScene size={Math.min(0.5 * ScreenDimensions.height, ScreenDimensions.width)} />
          <ButtonsRow
            size={Sizes.T3}
            color={Colors.ContentGray}
            textAlign="center"
            tx="StudentLastStepPage.findTutor"
          />
          <ButtonText text={t('StudentLastStepPage.findNow')} style={styles.findNow} onPress={findTutor} />
        </View>
        <RegisterGreeting visible={isGreeting} onRequestClose={() => setIsGreeting(false)} />
      </SafeAreaView>
    </Backdrop>
  );
};

/**
 * The offer takes the space left under the header and centres its content there. Its bottom
 * padding of 40 moves that centre up by 20.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  offer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 40, paddingBottom: 40 },
  findNow: { width: getRelativelyWidth(285), backgroundColor: Colors.SecondaryOrange },
});
