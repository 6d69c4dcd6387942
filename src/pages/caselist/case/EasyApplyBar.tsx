/*
 * Lets a tutor work through a list of cases, one page per case, either applying with a ready reply
 * or moving on. The list, the position, the reply and the key of the first page travel in the
 * route parameters, so each page pushed from here hands them to the next. A sent application leads
 * to the success page, and quitting uses the same key to leave the whole chain at once.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { failureNotice } from '@/components/dialogs/failureNotice';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { goBackPast, navigate, push } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { OpenChatMethod } from '@/net/records';
import { sendApplication } from '@/pages/apply/form/sendApplication';
import { now } from '@/platform/clock';

/** The list of cases that the tutor goes through one by one. `go_back_key` is that of the first one's page. */
const useChain = () => {
  // Only the first page falls back on its own key, since it gets no go_back_key. Later pages
  // receive that key through the parameters; falling back there too would make quitting stop at
  // the wrong page.
  const pageKey = usePageKey();
  const {
    allCaseId = [],
    currentIdx = 0,
    reply = {},
    tutorInfo,
    go_back_key = pageKey,
  } = useParams<'CaseInfo'>();
  return { allCaseId, currentIdx, reply, tutorInfo, go_back_key };
};

interface ControlProps {
  icon: IconName;
  color: string;
  tx: TranslationKey;
  onPress?: () => void;
}

/**
 * Without onPress the control is disabled and its label takes the icon's colour; with it the label
 * is gray.
 */
const Control = ({ icon, color, tx, onPress }: ControlProps) => (
  <Buttons style={styles.control} disabled={!onPress} onPress={onPress}>
    <Icon name={icon} size={46} color={color} />
    <ButtonsRow size={Sizes.T7} color={onPress ? Colors.ContentGray : color} tx={tx} />
  </Buttons>
);

export const QuitButton = () => {
  const { go_back_key } = useChain();
  return (
    <Buttons hitSlop={13} onPress={() => goBackPast(go_back_key)}>
      <ButtonsRow color={Colors.Logo} tx="TutorInfo.quit" />
    </Buttons>
  );
};

/** Applies at once with the text of an earlier application, or goes on to the next case. */
export const EasyApplyBar = ({ page, caseId }: { page: PageHandle; caseId: number }) => {
  const chain = useChain();
  // With three ids and currentIdx 0, the next index is 1. On the third page it is 3, which lies
  // past the end, so ID is undefined and the arrow is disabled. An empty list ends the same way at
  // once.
  const currentIdx = chain.currentIdx + 1;
  const ID = chain.allCaseId[currentIdx];

  const apply = async () => {
    const isSent = await page.submit(() => sendApplication(caseId, chain.reply, false, OpenChatMethod.none), {
      onFailure: (failure) => {
        page.openDialog({
          ...failureNotice(t('Tab3_Tutor.TutorCaseInfo.applyFailed'), failure),
          middleWord: t('General.close'),
        });
        return true;
      },
    });
    // A failed application stays on this page with the dialog open, so the tutor can still go on
    // to the next case.
    if (isSent)
      navigate('TutorApplyRecommendCaseSuccess', { isSimpleApplyCase: true, go_back_key: chain.go_back_key });
  };
  // ID and currentIdx must come after the spread, because the chain still holds the index of the
  // present page.
  const openNext = () => push('CaseInfo', { ...chain, ID, currentIdx, time: now(), easyApplyMode: true });

  const arrow = 'icon_circle_white_arrow_right_transaparent';
  return (
    <View style={styles.bar}>
      <Control
        icon="btn_circle_tick_orange"
        color={Colors.SecondaryOrange}
        tx="TutorInfo.launchRequest"
        onPress={apply}
      />
      {ID === undefined ? (
        <Control icon={arrow} color={Colors.LightGray} tx="TutorInfo.lastOne" />
      ) : (
        <Control icon={arrow} color={Colors.PrimaryGreen} tx="TutorInfo.nextOne" onPress={openNext} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 12,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 24,
    borderTopWidth: 1,
    borderTopColor: Colors.horizontalDivider,
  },
  control: { width: 100, alignItems: 'center', gap: 4 },
});
