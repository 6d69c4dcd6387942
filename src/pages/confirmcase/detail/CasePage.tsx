/*
 * Lays the details of a case over the chat, with a fixed title and back button. Callers decide
 * what stands at the right of the header and in the footer, and they own the visibility: the page
 * only reports through `onClose` that it should go. The button for the footer is kept here too.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { PageLayer } from '@/components/layers/PageLayer';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { withChosenFee } from '@/marketplace/case/caseRules';
import { CaseDetail } from '@/marketplace/case/detail/CaseDetail';
import { CHATROOM_ORDER } from '@/marketplace/case/detail/caseRows';
import type { MatchCaseRecord } from '@/net/records';

/**
 * Everything except `data` and `headerRight` is handed to `PageLayer` unchanged, so a prop added
 * here reaches the layer as well.
 */
interface CasePageProps {
  isVisible: boolean;
  data: MatchCaseRecord;
  headerRight?: ReactNode;
  footer?: ReactNode;
  onClose: () => void;
}

/** All details of a chatroom's case, in a layer over the chat. */
export const CasePage = ({ data, headerRight, ...layer }: CasePageProps) => (
  <PageLayer
    {...layer}
    isFlush
    title={t('Modal.caseInfo')}
    header={{
      headerRight,
      headerBackground: Colors.LogoLight,
      backButtonIcon: 'icon_arrow_left_light_green',
    }}
  >
    <CaseDetail
      data={withChosenFee(data)}
      topBackgroundColor={Colors.LogoLight}
      defaultOrder={CHATROOM_ORDER}
    />
  </PageLayer>
);

export const OrangeButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <ButtonText text={text} style={styles.orange} onPress={onPress} />
);

const styles = StyleSheet.create({ orange: { backgroundColor: Colors.SecondaryOrange } });
