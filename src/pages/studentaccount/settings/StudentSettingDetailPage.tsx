import { useRef } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { ChangePassword, type ChangePasswordHandle } from '@/marketplace/account/ChangePassword';
import { StudentPositionView } from './StudentPositionView';
import { StudentProfileView } from './StudentProfileView';

/** One route for the profile, the tuition position and the password. */
export const StudentSettingDetailPage = () => {
  const { type } = useParams<'StudentSettingDetail'>();
  const Body = BODIES[type] ?? Nothing;
  return <Body />;
};

const PasswordPage = () => {
  const page = usePage();
  const form = useRef<ChangePasswordHandle>(null);
  const back = () => {
    AnalyticsManager.logEvent('C_Student_Change_Pwd_Back');
    goBack();
  };
  const headerRight = (
    <Buttons hitSlop={12} onPress={() => form.current?.sendUpdateTutorInfoReqeust()}>
      <ButtonsRow color={Colors.Logo} tx="General.change" />
    </Buttons>
  );
  return (
    <Page
      page={page}
      title={t('Tab4_Student.StudentSettingDetailPage.changepw')}
      header={{ headerRight }}
      onBack={back}
    >
      <PageScroll hasMargins={false}>
        <ChangePassword ref={form} />
      </PageScroll>
    </Page>
  );
};

const Nothing = () => <Page page={usePage()}>{null}</Page>;

const BODIES = { personal: StudentProfileView, position: StudentPositionView, changePassword: PasswordPage };
