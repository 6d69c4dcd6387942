/*
 * Collects a rating and a comment for a course's tutor and sends them to the server. Confirming
 * first checks the comment's length, then sends, and for a refusal looks up whether the rating is
 * in fact stored. Success closes the dialog and informs the caller; a failure puts its text into
 * the red line and leaves the dialog open.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { BoxField } from '@/components/fields/BoxField';
import { FineStarsInput } from '@/components/fields/Stars';
import { Modals } from '@/components/layers/Modals';
import { Spinner } from '@/components/loading/LoadViews';
import { InputGuard } from '@/components/page/InputGuard';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { registrationOf } from '@/marketplace/course/registration';
import { unwitnessed } from '@/net/askChecked';
import { failureText } from '@/net/failureText';
import { hostedPicture } from '@/net/hostedPicture';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadCourse } from '../common/loading';
import { words } from '../common/words';

/**
 * Counted with the string's length, so spaces count as well: 9 characters are refused and 10 pass.
 */
const SHORTEST_COMMENT = 10;

/** Whether the student has rated the course. A refusal may mean that an earlier try arrived without a reply. */
const isRated = async (Code: string): Promise<boolean> => {
  // Loads the course afresh, as the record held by the dialog may predate the rating. A failed
  // load or an absent registration yields false, so the refusal is then shown as a failure.
  const held = await loadCourse(Code, ['StudentInfo']);
  return Boolean(held.kind === 'done' && held.value && registrationOf(held.value)?.isAddComment);
};

interface ModalLiveCourseTutorRatingProps {
  visible: boolean;
  courseInfo: CourseRecord;
  onRequestClose: () => void;
  /** Called when the rating is saved. */
  success: () => void;
}

/** Stars and a comment for a course's tutor. A red line tells of a failure, and what was typed stays. */
export const ModalLiveCourseTutorRating = ({
  visible,
  courseInfo,
  onRequestClose,
  success,
}: ModalLiveCourseTutorRatingProps) => {
  const ask = useAsk();
  const [isBusy, whileBusy] = useBusy();
  // Starts at five stars, which is what gets sent if the student never touches them.
  const [rank, setRank] = useState(5);
  const [message, setMessage] = useState('');
  const [problem, setProblem] = useState('');
  const { Code, TID = 0, TutorDetail } = courseInfo;
  // An empty nickname also falls back to the general word, which ?? would not do.
  const title = words('rating.title', { name: TutorDetail?.Nickname || words('rating.tutor') });

  // The red line stays while the comment is too short and goes once it reaches the limit. From
  // then on any edit also clears the message of a failed sending.
  const onChangeComment = (text: string) => {
    setMessage(text);
    if (text.length >= SHORTEST_COMMENT) setProblem('');
  };
  const onClickConfirm = () =>
    whileBusy(async () => {
      if (message.length < SHORTEST_COMMENT) return setProblem(words('rating.tooShort'));
      // Name and level are read at the moment of sending, not when the dialog opens.
      const writer = { nickName: AppStatusManager.getNickName(), level: AppStatusManager.getStudentLevel() };
      const outcome = await ask(requests.addCourseTutorComment({ Code, TID, rank, message, ...writer }));
      // Only a refusal leads to the second request. Any other outcome that is not 'done' counts as
      // not stored straight away.
      const isStored = outcome.kind === 'done' || (outcome.kind === 'refused' && (await isRated(Code)));
      if (!isStored) return setProblem(failureText(unwitnessed(outcome)));
      // The dialog is asked to close before the caller hears of the success, so whatever success
      // shows next does not have to compete with it.
      onRequestClose();
      success();
    });

  return (
    <Modals isVisible={visible} cancel={onRequestClose} justifyContent="center" label={title}>
      <View style={[layout.card, styles.card]}>
        <Image alt="" source={hostedPicture('icon_circle_star.png')} style={styles.star} />
        <Line look="heading" style={layout.centred}>
          {title}
        </Line>
        <FineStarsInput label={title} value={rank} onChange={setRank} />
        <BoxField
          autoCapitalize="sentences"
          autoCorrect
          placeholder={words('rating.placeholder')}
          style={styles.field}
          value={message}
          onChangeText={onChangeComment}
        />
        <Line look="note" role="alert" color={Colors.NotificationRed}>
          {problem}
        </Line>
        <ButtonText
          style={styles.button}
          text={isBusy ? <Spinner /> : t('General.confirm')}
          onPress={onClickConfirm}
        />
      </View>
      <InputGuard />
    </Modals>
  );
};

const styles = StyleSheet.create({
  card: { width: '85%', padding: 16, gap: 12, alignItems: 'center' },
  star: { width: 72, height: 72 },
  field: { alignSelf: 'stretch' },
  button: { width: 200 },
});
