/*
 * Draws a row of coloured tiles that open the tutor's guides. The caller passes pairs of guide and
 * event; the guide selects the look from `TILES`, and a tap logs the event and then opens the
 * guide's screen. The tiles are sized from the screen's width.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { ScreenDimensions } from '@/platform/screen';

/**
 * The keys are passed to `navigate`, so each must be the name of a screen. `as const` keeps names
 * and icons as literal types.
 */
const TILES = {
  TutorMatchFlowInstruction: {
    name: 'Tab1_Tutor.CaseListPage.guideApplyStep',
    icon: 'icon_matchsuccess_gray',
    ink: Colors.Trousers,
    ground: Colors.LogoLight,
  },
  TutorFeeInstruction: {
    name: 'Tab1_Tutor.CaseListPage.guideBusinessModel',
    icon: 'icon_wallet_orange',
    ink: '#D9652F',
    ground: Colors.OrangeExtraLight,
  },
  TutorPlatformInstruction: {
    name: 'Tab1_Tutor.CaseListPage.guideTutorRules',
    icon: 'btn_shield_green',
    ink: Colors.darkBlue,
    ground: '#E8F2FE',
  },
  TutorTeachingInstruction: {
    name: 'Tab1_Tutor.TutorTeachingInstruction.teachingStyle',
    icon: 'icon_scholarship',
    ink: '#E8505B',
    ground: '#FDECEE',
  },
} as const;

/**
 * Derived from the table, so a new entry there can be used in links at once.
 */
export type TutorGuide = keyof typeof TILES;

/** A guide, and the last part of its tile's analytics event. */
export type GuideLink = readonly [guide: TutorGuide, event: 'ApplyStep' | 'BusinessModel' | 'TutorRules'];

/** Three pictures that lead to the tutor's guides. */
export const GuideTiles = ({ links }: { links: readonly GuideLink[] }) => (
  <View style={styles.row}>
    {links.map(([guide, event]) => {
      const { name, icon, ink, ground } = TILES[guide];
      const open = () => {
        // The event comes from the link, not from the guide: 'ApplyStep' logs
        // "C_Tutor_CaseList_ApplyStep" whichever screen opens.
        AnalyticsManager.logEvent(`C_Tutor_CaseList_${event}`);
        navigate(guide);
      };
      return (
        <Buttons
          key={guide}
          class="TouchableWithoutFeedback"
          style={[styles.guide, { backgroundColor: ground }]}
          onPress={open}
        >
          <View style={styles.disc}>
            <Icon name={icon} size={26} color={ink} />
          </View>
          <ButtonsRow bold size={Sizes.T7} color={ink} tx={name} />
        </Buttons>
      );
    })}
  </View>
);

/**
 * Read once when the module loads; the sizes below keep this value.
 */
const { width } = ScreenDimensions;

/**
 * Three tiles take 0.9 of the width and the padding 0.064, which leaves 0.036, or two gaps of
 * 0.018. A fourth tile would not fit at this width.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 0.032 * width, flexDirection: 'row', justifyContent: 'space-between' },
  guide: {
    width: 0.3 * width,
    height: (0.29 * width * 90) / 110,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
  },
  disc: { padding: 8, borderRadius: 21, backgroundColor: Colors.white },
});
