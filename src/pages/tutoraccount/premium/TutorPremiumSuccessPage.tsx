/*
 * Confirms a sent premium application, with a button that leads back to the first page. An edit
 * link in the corner appears only when the caller passes `isShowEdit`, and it opens the
 * application form again.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { SuccessPage } from '@/components/page/SuccessPage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { goBackToFirst, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';

const text = textsOf('Tab1_Tutor.TutorPremiumSuccess');

export const TutorPremiumSuccessPage = () => {
  // The application form passes false here, so a tutor who has just submitted sees no edit link.
  const { isShowEdit } = useParams<'TutorPremiumSuccessPage'>();
  return (
    <SuccessPage title={text('title')}>
      <Icon name="icon_apply_case_success" size={180} />
      <ButtonsRow bold size={Sizes.T5} color={Colors.MediumGrey} textAlign="center">
        {text('success_desp')}
      </ButtonsRow>
      <PillButton text={t('Tab1_Tutor.TutorApplyCaseSuccess.lookup')} onPress={goBackToFirst} />
      {isShowEdit && (
        <Buttons viewStyles={styles.corner} hitSlop={12} onPress={() => navigate('TutorPremiumRegisterPage')}>
          <ButtonsRow color={Colors.TitleGreen}>{text('edit_info')}</ButtonsRow>
        </Buttons>
      )}
    </SuccessPage>
  );
};

/**
 * Absolute positioning takes the edit link out of the layout, so the icon, text and button stay in
 * place whether it is shown or not.
 */
const styles = StyleSheet.create({ corner: { position: 'absolute', top: 16, right: 24 } });
