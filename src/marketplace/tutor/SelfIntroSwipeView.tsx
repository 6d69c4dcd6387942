/*
 * Shows one text of each of a tutor's introductions: as swipeable cards, as the first card alone,
 * or as a card that invites the user to add one. Edits and additions happen on the EditIntro page,
 * which gets the `updateIntro` callback. The component holds no state: a swipe is reported through
 * `updateActiveIntro`, and the owner has to pass the result back as `activeIntro`, or editing
 * keeps opening the previous entry.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Carousel } from '@/components/lists/Carousel';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import type { SelfIntroEntry } from '@/net/records';
import { ProfileSection } from './ProfileSection';

interface SelfIntroSwipeViewProps {
  selfIntros?: readonly SelfIntroEntry[] | null;
  /** The introduction that the pencil button opens. */
  activeIntro?: SelfIntroEntry;
  /**
   * Each value is also the name of the field of an entry that the cards show.
   */
  type?: 'intro' | 'experience' | 'request';
  /** Shows only the first introduction, and no button to add one. */
  isSingleMode?: boolean;
  updateIntro: (entry: SelfIntroEntry) => void;
  /** Called with the introduction to which the user has swiped. */
  updateActiveIntro?: (entry: SelfIntroEntry) => void;
}

/**
 * Stands in for `activeIntro` as well, so that the pencil opens an empty editor when no
 * introduction is active. It is one shared object, so changing it in place would alter later new
 * introductions too.
 */
const NEW_INTRO = { introId: -1, intro: '', experience: '', request: '' };

/** A tutor's introductions as cards to swipe through. Each card opens its editor. */
export const SelfIntroSwipeView = ({
  selfIntros,
  activeIntro = NEW_INTRO,
  type = 'intro',
  isSingleMode,
  updateIntro,
  updateActiveIntro,
}: SelfIntroSwipeViewProps) => {
  const entries = selfIntros ?? [];
  const title = {
    intro: t('Tab4_Tutor.TutorialIntroduction.selfintro'),
    experience: t('General.teachExp') + t('General.optional'),
    request: t('General.tutorComment'),
  }[type];
  // All cards and the pencil share this handler. It opens `activeIntro`, not the card that was
  // pressed, which works as long as the active entry follows the swipes.
  const edit = () => {
    AnalyticsManager.logEvent('C_Tutor_Intro_Edit');
    navigate('EditIntro', { selfIntro: activeIntro, updateIntro, type });
  };
  const add = () => {
    AnalyticsManager.logEvent('C_Tutor_Intro_New');
    navigate('EditIntro', { selfIntro: NEW_INTRO, updateIntro });
  };
  // The id serves as the key, so it must be unique within the list.
  const cards = entries.map((entry) => <IntroCard key={entry.introId} words={entry[type]} onPress={edit} />);
  const buttons = (
    <View style={styles.buttons}>
      <Buttons aria-label={t('General.change')} hitSlop={8} onPress={edit}>
        <Icon name="btn_pencil_blue_green" size={20} />
      </Buttons>
      <Buttons isVisible={!isSingleMode} aria-label={t('General.add')} hitSlop={8} onPress={add}>
        <Icon name="icon_plus_blue_green" size={20} />
      </Buttons>
    </View>
  );
  // An empty list is handled first, so `cards[0]` exists in single mode. The carousel reports a
  // place, and a place without an entry is ignored.
  return (
    <ProfileSection
      title={title}
      mark={type === 'intro' && entries.length > 0 && <Icon name="icon_green_tick" size={16} />}
      aside={buttons}
    >
      {entries.length === 0 ? (
        <IntroCard
          words={`${t('Tab4_Tutor.SelfIntroSwipeView.noselfintroyet')}\n${t('Tab4_Tutor.SelfIntroSwipeView.clicktoadd')}`}
          onPress={add}
        />
      ) : isSingleMode ? (
        cards[0]
      ) : (
        <Carousel
          dots="below"
          dotColor="#32A3A1"
          onTurn={(place) => entries[place] && updateActiveIntro?.(entries[place])}
        >
          {cards}
        </Carousel>
      )}
    </ProfileSection>
  );
};

const IntroCard = ({ words, onPress }: { words?: string; onPress: () => void }) => (
  <Buttons style={styles.card} onPress={onPress}>
    <ButtonsRow size={Sizes.T6} color={Colors.ContentGray}>
      {words}
    </ButtonsRow>
  </Buttons>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 18 },
  card: { minHeight: 96, padding: 12, borderRadius: 10, backgroundColor: Colors.Background1 },
});
