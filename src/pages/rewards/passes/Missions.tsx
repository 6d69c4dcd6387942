/*
 * Shows the tutor's five missions as cards, each with a single control that depends on its status.
 * The fixed list sets the order, the texts and the destinations, while the statuses from the
 * server only say how far each mission has come. A card either leads to where the mission can be
 * done, hands its id to `onClaim`, or shows that the reward was taken.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { navigate } from '@/managers/navigation';
import { showCaseList } from '@/managers/targets';
import type { TutorMission } from '@/net/records';
import { getRelativelyWidth } from '@/tools/layout';

const text = textsOf('Tab1_Tutor.TutorDailyCheckinPage');

/** Texts shrink on a narrow phone, as their cards do. */
const fitted = (size: number) => Math.min(size, getRelativelyWidth(size));

/** Where the tutor can complete each mission, and the text of the button that leads there. */
const MISSIONS = [
  { id: 1, goWord: 'complete', go: () => navigate('TutorEditProfilePage') },
  { id: 2, goWord: 'apply', go: showCaseList },
  { id: 3, goWord: 'apply', go: showCaseList },
  { id: 4, goWord: 'match', go: showCaseList },
  { id: 5, goWord: 'match', go: showCaseList },
] as const;

type Mission = (typeof MISSIONS)[number];

/**
 * The union 1 to 5, derived from the list, so a claim for an unlisted mission does not compile.
 */
export type MissionId = Mission['id'];

export const Missions = ({
  statuses,
  onClaim,
}: {
  statuses: TutorMission[];
  onClaim: (id: MissionId) => void;
}) => {
  // Cards follow the fixed list, whatever the order of the statuses. Statuses with other ids are
  // ignored, and of two with the same id the first counts.
  const cards = MISSIONS.map((mission) => (
    <MissionCard
      key={mission.id}
      mission={mission}
      status={statuses.find(({ missionID }) => missionID === mission.id)}
      onClaim={() => onClaim(mission.id)}
    />
  ));
  // Three cards, then two and an empty one. The filler takes the third place, so the second row
  // spreads its cards in line with the first.
  return (
    <>
      <View style={styles.row}>{cards.slice(0, 3)}</View>
      <View style={styles.row}>
        {cards.slice(3)}
        <View style={styles.card} />
      </View>
    </>
  );
};

interface MissionCardProps {
  mission: Mission;
  /**
   * Absent when the server sent no status for this mission. The card then looks unfinished and its
   * button leads to the mission.
   */
  status?: TutorMission;
  onClaim: () => void;
}

const MissionCard = ({ mission: { id, goWord, go }, status, onClaim }: MissionCardProps) => {
  // Any conversion time counts as claimed, and this goes before completion: a mission that is both
  // completed and converted shows the taken reward and has no button.
  const isClaimed = Boolean(status?.rewardConversionTime);
  // Completed but not yet claimed, the only state in which a press claims instead of navigating.
  const isReady = !isClaimed && status?.missionCompleted;
  const ink = isReady ? Colors.SecondaryOrange : Colors.Button;
  const name = text(`mission${id}Name`);
  return (
    <View
      role="group"
      aria-label={name}
      style={[styles.card, { backgroundColor: isReady ? Colors.OrangeLighter : Colors.LogoLight }]}
    >
      <View style={styles.disc}>
        <Icon name="icn_deposit_white" size={35} color={ink} />
      </View>
      <ButtonsRow bold size={fitted(Sizes.T6)} color={Colors.DoveGray} textAlign="center">
        {name}
      </ButtonsRow>
      <ButtonsRow size={fitted(Sizes.T8)} color={Colors.DarkGray} textAlign="center">
        {text(`mission${id}Reward`)}
      </ButtonsRow>
      {isClaimed ? (
        <ButtonsRow color={Colors.white} viewStyles={[styles.control, styles.claimed]}>
          {text('convertedReward')}
        </ButtonsRow>
      ) : (
        <Buttons
          style={[styles.control, { backgroundColor: ink }]}
          hitSlop={10}
          onPress={isReady ? onClaim : go}
        >
          <ButtonsRow bold size={Sizes.T10} color={Colors.white}>
            {text(isReady ? 'getReward' : goWord)}
          </ButtonsRow>
        </Buttons>
      )}
    </View>
  );
};

/**
 * The claimed badge is 30 high with margins of -2.5 above and below, so it takes 25 like the
 * button it replaces and the texts stay level across cards. The disc is a circle: 35 for the icon
 * plus 12.5 on each side makes 60, twice its radius.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  card: {
    width: 100,
    flexShrink: 1,
    minHeight: 160,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  disc: { padding: 12.5, borderRadius: 30, backgroundColor: Colors.white },
  control: { width: 70, height: 25, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  claimed: { width: 30, height: 30, marginVertical: -2.5, backgroundColor: Colors.Button },
});
