/*
 * Builds the tutor's list of open cases and joins its parts. `useCaseList` supplies the rows and
 * the search; the same search goes to the pinned filter row and to the sheet, so both work on one
 * state. `useTitleAtTop` hands matching props to the list, the header and the sheet. The floating
 * button is steered through the `offers` ref, which scrolling and the poster move aside and back.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ButtonJetso } from '@/marketplace/notices/ButtonJetso';
import { CLEAR_OF_GIFT } from '@/marketplace/notices/clearOfGift';
import { TutorFirstInitView } from '@/marketplace/notices/TutorFirstInitView';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { CaseListHeader } from './header/CaseListHeader';
import { useTutorProfile } from './header/useTutorProfile';
import { CaseItemView } from './list/CaseItemView';
import { CaseTitleFilterRow } from './list/CaseTitleFilterRow';
import { prepareInterstitial } from './list/prepareInterstitial';
import { useCaseList } from './list/useCaseList';
import { useTitleAtTop } from './list/useTitleAtTop';
import { ModalCaseListSortingFilter } from './sheet/ModalCaseListSortingFilter';

/** Loads the list again when the tutor comes back from an application, which sets `isApplyCase`. */
const useReturnFromApplying = (reload: () => void) => {
  const { isApplyCase } = useParams<'CaseList'>();
  const navigation = useNavigation<{ setParams: (params: { isApplyCase: boolean }) => void }>();
  // An effect event sees the latest `reload` without being a dependency, so a new `reload` on a
  // later render does not load the list again.
  const onReturn = useEffectEvent(() => {
    // Set back to false so that the next application, which sets it to true, changes the
    // dependency again; a value that stayed true would not run the effect a second time.
    navigation.setParams({ isApplyCase: false });
    reload();
  });
  useEffect(() => {
    if (isApplyCase) onReturn();
  }, [isApplyCase]);
};

/** The tutor's home: the open cases, under reminders, guides and promotions. */
export const CaseListPage = () => {
  // For a guest, the page goes by another name and the back key leaves at once; a tutor who is
  // logged in is asked first.
  const isGuest = !AppStatusManager.isUserLogin();
  const page = usePage(isGuest ? 'S_Tutor_CaseList_Before' : 'S_Tutor_CaseList');
  const profile = useTutorProfile();
  const { list, ...search } = useCaseList(profile);
  const nicknameOf = useNicknames(list.rows.map(({ SID }) => SID));
  const title = useTitleAtTop();
  const offers = useRef<FloatingButtonHandle>(null);
  const [keyPosterVisible, setKeyPosterVisible] = useState('');

  useReturnFromApplying(list.reload);
  useEffect(() => {
    // Belongs to opening the page: the empty dependency list keeps later renders from repeating
    // it. The `moveRight` here is undone by `moveLeft` once the poster is closed.
    if (!AppStatusManager.isAlreadyShowStudentPoster()) offers.current?.moveRight();
    if (!AppStatusManager.isUserLogin()) prepareInterstitial();
    ownValues.save(StorageKeys.opinionQuestion, false);
  }, []);

  const leave = () => navigate('StartPage');
  const askToLeave = () =>
    page.openDialog({
      title: t('General.backMain'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: leave,
    });

  return (
    <Page page={page} header={false} onBackKey={isGuest ? leave : askToLeave}>
      <PagedList
        {...title.listProps}
        list={list}
        contentContainerStyle={[title.listProps.contentContainerStyle, CLEAR_OF_GIFT.onTabBar]}
        header={
          <CaseListHeader
            page={page}
            profile={profile}
            openInAppPoster={setKeyPosterVisible}
            onLayout={title.onHeaderLayout}
          />
        }
        pinned={
          <CaseTitleFilterRow
            {...search}
            onAuto={() => {
              // The filter brings other rows, so the list goes back to its start first.
              title.scrollToTop();
              search.autoFilterCase();
            }}
            onPage={title.openSheet}
          />
        }
        empty={<EmptyView text={t('Tab1_Tutor.CaseListPage.noCases')} />}
        onScrollBeginDrag={() => offers.current?.moveRight()}
        onScrollEndDrag={() => offers.current?.moveLeft()}
      >
        {(data, index) => (
          <CaseItemView data={data} index={index} studentName={nicknameOf(data.SID)?.Nickname} />
        )}
      </PagedList>
      <ModalCaseListSortingFilter {...search} {...title.sheetProps} />
      <ButtonJetso ref={offers} />
      <TutorFirstInitView
        keyPosterVisible={keyPosterVisible}
        showLoginRegisterDialog={requireLogin}
        onClosePoster={() => {
          setKeyPosterVisible('');
          offers.current?.moveLeft();
        }}
      />
    </Page>
  );
};
