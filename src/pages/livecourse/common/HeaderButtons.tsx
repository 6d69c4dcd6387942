/*
 * Provides the buttons for a page's header and the share actions behind them. ShareButton only
 * draws the icon and reports the tap; the page passes it a handler, which can call shareCourse or
 * shareTutor. Both of these build a page link and hand it to one helper that fills in the message
 * and opens the share sheet.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Buttons } from '@/components/buttons/Buttons';
import { pageLink } from '@/components/page/invitation';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { loginLetter } from '@/marketplace/account/loginLetter';
import type { CourseRecord } from '@/net/records';
import { openShareSheet } from '@/platform/shareSheet';
import { AppStatusManager } from '@/session/AppStatusManager';
import { words } from './words';

/**
 * `text` is the key of the message, whose placeholders are name, title and link. A course or tutor
 * without a title leaves that place empty.
 */
const share = (text: 'shareCourse' | 'shareTutor', link: string, title = '') => {
  // An empty nickname also falls back to the word for a guest, so the message has a sender's name.
  const name = AppStatusManager.getNickName() || t('TopHeaderView.guest');
  openShareSheet(t('TopHeaderView.studentShare'), words(text, { name, title, link }));
};

/**
 * The link carries the course's code, so the record must have one; the title may be missing.
 */
export const shareCourse = ({ Code, CourseDetail }: CourseRecord): void =>
  share('shareCourse', pageLink('COURSE', `type=courseDetail&code=${Code}`), CourseDetail?.Title);

/**
 * Here the tutor's nickname takes the place of the title.
 */
export const shareTutor = (TID: number, Nickname?: string): void =>
  share('shareTutor', pageLink('COURSE_TUTOR', `type=courseTutor&tid=${TID}`), Nickname);

export const ShareButton = ({ color = Colors.Logo, onPress }: { color?: string; onPress: () => void }) => (
  <Buttons aria-label={t('TopHeaderView.share')} hitSlop={9} onPress={onPress}>
    <Icon name="share" size={26} color={color} />
  </Buttons>
);

/** The support button, whose event carries the page's name. `children` follow it on the right. */
export const HeaderButtons = ({ pageName, children }: { pageName: string; children?: ReactNode }) => (
  <View style={styles.buttons}>
    <ButtonCSSupport evenName={`S${loginLetter()}C_${pageName}_findHelp`} />
    {children}
  </View>
);

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', alignItems: 'center', gap: 16 } });
