/*
 * Collects four star marks and a comment for one tutor in a draft, then saves them. `submit`
 * refuses unfinished marks and starts `send`, which saves through addStudentComment, empties the
 * draft and calls onRated; the toast and `confirm` come last. Skipping stores the time, so that
 * the offer to rate pauses, and also ends in `confirm`, while `cancel` stores nothing.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Alerts, type AlertsHandle } from '@/components/dialogs/Alerts';
import { showToast } from '@/components/dialogs/showToast';
import { StarsInput } from '@/components/fields/Stars';
import { TextField } from '@/components/fields/TextField';
import { Modals } from '@/components/layers/Modals';
import { Spinner } from '@/components/loading/LoadViews';
import { InputGuard } from '@/components/page/InputGuard';
import { useWhileOpen } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { useDraft } from '@/components/page/useDraft';
import { useFieldInSight } from '@/components/page/useFieldInSight';
import { Sizes } from '@/components/Sizes';
import { SheetWord } from '@/components/sheets/Sheet';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { Avatar } from '@/marketplace/account/Avatar';
import { askChecked } from '@/net/askChecked';
import { askRepeatable } from '@/net/askRepeatable';
import { type Failure, failureCode, failureText, mayStand } from '@/net/failureText';
import { ApplyResultCode, type MatchCaseRecord, type TutorRating } from '@/net/records';
import { requests } from '@/net/requests';
import { now } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { forgetSkip, skipRating } from './ratingRules';

/** Smaller on a short screen, so that the button stays in sight. */
const PHOTO_SIZE = ScreenDimensions.height < 640 ? 70 : 130;

/**
 * Pairs each mark with the key of its label. `as const` keeps the names literal, so that
 * `rate[criterion]` is typed as one of the four marks.
 */
const CRITERIA = [
  ['performance', 'Modal.perf'],
  ['responsible', 'Modal.res'],
  ['patient', 'Modal.pat'],
  ['punct', 'Modal.pun'],
] as const;

/** Saves the rating. Returns the failure, if any. */
const addStudentComment = async (
  room: MatchCaseRecord,
  Rank: TutorRating,
  Message: string,
): Promise<Failure | undefined> => {
  const { ID: CID, TID, Level, Subject } = room;
  const Nickname = AppStatusManager.getNickName();
  // Storing no time removes the case's entry, because JSON.stringify drops undefined values. This
  // happens before the outcome is known, so a failed save also ends the pause.
  forgetSkip(CID);
  // The second request reads the tutor's comments back; one that carries this case's id shows that
  // the rating was stored. The ids are compared with sameId.
  const outcome = await askChecked(
    requests.sendAddStudentComment({
      CID,
      TID,
      Nickname,
      Level: Level ?? undefined,
      Rank,
      Message,
      Subject: Subject[0],
    }),
    requests.sendGetStudentComment({ ID: TID }),
    (comments) => comments.some((comment) => sameId(comment.CID, CID)),
  );
  // `repeated` means that an earlier try was saved and only its reply got lost.
  if (outcome.kind !== 'done' && failureCode(outcome) !== ApplyResultCode.repeated) return outcome;
  // Both a fresh save and a repeated one get here, so the steps below also run when an earlier try
  // was cut short after the comment was stored.
  AnalyticsManager.logEvent('Funnel_Student_Step_6', { rating: Rank.performance });
  // The case is marked as rated only after the comment exists. The result is not looked at, so a
  // failed mark doesn't make a saved rating look lost.
  await askRepeatable(requests.updateMatchCase({ CID, TID, isAddComment: true }));
  return undefined;
};

interface Draft {
  rate: Required<TutorRating>;
  comment: string;
}

/**
 * Zero stands for a mark not yet given, which `submit` looks for. The same value starts a draft
 * and empties it after a save.
 */
const NOTHING: Draft = { rate: { performance: 0, responsible: 0, patient: 0, punct: 0 }, comment: '' };

interface StudentRatingProps {
  item: MatchCaseRecord;
  nickName: string;
  /**
   * Anything but 'M', including no value, is passed to the photo as 'F'.
   */
  sex?: string;
  /** Called when the student has rated or skipped. */
  confirm: () => void;
  /** Called when the student closes the card. */
  cancel: () => void;
  /** Called when the rating is saved, even if the card was closed meanwhile. */
  onRated: () => void;
}

