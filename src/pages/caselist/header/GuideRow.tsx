import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { ScreenDimensions } from '@/platform/screen';

const GUIDES = [
  {
    name: 'ApplyStep',
    route: 'TutorMatchFlowInstruction',
    icon: 'icon_matchsuccess_gray',
    ink: Colors.Trousers,
    ground: Colors.LogoLight,
  },
  {
    name: 'BusinessModel',
    route: 'TutorFeeInstruction',
    icon: 'icon_wallet_orange',
    ink: '#D9652F',
    ground: Colors.OrangeExtraLight,
  },
  {
    name: 'TutorRules',
    route: 'TutorPlatformInstruction',
    icon: 'btn_shield_green',
    ink: Colors.darkBlue,
    ground: '#E8F2FE',
  },
] as const;

/** Three pictures that lead to how matching, fees and rules work. */
export const GuideRow = () => (
  <View style={styles.row}>
    {GUIDES.map(({ name, route, icon, ink, ground }) => (
      <Buttons
        key={name}
        style={[styles.guide, { backgroundColor: ground }]}
        onPress={() => {
          AnalyticsManager.logEvent(`C_Tutor_CaseList_${name}`);
          navigate(route);
        }}
      >
        <View style={styles.disc}>
          <Icon name={icon} size={26} color={ink} />
        </View>
        <ButtonsRow bold size={Sizes.T7} color={ink} tx={`Tab1_Tutor.CaseListPage.guide${name}`} />
      </Buttons>
    ))}
  </View>
);

const { width } = ScreenDimensions;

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
