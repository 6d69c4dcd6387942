/*
 * Loads the account and tutor records as one value and gives the page the functions that change
 * them. A change runs through page.submit to saveFlag or saveTutor, then through send to the
 * server. On an outcome of 'done' the same fields are merged into the loaded settings, so the
 * screen follows without another load.
 */
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { SIGN_IN_FIELDS } from '@/marketplace/account/SignInLinks';
import { loadAccountFields, loadTutorFields, updateAccountInfo } from '@/marketplace/tutor/ownRecord';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import type { AccountChanges, AccountRecord, TutorProfile, TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { allDone, mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { DAY } from '@/tools/durations';

export const INVITATION_WINDOW = 14 * DAY;

export interface Settings {
  account: AccountRecord;
  tutor: TutorRecord;
}

const loadSettings = async (): Promise<Result<Settings>> => {
  const loaded = await allDone(
    loadAccountFields(['flag', ...SIGN_IN_FIELDS]),
    loadTutorFields(['TeachingVacancy', 'openApplyDate', 'HourPerLessonPrefer']),
  );
  return mapResult(loaded, ([account, tutor]) => {
    // A missing or zero preference counts as 1. The server is told without waiting for its answer,
    // and the next line puts the 1 into the returned record, so the page doesn't depend on that
    // request.
    if (!tutor.HourPerLessonPrefer) ask(requests.updateTutorInfo({ HourPerLessonPrefer: 1 }));
    return { account, tutor: { ...tutor, HourPerLessonPrefer: tutor.HourPerLessonPrefer || 1 } };
  });
};

/** The tutor's settings. Each shows its new value once the server has saved it. */
export const useSettings = (page: PageHandle) => {
  const settings = useLoad(loadSettings);

  /** After a lost reply, only the server knows the value, so the settings load again. */
  const send = async (request: ServerRequest<unknown>) => {
    const outcome = await askRepeatable(request);
    if (outcome.kind === 'noConnection') settings.reload();
    return outcome;
  };
  const saveFlag = async (flag: Pick<AccountChanges, 'tutorReceivePush' | 'tutorOpenApply'>) => {
    const outcome = await send(requests.updateAccountInfo(flag));
    // Merges one level down, inside flag, since replacing the whole object would drop the other
    // flags already loaded.
    if (outcome.kind === 'done')
      settings.update(({ account, tutor }) => ({
        tutor,
        account: { ...account, flag: { ...account.flag, ...flag } },
      }));
    return outcome;
  };
  // Changes are merged flat, so a nested value in them replaces the old one whole.
  const saveTutor = async (changes: TutorProfile) => {
    const outcome = await send(requests.updateTutorInfo(changes));
    if (outcome.kind === 'done')
      settings.update(({ account, tutor }) => ({ account, tutor: { ...tutor, ...changes } }));
    return outcome;
  };

  return {
    settings,
    async setReceivePush(receive: boolean) {
      // Logged after submit settles with a truthy value, unlike changeTutor, which logs before it
      // sends.
      if (await page.submit(() => saveFlag({ tutorReceivePush: receive })))
        AnalyticsManager.logEvent('C_Tutor_Account_Setting_Receive_Push', { receive });
    },
    setOpenApply: (open: boolean) =>
      page.submit(async () => {
        // Two saves in a fixed order: the account's flag first, then the tutor record. If the
        // first isn't done, its outcome is returned and the second isn't sent.
        const outcome = await saveFlag({ tutorOpenApply: open });
        if (outcome.kind !== 'done') return outcome;
        AnalyticsManager.logEvent('C_Tutor_Account_Setting_Application_Open', { open });
        const saved = await saveTutor({ TeachingVacancy: 0, openApplyDate: serverTime(), isOpenApply: open });
        if (saved.kind !== 'done') {
          // Account and record must agree, or students would invite the tutor in vain: undo the account's change.
          updateAccountInfo({ tutorOpenApply: !open });
          // saveFlag has already put the new flag into the loaded settings, so they must be read
          // again here.
          settings.reload();
        }
        return saved;
      }),
    changeTutor(event: string, changes: TutorProfile) {
      AnalyticsManager.logEvent(`C_Tutor_Account_Setting_${event}`);
      page.submit(() => saveTutor(changes));
    },
  };
};
