/*
 * Asks a matched tutor about free places and stores the answer. `ask` opens a dialog, whose
 * refusal answers with 0 directly and whose acceptance first opens the picker in `layer` for a
 * number. Both ways meet in `answer`, which silences the prompt for that case and hands the number
 * to `updateTeachingVacancy`.
 */
import { useRef } from 'react';
import { remembered } from '@/components/dialogs/remembered';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { saveVacancies, VACANCIES } from '@/marketplace/tutor/vacancies';
import { failureText } from '@/net/failureText';
import type { MatchCaseRecord } from '@/net/records';
import { whileSameUser } from '@/session/whileSameUser';
import type { Host } from './useHost';

/** Cases created before this time never ask. */
const ASKED_SINCE = 1_614_009_600_000;

/**
 * Zero means closed to new students: 0 logs `open: false` and stays on the page, while 2 logs
 * `open: true` and opens the timetable editor.
 */
const updateTeachingVacancy = async (TeachingVacancy: number, event: string) => {
  const open = TeachingVacancy > 0;
  AnalyticsManager.logEvent(event, { open });
  if (open)
    navigate('TutorProfileTimeTableEditPage', {
      type: 'personal',
      showReminder: true,
      name: 'TutorProfileTimeTableEditPage',
    });
  // Saving starts after the navigation, so the tutor doesn't wait for the server. A failure may
  // therefore arrive when another page is showing.
  const saved = await whileSameUser(saveVacancies(TeachingVacancy));
  if (saved.kind !== 'done') tellLateFailure(failureText(saved));
};

/** Asks a tutor who was matched, once for each case, whether there is room for more students. */
export const useVacancyPrompt = (host: Host, event: string) => {
  const picker = useRef<ModalBottomSelectorHandle>(null);
  return {
    layer: <ModalBottomSelector ref={picker} />,
    async ask({ ID, CreateTime }: MatchCaseRecord): Promise<void> {
      // The case's ID is part of the key, so an answer for one case leaves the prompt due for
      // others.
      const prompt = remembered(`TUTOR_14_DAYS_UPDATE_${ID}`);
      if (CreateTime < ASKED_SINCE || !(await prompt.isDue())) return;
      // The prompt is silenced here and not when the dialog opens: a tutor who closes the dialog
      // or the picker without answering stays due.
      const answer = (vacancies: number) => {
        prompt.neverAgain();
        updateTeachingVacancy(vacancies, event);
      };
      host.openDialog({
        title: t('Tab3_Tutor.Chatroom.14days'),
        leftWord: t('Tab3_Tutor.Chatroom.willNotAcceptJob'),
        leftOnPress: () => answer(0),
        rightWord: t('Tab3_Tutor.Chatroom.willAcceptJob'),
        rightOnPress: () =>
          picker.current?.openModal({
            title: t('Tab1_Tutor.CaseListPage.studentnum'),
            data: VACANCIES,
            setValue: answer,
          }),
      });
    },
  };
};
