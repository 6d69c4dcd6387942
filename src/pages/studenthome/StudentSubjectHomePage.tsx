/*
 * Puts the home page together and decides which of its overlays may show. A due survey replaces
 * the whole content; otherwise the tour goes first, and the first notices mount only after both
 * tour and survey are known not to be due. When the notices finish, the id of the greeted user is
 * stored, which tells the home view that it is complete. The floating referral button is moved
 * through a ref by scrolling and by closing a poster.
 */
import { useEffect, useRef, useState } from 'react';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { ButtonReferralScholarship } from '@/marketplace/notices/ButtonReferralScholarship';
import { StudentFirstInitView } from '@/marketplace/notices/StudentFirstInitView';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { AppStatusManager } from '@/session/AppStatusManager';
import { HomeHeader } from './home/HomeHeader';
import { ModalNewStudentInstruction, useTour } from './home/ModalNewStudentInstruction';
import { PmfSurvey, usePmfSurvey } from './home/PmfSurvey';
import { StudentSubjectHomeView } from './home/StudentSubjectHomeView';
import { useAccountFacts } from './home/useAccountFacts';
import { useReferralHint } from './home/useReferralHint';
import { showLoginRegisterDialog } from './openers';

/** The first page of the student's tabs, for guests too. */
export const StudentSubjectHomePage = () => {
  const { hasValidCoupon } = useAccountFacts();
  const isLoggedIn = AppStatusManager.isUserLogin();
  const page = usePage(isLoggedIn ? 'S_Student_Home' : 'S_Student_Home_Before');
  const referralButton = useRef<FloatingButtonHandle>(null);
  const survey = usePmfSurvey();
  const tour = useTour();
  const hint = useReferralHint(isLoggedIn);
  // Key of the poster to show, with '' for none. The home view sets it and the notices read it.
  const [keyPosterVisible, showSpecificPoster] = useState('');
  // Holds an id and not a boolean, so a change of user makes the page count as not greeted again.
  // It starts as undefined because null is a possible id here: starting with null would match such
  // a session before the notices have run.
  const [greetedUser, setGreetedUser] = useState<number | null>();

  // Runs once after mounting, so the button begins on the right. The call is optional because the
  // button isn't mounted while the survey is shown.
  useEffect(() => referralButton.current?.moveRight(), []);

  // Clears the key first so that the poster goes away, then brings the button back and opens the
  // referral hint.
  const onClosePoster = () => {
    showSpecificPoster('');
    referralButton.current?.moveLeft();
    hint.open();
  };
  // Handles the back key in order of precedence: an open survey is only closed, a guest leaves at
  // once, and a logged-in user must confirm first.
  const leave = () => {
    if (survey.showPMF) return survey.close();
    if (!isLoggedIn) return navigate('StartPage');
    page.openDialog({
      title: t('General.backMain'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: () => navigate('StartPage'),
    });
  };

  return (
    <Page page={page} header={false} onBack={null} onBackKey={leave}>
      {survey.showPMF ? (
        <PmfSurvey onClose={survey.close} />
      ) : (
        <>
          <HomeHeader hasValidCoupon={hasValidCoupon} hint={hint} />
          <StudentSubjectHomeView
            isInitViewComplete={greetedUser === AppStatusManager.getId()}
            showSpecificPoster={showSpecificPoster}
            onTouchStart={hint.close}
            onScrollBeginDrag={() => referralButton.current?.moveRight()}
            onScrollEndDrag={() => referralButton.current?.moveLeft()}
          />
          <ButtonReferralScholarship ref={referralButton} page="Home" />
          <ModalNewStudentInstruction needShow={tour.isDue === true} onEnd={tour.end} />
          {tour.isDue === false && survey.showPMF === false && (
            <StudentFirstInitView
              keyPosterVisible={keyPosterVisible}
              showLoginRegisterDialog={showLoginRegisterDialog}
              onClosePoster={onClosePoster}
              callback={() => setGreetedUser(AppStatusManager.getId())}
            />
          )}
        </>
      )}
    </Page>
  );
};
