/*
 * Puts the password form into a page and its submit button into the header. The button lies
 * outside the form, so it works through the form's ref, while the form does the checking, the
 * sending and the closing.
 */
import { useRef } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { ChangePassword, type ChangePasswordHandle } from './ChangePassword';

/** The page for changing the password, for both roles. */
export const PasswordPage = ({ title, backEvent }: { title: string; backEvent: string }) => {
  const page = usePage();
  const form = useRef<ChangePasswordHandle>(null);
  // After a successful change the form calls `goBack` itself, so `backEvent` isn't logged then.
  const back = () => {
    AnalyticsManager.logEvent(backEvent);
    goBack();
  };
  const headerRight = (
    <Buttons hitSlop={12} onPress={() => form.current?.sendUpdateTutorInfoReqeust()}>
      <ButtonsRow color={Colors.Logo} tx="General.change" />
    </Buttons>
  );
  return (
    <Page page={page} title={title} header={{ headerRight }} onBack={back}>
      <PageScroll hasMargins={false}>
        <ChangePassword ref={form} />
      </PageScroll>
    </Page>
  );
};
