/*
 * Supplies small views without state for showing requests and notices. They draw what their props
 * give them, except that the days left are counted against the server's time at each render, so
 * that number moves on only when something renders it again.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { ChatTag } from '@/marketplace/case/chat/ChatRow';
import type { CaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { remainDays } from './requestRules';

const text = textsOf('Tab2_Student.StudentLessonHistoryPage');

/**
 * The dot has no text, so its label is what a screen reader can announce.
 */
export const RedDot = ({ label }: { label: string }) => (
  <NamedPicture aria-label={label} style={styles.dot} />
);

/**
 * Without a CreateTime there is nothing to count from, so the text stays empty. A request made
 * 12.5 days ago gives 30 - 12.5 = 17.5, rounded up to 18; after 30 days it stays at 0.
 */
export const DaysLeft = ({ request }: { request: CaseRecord }) => (
  <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
    {request.CreateTime ? `${text('remain')}${remainDays(request, serverTime())}${text('day')}` : ''}
  </ButtonsRow>
);

/** Shown in place of the applicants while a request has none. */
export const MatchingTag = () => <ChatTag isFilled word={text('match')} color={Colors.LightGray} />;

/**
 * Pressing the cross only calls onClose, so the owner must stop rendering the banner to make it go
 * away. The message takes up the free width, which keeps the cross at the right edge while long
 * text wraps.
 */
export const Banner = ({ message, onClose }: { message: string; onClose: () => void }) => (
  <View style={styles.banner}>
    <Icon name="icon_alert_orange" size={18} />
    <ButtonsRow size={Sizes.T7} color={Colors.DimOrange} viewStyles={styles.message}>
      {message}
    </ButtonsRow>
    <Buttons aria-label={t('General.close')} style={styles.close} onPress={onClose}>
      <Icon name="icon_cross" size={16} color={Colors.DimOrange} />
    </Buttons>
  </View>
);

/** One line of small print. */
export const Line = ({ color = Colors.ContentGray, children }: { color?: ColorValue; children?: string }) =>
  children ? (
    <ButtonsRow size={Sizes.T8} color={color} textAlign="center" numberLines={1} viewStyles={styles.line}>
      {children}
    </ButtonsRow>
  ) : null;

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.NotificationRed },
  banner: {
    minHeight: 40,
    paddingLeft: 12,
    borderRadius: 10,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.OrangeExtraLight,
  },
  message: { flex: 1, marginVertical: 5, marginLeft: 6 },
  close: { width: 36, height: 40, alignItems: 'center', justifyContent: 'center' },
  line: { alignSelf: 'stretch' },
});
