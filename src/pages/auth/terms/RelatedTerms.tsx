import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isTutor, roleName } from '@/session/role';
import { Rules, StudentTerms, TutorTerms } from '.';
import { LinkWord } from './LinkWord';

export interface RelatedTermsHandle {
  /**
   * Asks for consent before an account is created: a tutor reads the terms and then the privacy policy. False when
   * the reader left one of them without agreeing.
   */
  showRelatedTerms(): Promise<boolean>;
}

interface Reading {
  document: 'terms' | 'privacy';
  /** Called when the reader leaves the text; undefined when a link opened it. */
  end?: (hasAgreed: boolean) => void;
}

/** The line that names the terms of a sign-up, with the texts behind its links. */
export const RelatedTerms = ({ ref }: { ref: Ref<RelatedTermsHandle> }) => {
  const [reading, setReading] = useState<Reading>();

  useImperativeHandle(ref, () => ({
    async showRelatedTerms() {
      if (!isTutor()) return true;
      const read = (document: Reading['document']) =>
        new Promise<boolean>((end) => setReading({ document, end }));
      return (await read('terms')) && (await read('privacy'));
    },
  }));

  const leave = (hasAgreed: boolean) => () => {
    setReading(undefined);
    reading?.end?.(hasAgreed);
  };
  const open = (document: Reading['document'], event: string) => () => {
    AnalyticsManager.logEvent(`C_${roleName()}_Register_Detail_${event}`);
    setReading({ document });
  };
  const modal = (document: Reading['document']) => ({
    modalVisible: reading?.document === document,
    cancel: leave(false),
    agree: leave(true),
  });
  const Terms = isTutor() ? TutorTerms : StudentTerms;

  return (
    <View style={styles.lines}>
      <View style={styles.line}>
        <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="RegistrationDetailPage.pleaseread" />
        <LinkWord tx="RegistrationDetailPage.terms" onPress={open('terms', 'TnC')} />
        <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="RegistrationDetailPage.and" />
        <LinkWord tx="RegistrationDetailPage.privacy" onPress={open('privacy', 'PrivacyPolicy')} />
      </View>
      <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="RegistrationDetailPage.reg" />
      <Terms {...modal('terms')} />
      <Rules {...modal('privacy')} />
    </View>
  );
};

const styles = StyleSheet.create({
  lines: { alignItems: 'center', marginBottom: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
