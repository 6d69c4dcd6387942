import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { type Failure, failureText } from '@/net/failureText';
import { Buttons } from '../buttons/Buttons';
import { ButtonText } from '../buttons/ButtonText';
import { useIsShownInFront } from '../layers/useIsShownInFront';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

/**
 * A spinner that turns only while its page is in front. That of a tab that was never opened would turn unseen for
 * ever.
 */
export const Spinner = ({ size }: { size?: 'large' }) => (
  <ActivityIndicator
    aria-label={t('Kit.loading')}
    animating={useIsShownInFront(true)}
    hidesWhenStopped={false}
    size={size}
    color={Colors.Logo}
  />
);

export const LoadingView = () => (
  <View style={styles.middle}>
    <Spinner size="large" />
  </View>
);

interface EmptyViewProps {
  icon?: IconName;
  text?: string;
  hint?: string;
  /** Something that the user can do about it, such as a button. */
  children?: ReactNode;
}

export const EmptyView = ({
  icon = 'icon_empty_list',
  text = t('Kit.empty'),
  hint,
  children,
}: EmptyViewProps) => (
  <View style={styles.middle}>
    <Icon name={icon} size={88} />
    <ButtonsRow color={Colors.ContentGray} textAlign="center">
      {text}
    </ButtonsRow>
    {hint ? (
      <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} textAlign="center">
        {hint}
      </ButtonsRow>
    ) : null}
    {children}
  </View>
);

export const FailedView = ({ failure, onRetry }: { failure: Failure; onRetry: () => void }) => (
  <EmptyView icon="icon_load_failed" text={t('Kit.loadFailed')} hint={failureText(failure)}>
    <ButtonText text={t('Kit.retry')} style={styles.retry} onPress={onRetry} />
  </EmptyView>
);

/** Tells that the shown content could not be reloaded, or that a list could not load more. */
export const FailedStrip = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <View role="alert" style={styles.strip}>
    <ButtonsRow size={Sizes.T7} color={Colors.ContentGray}>
      {text}
    </ButtonsRow>
    <Buttons style={styles.stripButton} onPress={onRetry}>
      <ButtonsRow bold size={Sizes.T7} color={Colors.Trousers} tx="Kit.retry" />
    </Buttons>
  </View>
);

const styles = StyleSheet.create({
  middle: { flexGrow: 1, padding: 30, gap: 12, alignItems: 'center', justifyContent: 'center' },
  retry: { width: 140, marginTop: 8 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.OrangeExtraLight,
  },
  stripButton: { height: 44, paddingHorizontal: 12, justifyContent: 'center' },
});
