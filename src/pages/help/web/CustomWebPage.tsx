/*
 * Opens the address from the navigation parameters in a web view, or reports by dialog that there
 * is none.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { errorDialog } from '@/components/dialogs/errorDialog';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { WebPage } from '@/components/page/WebPage';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';

/** Shows any web page inside the app. It keeps the address with which it was opened. */
export const CustomWebPage = () => {
  const page = usePage();
  const [url] = useState(useParams<'CustomWebPage'>().url);
  // An effect event sees the current page handle without making it a dependency, so the effect
  // does not run again for a new handle.
  const tellOfNoAddress = useEffectEvent(() =>
    page.openDialog({
      ...errorDialog(t('CustomWebPage.noAddress')),
      cancelable: false,
      middleOnPress: goBack,
    }),
  );
  useEffect(() => {
    // An empty address counts as missing: the page stays blank and the dialog's middle button goes
    // back.
    if (!url) tellOfNoAddress();
  }, [url]);
  return <Page page={page}>{url ? <WebPage url={url} style={styles.fill} /> : null}</Page>;
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
