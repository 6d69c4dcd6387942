/*
 * Steps through a list of recommended tutors, one profile page per tutor, and starts an invitation
 * for the case in `data`. The case, the level and the list travel in the route's parameters from
 * page to page, so nothing is stored between them.
 */
import { BRAND } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { push } from '@/managers/navigation';
import type { RunTutor } from '@/managers/routeParams/tutorsearch';
import { usePageKey } from '@/managers/useParams';
import { tellingDailyLimit } from '@/marketplace/case/dailyLimit';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import { requests } from '@/net/requests';
import { Bar, BarButton, type BarProps, StartingPrice } from './Bar';

const AT_THE_END = '#627674';

/** The student invites a tutor who was recommended for a new case, or goes on to the next one. */
export const RecommendationBar = ({ page, params, tutor, TID, tutorName }: BarProps) => {
  const ownKey = usePageKey();
  const { data, level, allTutorInfo, currentIdx = 0, back_key } = params;
  // Undefined after the last tutor or without a list. With three tutors and an index of 2, it
  // reads place 3, which is empty, and the button is disabled with the "last" text.
  const next = allTutorInfo?.[currentIdx + 1];

  const contact = async () => {
    if (!data) return;
    const check = requests.getCanCreateChatroom({ CID: data.ID, isStudentChooseTutor: true });
    // The server has to allow a chatroom before the page for adjusting the salary opens, so the
    // student does not fill it in for nothing.
    if (!(await page.submit(check, tellingDailyLimit(page)))) return;
    AnalyticsManager.logEvent('S_recommendtutors_sendrequest');
    push('AdjustTutorSalary', {
      tutorName,
      caseDetail: data,
      TID,
      recommendationMode: true,
    });
  };

  // Each tutor gets a new page on top of the last. The first page passes its own key as `back_key`
  // and later ones hand it on, so it keeps pointing to where the run began.
  const show = ({ ID, Nickname }: RunTutor) => {
    AnalyticsManager.logEvent('S_recommendtutors_next');
    push('TutorInfo', {
      ID,
      tutorName: Nickname,
      currentIdx: currentIdx + 1,
      allTutorInfo,
      recommendation: true,
      data,
      level,
      back_key: back_key || ownKey,
    });
  };

  // Without price settings, which is also the case before the tutor has loaded, -1 makes the price
  // show as negotiable.
  return (
    <Bar>
      <StartingPrice price={tutor.PriceSetting ? getTutorPrice(tutor, { level }) : -1} />
      <BarButton text={t('TutorInfo.contactTutor')} onPress={contact} />
      <BarButton
        outline={next ? BRAND : AT_THE_END}
        text={t(next ? 'TutorInfo.nextOne' : 'TutorInfo.lastOne')}
        onPress={next && (() => show(next))}
      />
    </Bar>
  );
};
