/*
 * Lists two texts that a tutor has to read and keeps track of which are still owed.
 * `useReadingDuties` holds that list, so the form can also name the unread texts as missing.
 * `ReadingDuties` shows a row for each text and opens it in a dialog, with a countdown while the
 * text is owed. Confirming the dialog calls `end`, which removes the duty from the list and has it
 * remembered.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { remembered } from '@/components/dialogs/remembered';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { navigate } from '@/managers/navigation';
import { without } from '@/tools/lists';
import { Note } from '../editor/Form';

const text = textsOf('Tab4_Tutor.PersonalFileView');
/**
 * How long an owed text stays open at least; one already read opens with 0.
 */
const READING_SECONDS = 5;

/**
 * `below` sits outside the paragraph, under its words, so a button can be placed there without
 * being part of the running text.
 */
const Numbered = ({
  number,
  isTicked,
  below,
  children,
}: {
  number: number;
  isTicked?: boolean;
  below?: ReactNode;
  children: ReactNode;
}) => (
  <View style={styles.numbered}>
    <Paragraph>{`${number}. `}</Paragraph>
    <View style={styles.words}>
      <Paragraph>{children}</Paragraph>
      {below}
    </View>
    {isTicked && <Icon name="btn_tick_selected" size={20} />}
  </View>
);

/**
 * The numbers shown are a plain 1 to 5 and don't match the numbers in the text keys, which skip
 * some values.
 */
const TutorRules = () => (
  <View style={styles.points}>
    <Numbered number={1}>
      {text('forbidContactStd1')}
      <Highlighted color={Colors.NotificationRed}>{text('forbidContactStd1Highlight')}</Highlighted>
      {text('forbidContactStd2')}
      <Highlighted color={Colors.NotificationRed}>{text('forbidContactStd2Hightlight')}</Highlighted>
      {text('forbidContactStd3')}
    </Numbered>
    <Numbered number={2}>{text('forbidContactStd5')}</Numbered>
    <Numbered number={3}>{text('forbidContactStd7')}</Numbered>
    <Numbered number={4}>{text('forbidContactStd8')}</Numbered>
    <Numbered number={5}>
      {text('forbidContactStd9')}
      <Highlighted>{text('forbidContactStd9Hightlight')}</Highlighted>
      {text('forbidContactStd10')}
    </Numbered>
  </View>
);

/** The texts of each piece of advice, by number: before the highlighted words, these words, and after them. */
const ADVICE = [
  [1, 2],
  [undefined, 3, 4],
  [5, 6, 7],
  [undefined, 8, 9],
  [10, 11, 12],
  [13, 14, 15],
] as const;

const BestPractice = ({ showDemo }: { showDemo: () => void }) => {
  const link = (
    <Buttons role="link" hitSlop={8} onPress={showDemo}>
      <ButtonsRow size={Sizes.T6} color={Colors.blue}>
        {text('showDemo')}
      </ButtonsRow>
    </Buttons>
  );
  // The second entry, `[undefined, 3, 4]`, becomes number 2: nothing before, `rule3` highlighted,
  // `rule4` after it, and the demo link below. The link is tied to place 1, so it has to move
  // along if the advice is reordered. `main` differs in each entry and can serve as the key.
  return (
    <View style={styles.points}>
      {ADVICE.map(([before, main, after], place) => (
        <Numbered key={main} number={place + 1} isTicked below={place === 1 && link}>
          {before && text(`rule${before}`)}
          <Highlighted>{text(`rule${main}`)}</Highlighted>
          {after && text(`rule${after}`)}
        </Numbered>
      ))}
    </View>
  );
};

/**
 * `key` is the name under which reading is remembered, so changing it cuts the tie to what was
 * remembered before. The objects themselves are compared by identity in `owed`, so pass these on
 * and not copies.
 */
const DUTIES = [
  {
    key: 'NEVER_SHOW_TUTOR_RULES',
    name: 'General.tutorRule',
    title: 'General.tutorRule',
    Content: TutorRules,
  },
  {
    key: 'NEVER_SHOW_TUTOR_BEST_PRACTICE',
    name: 'Tab4_Tutor.PersonalFileView.bestDemo',
    title: 'TutorInfo.example',
    Content: BestPractice,
  },
] as const;
type Duty = (typeof DUTIES)[number];

/** The texts that the tutor still has to read. */
export const useReadingDuties = (isForceRead: boolean) => {
  // A forced reading owes both texts from the first render. Otherwise nothing is owed until the
  // remembered answers arrive.
  const [owed, setOwed] = useState<readonly Duty[]>(isForceRead ? DUTIES : []);
  useEffect(() => {
    // Without this, texts remembered as read would drop out of a forced reading.
    if (isForceRead) return;
    // `Promise.all` keeps the order, so each answer belongs to the duty at the same place:
    // `[false, true]` leaves just the best practice owed.
    Promise.all(DUTIES.map(({ key }) => remembered(key).isDue())).then((isDue) =>
      setOwed(DUTIES.filter((_, place) => isDue[place])),
    );
  }, [isForceRead]);
  // Updates the list at once and doesn't wait for the remembering. It also runs when a text that
  // was already read is opened and confirmed again.
  const end = (duty: Duty) => {
    setOwed((last) => without(last, duty));
    remembered(duty.key).neverAgain();
  };
  return { owed, end };
};

export const ReadingDuties = ({
  page,
  duties: { owed, end },
}: {
  page: PageHandle;
  duties: ReturnType<typeof useReadingDuties>;
}) => {
  /** Opens the example profile. The dialog can't close during its countdown, so that ends first. The duty stays. */
  const showDemo = () => {
    page.openDialog({ time: 0 });
    page.dialog.current?.closeModal();
    navigate('TutorInfoExample', { exampleMode: true, tutorPreview: true });
  };
  // The countdown is chosen at the moment of opening, from what is owed then.
  const open = (duty: Duty) =>
    page.openDialog({
      title: t(duty.title),
      content: <duty.Content showDemo={showDemo} />,
      cancelable: false,
      time: owed.includes(duty) ? READING_SECONDS : 0,
      middleWord: t('General.confirm'),
      // The confirm button is the one way here to end a duty; leaving for the example profile
      // doesn't pass through it.
      middleOnPress: () => end(duty),
    });
  const alert = (
    <NamedPicture aria-label={text('unread')}>
      <Icon name="icon_orange_alert" size={18} />
    </NamedPicture>
  );
  return (
    <View style={styles.duties}>
      <Note>{text('readFirst')}</Note>
      {DUTIES.map((duty) => (
        <LabelValueRow
          key={duty.key}
          label={t(duty.name)}
          hint={owed.includes(duty) && alert}
          onPress={() => open(duty)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  duties: {
    paddingHorizontal: 14,
    paddingTop: 14,
    paddingBottom: 4,
    borderRadius: 12,
    backgroundColor: Colors.Background1,
  },
  points: { alignSelf: 'stretch', gap: 14 },
  numbered: { flexDirection: 'row', gap: 4 },
  words: { flex: 1 },
});