/** The card in which a student rates a tutor. Render it anew for each opening. */
export const StudentRating = ({ item, nickName, sex, confirm, cancel, onRated }: StudentRatingProps) => {
  // The key holds both ids, so drafts for two tutors of the same case stay apart.
  const [{ rate, comment }, setDraft] = useDraft(`rating ${item.ID} ${item.TID}`, NOTHING);
  // Merges into the latest draft instead of the one from this render, so that typing a comment and
  // setting stars don't undo each other.
  const change = (part: Partial<Draft>) => setDraft((latest) => ({ ...latest, ...part }));
  // React calls `now` only for the first render, so the photo keeps one time while the card
  // renders again with each letter typed.
  const [openedAt] = useState(now);
  const [isSending, whileSending] = useBusy();
  const whileOpen = useWhileOpen();
  const toast = useRef<AlertsHandle>(null);
  const scroller = useFieldInSight();

  const skip = () => {
    // While a rating is being sent no skip is stored, as it would put back the entry that
    // addStudentComment removes.
    if (!isSending) skipRating(item.ID);
    confirm();
  };
  // Emptying the draft and calling onRated belong here and not in `submit`, so that they follow
  // the save itself and not the `whileOpen` around it.
  const send = async () => {
    const failure = await addStudentComment(item, rate, comment);
    if (!failure) {
      // A failed save doesn't get here, so the marks and the comment remain for another try.
      setDraft(NOTHING);
      onRated();
    }
    return failure;
  };
  // The whole run counts as sending, and meanwhile a spinner replaces the button, which leaves
  // nothing to press a second time.
  const submit = () =>
    whileSending(async () => {
      // One missing mark is enough to stop: 5, 4, 0 and 5 bring up the alert and nothing is sent.
      // An empty comment is allowed.
      if (Object.values(rate).includes(0)) return toast.current?.startAlert(t('Modal.ratetutor'));
      const failure = await whileOpen(send());
      if (failure)
        return toast.current?.startAlert(mayStand(failure) ? failureText(failure) : t('Modal.ratefail'));
      // Uses the general toast, because the card's own Alerts would disappear together with the
      // card.
      showToast(t('Modal.ratesu'));
      confirm();
    });

  return (
    <Modals isVisible justifyContent="center" label={t('Tab3_Student.StudentClassView.rate')} cancel={cancel}>
      <View style={styles.card}>
        <View style={styles.bar}>
          <SheetWord text={t('Tab3_Student.StudentRating.Skip')} color={Colors.white} onPress={skip} />
          <Buttons aria-label={t('General.close')} hitSlop={11} onPress={cancel}>
            <Icon name="btn_cross_white" size={22} />
          </Buttons>
        </View>
        <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
          <Avatar id={item.TID} sex={sex === 'M' ? 'M' : 'F'} size={PHOTO_SIZE} time={openedAt} />
          <ButtonsRow bold color={Colors.DarkGray} textAlign="center">
            {`${t('Tab3_Student.StudentClassView.howyouthink')}${nickName}${t('Tab3_Student.StudentClassView.teaching')}`}
          </ButtonsRow>
          {CRITERIA.map(([criterion, label]) => (
            <View key={criterion} style={styles.row}>
              <ButtonsRow size={Sizes.T5} color={Colors.ContentGray} tx={label} />
              <StarsInput
                label={t(label)}
                size={25}
                value={rate[criterion]}
                onChange={(stars) => change({ rate: { ...rate, [criterion]: stars } })}
              />
            </View>
          ))}
          <View style={styles.row}>
            <ButtonsRow size={Sizes.T5} color={Colors.ContentGray} tx="Modal.addcomment" />
            <TextField
              aria-label={t('Modal.addcomment')}
              autoFocus
              selectTextOnFocus
              autoCorrect={false}
              placeholder={t('Modal.write')}
              value={comment}
              onChangeText={(text) => change({ comment: text })}
              style={styles.comment}
            />
          </View>
          <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} textAlign="center" tx="Modal.bs" />
          <View style={styles.foot}>
            {isSending ? (
              <Spinner />
            ) : (
              <PillButton text={t('Modal.submit')} style={styles.submit} onPress={submit} />
            )}
          </View>
        </ScrollView>
      </View>
      <Alerts ref={toast} />
      <InputGuard />
    </Modals>
  );
};

/**
 * The card may shrink, which makes its body scroll on a short screen, and it clips the coloured
 * bar to its round corners. The foot has a fixed height, so swapping the button for the spinner
 * doesn't move the content.
 */
const styles = StyleSheet.create({
  card: {
    width: '80%',
    flexShrink: 1,
    alignSelf: 'center',
    borderRadius: Sizes.selectorRadius,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  bar: {
    height: 46,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: Colors.Logo,
  },
  body: { padding: 16, gap: 8, alignItems: 'center' },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  comment: {
    flex: 1,
    minWidth: 0,
    height: 40,
    marginLeft: 12,
    fontSize: Sizes.T5,
    color: Colors.DarkGray,
    textAlign: 'right',
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  foot: { height: 50, alignSelf: 'stretch', justifyContent: 'center' },
  submit: { width: '100%' },
});
