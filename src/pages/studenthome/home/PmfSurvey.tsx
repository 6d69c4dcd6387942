/*
 * Decides from a stored request whether a survey is due, and shows it as a web page with a button
 * below to leave it. The hook holds the decision, while the component just reports the press
 * through onClose.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { WebPage } from '@/components/page/WebPage';
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';

/** Whether to show the survey, which a chatroom requests after a confirmation, only once; undefined until known. */
export const usePmfSurvey = () => {
  const [showPMF, setShowPMF] = useState<boolean>();
  useEffect(() => {
    ownValues.get(StorageKeys.opinionQuestion).then((isAsked) => {
      // The request is cleared as soon as it is read, so the survey does not return at a later
      // mount even if close is never called.
      if (isAsked === true) ownValues.save(StorageKeys.opinionQuestion, false);
      setShowPMF(isAsked === true);
    });
  }, []);
  const close = () => {
    ownValues.save(StorageKeys.opinionQuestion, false);
    setShowPMF(false);
  };
  return { showPMF, close };
};

export const PmfSurvey = ({ onClose }: { onClose: () => void }) => (
  <>
    <WebPage url={setting('PMF_SURVEY_FORM')} style={styles.form} />
    <View style={styles.foot}>
      <ButtonText text={t('Tab1_Student.StudentSubjectHomePage.backtomain')} onPress={onClose} />
    </View>
  </>
);

const styles = StyleSheet.create({ form: { flex: 1 }, foot: { paddingVertical: 12, alignItems: 'center' } });
