/*
 * Builds the texts of the form's dialogs and the small controls that open them. The dialog
 * functions only return options; a page handle shows them, as InfoButton does after logging its
 * event. OnlineLessonsLink reuses InfoButton and adds a second step, a guide that opens from the
 * dialog's bottom button.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ModalOnlineTutorInfo } from '@/marketplace/case/guides/ModalOnlineTutorInfo';

export const noteDialog = (title: TranslationKey, content: TranslationKey): AlertsModalOptions => ({
  title: t(title),
  content: t(content),
  middleWord: t('General.confirm2'),
});

/**
 * A function and not a constant, so that the texts are looked up at each call and not once when
 * the module loads.
 */
export const groupDialog = () => noteDialog('Case.self', 'Case.selfContent');

/** Asks whether to give up a case that isn't posted yet. `left` says how much of it is missing. */
export const leaveDialog = (left: string, leave: () => void): AlertsModalOptions => ({
  title: t('Case.leave_title'),
  content: t('Case.leave_content', { value: left }),
  leftWord: t('Modal.leave'),
  leftOnPress: leave,
  rightWord: t('Case.leave_btn_continue'),
});

interface InfoButtonProps {
  /**
   * The dialog opens through this handle, so it belongs to the page and not to the button.
   */
  page: PageHandle;
  event: string;
  /**
   * Its title is also the button's accessible name, since without isLink there is just an icon to
   * see.
   */
  dialog: AlertsModalOptions;
  /** Shows the dialog's title before the icon. */
  isLink?: boolean;
}

/** An info icon that opens a dialog. */
export const InfoButton = ({ page, event, dialog, isLink }: InfoButtonProps) => (
  <Buttons
    aria-label={String(dialog.title)}
    hitSlop={12}
    viewStyles={isLink && styles.atEnd}
    style={styles.button}
    onPress={() => {
      AnalyticsManager.logEvent(event);
      page.openDialog(dialog);
    }}
  >
    {isLink && (
      <ButtonsRow size={Sizes.T6} color={Colors.Trousers}>
        {dialog.title}
      </ButtonsRow>
    )}
    <Icon name="btn_info_blue_green" size={18} />
  </Buttons>
);

export const OnlineLessonsLink = ({ page, event }: Pick<InfoButtonProps, 'page' | 'event'>) => {
  // Filled once ModalOnlineTutorInfo is mounted below, which is why that modal is drawn next to
  // the button all the time.
  const guide = useRef<ModalHandle>(null);
  const dialog = {
    title: t('Case.videotutorial'),
    content: t('Case.phrase8'),
    topWord: t('General.confirm2'),
    bottomWord: t('Case.knowmore'),
    // Reads the ref at the moment of the press. If the guide isn't mounted then, nothing happens.
    bottomOnPress: () => guide.current?.openModal(),
  };
  return (
    <>
      <InfoButton isLink page={page} event={event} dialog={dialog} />
      <ModalOnlineTutorInfo ref={guide} />
    </>
  );
};

/** Warns that an answer makes it harder to find a tutor. */
export const Warning = ({ tx }: { tx: TranslationKey }) => (
  <ButtonsRow role="alert" size={Sizes.T7} color={Colors.NotificationRed} tx={tx} />
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  atEnd: { alignSelf: 'flex-end', paddingVertical: 4 },
});
