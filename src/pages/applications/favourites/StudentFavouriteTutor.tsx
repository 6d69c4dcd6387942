/*
 * Shows the favourite tutors stored on the phone and lets the student open or remove them. The
 * stored ids are read on focus, and names and details are looked up for them separately, so a row
 * can appear before its details. The page has a normal mode, in which a press opens the tutor, and
 * a selection mode, in which it ticks the row. Removal deletes the ticked ids from the store and
 * reloads the list, which also ends the selection. With no favourites, a subject picker leads to
 * the tutor search instead.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { PullToRefresh } from '@/components/loading/PullToRefresh';
import { useLoad } from '@/components/loading/useLoad';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loggedBack } from '@/managers/loggedBack';
import { goBack, navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { useForgetMarkedOnLeave } from '@/marketplace/tutor/favourites';
import { RowItemTutorInfo } from '@/marketplace/tutor/RowItemTutorInfo';
import { done } from '@/net/results';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { toggled } from '@/tools/lists';
import { useTutors } from '../useTutors';

/**
 * Kept apart from `text` because the login prompt and the header word take full translation keys,
 * not finished texts.
 */
const SECTION = 'Tab2_Student.StudentFavouriteTutor';

const text = textsOf(SECTION);

const FIELDS = [
  'Major',
  'expected_salary',
  'University',
  'University_Other',
  'Teach_exp',
  'Sex',
  'CertDetail',
  'TotalFavourite',
  'TotalSelected',
  'TotalMatched',
  'interestedValue',
] as const;

/**
 * The ids come from storage and not from a server answer, so they are wrapped in the result type
 * that `useLoad` works with.
 */
const getFavouriteTutor = async () => done(await SearchCaseManager.storedFavourites());

const isLoggedIn = () =>
  requireLogin({
    title: `${SECTION}.usernotlogin`,
    content: `${SECTION}.pleaselogin`,
    registerWord: `${SECTION}.register`,
    loginWord: `${SECTION}.loginnow`,
  });

const switchToTutorInfo = (ID: number) => {
  AnalyticsManager.logEvent('C_Student_FavouriteTutor_Info');
  navigate('TutorInfo', { ID, from: 'Favourite', shopping: true });
};

const back = loggedBack('C_Student_FavouriteTutor_Back');

/**
 * Opening the picker and acting on its choice are two steps: the button hands `search` to the
 * picker as its callback, and the picker calls it with the chosen subjects.
 */
const NoFavourites = () => {
  const picker = useRef<ModalSubjectListHandle>(null);
  // Only the first subject counts. An empty choice does nothing and leaves the picker open;
  // otherwise the picker is closed before the search page opens, so it doesn't stay open
  // underneath.
  const search = ([subject]: readonly string[]) => {
    if (!subject) return;
    picker.current?.closeModal();
    AnalyticsManager.logEvent('C_Student_FavouriteTutor_Subject', { subject });
    navigate('SearchCase', { passSubjectId: subject });
  };
  const switchToSearchTutor = () => {
    // The login is checked before the picker opens, so a guest isn't asked for a subject first.
    if (!isLoggedIn()) return;
    AnalyticsManager.logEvent('C_Student_Search_FavouriteTutor');
    picker.current?.openModal({ title: text('selectsub'), setValue: search });
  };
  return (
    <EmptyView text={text('nofavourite')}>
      <PillButton text={text('searchtutor')} style={styles.search} onPress={switchToSearchTutor} />
      <ModalSubjectList ref={picker} isHideConfirm />
    </EmptyView>
  );
};

/** The tutors whom the student has marked on this phone. */
export const StudentFavouriteTutor = () => {
  const page = usePage('S_Student_Favourite_Tutor');
  useForgetMarkedOnLeave();
  const favourites = useLoad(getFavouriteTutor, { on: 'focus' });
  const tutorOf = useTutors(favourites.value ?? [], FIELDS, favourites.value);
  const nicknameOf = useNicknames(favourites.value ?? [], favourites.value);
  // `of` is the very list on which the ticks were made. Comparing it with the current list by
  // identity drops old ticks without an effect that would have to reset them.
  const [selection, setSelection] = useState<{ of?: number[]; ids: number[] }>();
  /** The tutors selected for removal; undefined outside selection mode. Every new load ends that mode. */
  const selected = selection?.of === favourites.value ? selection?.ids : undefined;
  const select = (ids: number[]) => setSelection({ of: favourites.value, ids });

  const removeFavouriteTutor = async () => {
    // Removal needs a login as well, although the ids are stored on the phone. If the check fails,
    // the ticks stay as they are.
    if (!selected || !isLoggedIn()) return;
    AnalyticsManager.logEvent('C_Student_Remove_FavouriteTutor');
    // All deletions must finish before the reload, or the list could be read while it still holds
    // some of the removed tutors.
    await Promise.all(selected.map((id) => SearchCaseManager.deleteTutor(id)));
    favourites.reload();
  };

  // Details and nickname may still be loading. The row then gets a record with nothing but the id,
  // so it keeps its place and can already be pressed.
  const row = (id: number) => {
    const isSelected = selected?.includes(id);
    // Undefined outside selection mode, and the press then falls back to opening the tutor. With 4
    // and 9 ticked, pressing 9 leaves 4.
    const toggle = selected && (() => select(toggled(selected, id)));
    return (
      <Buttons
        role={selected ? 'checkbox' : 'button'}
        aria-checked={isSelected}
        style={[styles.row, isSelected && styles.selected]}
        onPress={toggle ?? (() => switchToTutorInfo(id))}
      >
        <RowItemTutorInfo
          isDisplayOnly
          isFavourite
          item={tutorOf(id) ?? { ID: id }}
          name={nicknameOf(id)?.Nickname}
          LastLogin={nicknameOf(id)?.LastLogin}
        />
        {selected && (
          <View style={styles.mark}>
            <Icon name={isSelected ? 'icon_green_tick' : 'icon_circle_grey'} size={20} />
          </View>
        )}
      </Buttons>
    );
  };

  // The header word enters selection mode with no ticks; pressed again, it keeps the present ones.
  // The word for removal needs at least one tick.
  return (
    <Page
      page={page}
      title={text('favourite')}
      header={{
        headerTextColor: Colors.TitleGreen,
        headerRight: (
          <HeaderWord
            tx="Tab2_Student.StudentFavouriteTutor.management"
            onPress={() => select(selected ?? [])}
          />
        ),
        isShowCrossButton: Boolean(selected),
        // Leaves selection mode and forgets the ticks, without removing a tutor.
        crossButtonOnPress: () => setSelection(undefined),
      }}
      onBack={back}
      onBackKey={goBack}
      footer={
        selected?.length && (
          <SheetWord text={text('remove')} color={Colors.GrannySmith} onPress={removeFavouriteTutor} />
        )
      }
    >
      <Loaded load={favourites} empty={<NoFavourites />}>
        {(ids) => (
          <FlatList
            data={ids}
            keyExtractor={String}
            renderItem={({ item }) => row(item)}
            refreshControl={
              <PullToRefresh refreshing={favourites.pending === 'pull'} onRefresh={favourites.refresh} />
            }
          />
        )}
      </Loaded>
    </Page>
  );
};

/**
 * `mark` is positioned absolutely, so the tick lies over the row and its content doesn't shift
 * when selection mode starts.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'center', borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  selected: { backgroundColor: Colors.LogoLight },
  mark: { position: 'absolute', left: 12 },
  search: { width: 220, marginTop: 12 },
});
