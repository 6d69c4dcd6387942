/*
 * Turns a press on the contact button into an invitation to a recent case or the start of a new
 * one. The press opens the salary sheet only if mayContact returns true, and the sheet's confirm
 * hands its choice to switchToTutorCheckout, which runs findCases through page.submit. A list of
 * cases leads to the invitation page and null to the creation page; both receive the same newCase,
 * built from the choice, the route params and the tutor.
 */
import { useState } from 'react';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, push } from '@/managers/navigation';
import { tellingDailyLimit } from '@/marketplace/case/dailyLimit';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
import { ask } from '@/net/ask';
import type { ReplyEnvelope } from '@/net/envelope';
import type { CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { DAY } from '@/tools/durations';
import { Bar, BarButton, type BarProps, StartingPrice } from './Bar';
import { type ContactChoice, carriedExam, carriedSubject } from './contactRules';
import { mayContact } from './gates';
import { ModalTutorInfoSalary } from './ModalTutorInfoSalary';

const RECENT = 3 * DAY;

/** The student's recent cases to which the tutor can be invited; null when there are none and a new one is allowed. */
const findCases = async (TID: number): Promise<Result<ReplyEnvelope<CaseRecord[]> | null>> => {
  // LastUpdateMin is the server's time less three days, so the phone's own clock has no say in
  // which cases count as recent.
  const recent = await ask(
    requests.getCaseListStudent({ isFullList: false, TID, LastUpdateMin: serverTime() - RECENT }),
  );
  // Only a lost connection ends the search here. Any other failure of the list goes on to the
  // permission request, just as an empty list does.
  if (recent.kind === 'noConnection') return recent;
  if (recent.kind === 'done' && recent.value.length > 0) return done(recent.reply);
  return mapResult(await ask(requests.getCanCreateChatroom({})), () => null);
};

/** The student contacts a tutor found by the search, for a recent case or a new one. */
export const SearchBar = ({ page, params, tutor, TID, tutorName }: BarProps) => {
  const [isAsking, setIsAsking] = useState(false);
  const { otherValue = null, address = [], from = '' } = params;

  const switchToTutorCheckout = async (choice: ContactChoice) => {
    setIsAsking(false);
    AnalyticsManager.logEvent('C_Student_TutorInfo_Checkout', { from });
    const found = await page.submit(() => findCases(TID), tellingDailyLimit(page));
    // Success without recent cases still passes this check, because null then sits inside the
    // result as found.value.
    if (!found) return;
    const newCase = {
      ...choice,
      caseType: CaseType.ordinary,
      TID,
      subject: carriedSubject(params, choice.studentLevel),
      examType: carriedExam(params, choice.studentLevel),
      otherValue,
      address,
      PriceSetting: tutor.PriceSetting,
    };
    // The invitation page also needs the tutor's name and the whole reply with the cases.
    if (found.value) navigate('CurrentRequestInvitation', { ...newCase, tutorName, data: found.value });
    else push('CreateCaseV2', newCase);
  };

  return (
    <Bar>
      <StartingPrice
        price={tutor.PriceSetting ? getTutorPrice(tutor, params) : -1}
        vacancy={tutor.TeachingVacancy}
      />
      <BarButton text={t('TutorInfo.contactTutor')} onPress={() => setIsAsking(mayContact())} />
      <ModalTutorInfoSalary
        isVisible={isAsking}
        data={tutor}
        params={params}
        cancel={() => setIsAsking(false)}
        confirm={switchToTutorCheckout}
      />
    </Bar>
  );
};
