/*
 * Holds what the tutor has chosen and written for one case, and combines it with the profile and
 * with choices kept from earlier applications. The setters change only the draft and the
 * remembered choices; `applicationOver` then lays the draft over the profile, so fresh profile
 * data and unsaved words show together. On sending, `complete` builds the reply and hands back
 * `saveToProfile`, which expects the promise of the application that is under way.
 */
import { useEffect, useState } from 'react';
import { tellLater } from '@/components/dialogs/tellLateFailure';
import { useLoad } from '@/components/loading/useLoad';
import { useDraft } from '@/components/page/useDraft';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { afterSaves } from '@/marketplace/account/ownSaves';
import { subjectNames } from '@/marketplace/case/caseTexts';
import { updateTutorInfo } from '@/marketplace/tutor/ownRecord';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { CaseRecord, SelfIntroEntry, TutorField, TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import {
  type Application,
  type Draft,
  EMPTY_DRAFT,
  MATERIALS,
  type Material,
  type Materials,
  profileTexts,
  provides,
  replyOf,
  textsOf,
  withoutOutdated,
} from './application';

/**
 * The profile is requested with these fields only. `profileGaps` reads the same record, so a field
 * that it newly tests must be listed here too, or it would look missing.
 */
const FIELDS: TutorField[] = [
  'subject_group',
  'selfIntros',
  'Music_Tutor_Info',
  'Language_Tutor_Info',
  'University',
  'SignInInfo',
  'Education_level',
  'Secondary_school',
  'Expected_teach_area',
  'IELTS',
  'Expected_Teach_Subject',
  'Teach_student_level',
  'Major',
  'Teach_exp',
];

const CAN_PROVIDE = 'tutor_can_provide';
/** Keyed by the subject's short name, or by what the family typed. */
const CAN_TEACH = 'tutor_can_teach';
const MATERIAL_EVENTS = { notes: 'Notes', exercise: 'Exes', pp: 'Pastpaper' } as const;

/**
 * An answer without a tutor becomes null, which keeps `undefined` for a profile that hasn't
 * loaded. The sending code tells the two apart.
 */
const loadTutorInfo = async () =>
  mapResult(await afterSaves(() => ask(requests.getTutorInfo(FIELDS))), ([tutor]) => tutor ?? null);

/** A choice that this phone keeps for the tutor's next application. */
const useRemembered = <Choices extends object>(key: string, none: Choices) => {
  const [choices, setChoices] = useState(none);
  useEffect(() => {
    // The stored choices arrive after the first render, and `none` applies until then or if
    // nothing was stored.
    ownValues.get<Choices>(key).then((stored) => stored && setChoices(stored));
  }, [key]);
  // Replaces everything stored under the key, so callers must pass the full set of choices and not
  // just the changed one.
  const remember = (changed: Choices) => {
    setChoices(changed);
    ownValues.save(key, changed);
  };
  return [choices, remember] as const;
};

/** What the form holds, until the application is sent. */
export const useApplication = (record: CaseRecord) => {
  const profile = useLoad(loadTutorInfo, { on: 'focus', enabled: AppStatusManager.isUserLogin() });
  const [draft, setDraft] = useDraft(`application ${record.ID}`, EMPTY_DRAFT);
  const [usualMaterials, rememberMaterials] = useRemembered<Materials>(CAN_PROVIDE, {});
  const [usualSubjects, rememberSubjects] = useRemembered<Record<string, boolean>>(CAN_TEACH, {});

  const nameOf = (id: string) =>
    PreLoadDataManager.getSubjectShortName(id) || subjectNames({ ...record, Subject: [id] }).join();
  // The draft decides first, then the remembered choice, then false. `??` matters here: a subject
  // that was unticked in the draft is `false`, and must not fall through to a remembered `true`.
  const subjects = Object.fromEntries(
    (record.Subject ?? []).map((id) => [id, draft.subjects[id] ?? usualSubjects[nameOf(id)] ?? false]),
  );
  // Puts the resolved `subjects` into the draft, so that `replyOf` also counts a tick that is only
  // remembered. Outdated texts can be found only when there is a profile to compare with.
  const applicationOver = (tutor?: TutorRecord): Application => ({
    record,
    tutor,
    draft: { ...(tutor ? withoutOutdated(draft, textsOf(record, tutor)) : draft), subjects },
    usualMaterials,
  });
  const application = applicationOver(profile.value ?? undefined);
  const change = (part: (latest: Draft) => Partial<Draft>) =>
    setDraft((latest) => ({ ...latest, ...part(latest) }));
  const write = (texts: Partial<Pick<Draft, 'entry' | 'skill'>>) => {
    // Outdated texts must go before the new snapshot is stored. Say the draft's intro was written
    // when the profile had P, and the profile now has Q. Editing the experience drops that intro
    // here; if it stayed beside a snapshot with Q, it would pass for newer than Q and replace it.
    const profileThen = profile.value ? textsOf(record, profile.value) : undefined;
    change((latest) => {
      const { entry, skill } = profileThen ? withoutOutdated(latest, profileThen) : latest;
      return { entry: { ...entry, ...texts.entry }, skill: { ...skill, ...texts.skill }, profileThen };
    });
  };

  return {
    application,
    profile,
    forgetDraft: () => setDraft(EMPTY_DRAFT),
    /** The finished application, based on the latest profile: the tutor may have changed it on another page. */
    async complete() {
      // A profile that is still loading or has failed is read once more. If that fails too, the
      // reply is built from what the form holds.
      const read = profile.pending || profile.failed ? await loadTutorInfo() : done(profile.value);
      const tutor = (read.kind === 'done' && read.value) || undefined;
      const latest = tutor ? applicationOver(tutor) : application;
      return {
        /** The comment is the one that the form has shown: the profile's may have been written to another student. */
        reply: { ...replyOf(latest), request: replyOf(application).request },
        /**
         * Leaves the profile's texts alone when the profile couldn't be read. A failure is told only if the application was
         * `sent`: else the tutor sends both again.
         */
        saveToProfile(sent: Promise<Result<unknown>>) {
          // Goes out even when there is no profile to update, and before the application's outcome
          // is known.
          askRepeatable(requests.updateTutorInfo({ LatestCaseApplyTime: serverTime() }));
          if (tutor)
            updateTutorInfo(
              profileTexts(latest),
              async (text) => (await sent).kind === 'done' && tellLater(text),
            );
        },
      };
    },
    toggleSubject(subject: string) {
      const value = !subjects[subject];
      AnalyticsManager.logEvent('C_Tutor_Case_Choose_Subject', { value, subject });
      rememberSubjects({ ...usualSubjects, [nameOf(subject)]: value });
      // Fixes all of this case's ticks in the draft, including those that were only remembered so
      // far.
      change(() => ({ subjects: { ...subjects, [subject]: value } }));
    },
    toggleMaterial(material: Material) {
      // Negates the value shown, which may come from the profile or from memory. Negating the
      // draft's own value would turn a missing one into `true`, and the first tap on a ticked
      // material would do nothing.
      const value = !provides(application, material);
      AnalyticsManager.logEvent(`C_Tutor_Case_Apply_${MATERIAL_EVENTS[material]}`, { value });
      // All materials are remembered as shown, but the draft gets only the tapped one, so the
      // others still follow the profile.
      const shown = Object.fromEntries(MATERIALS.map((each) => [each, provides(application, each)]));
      rememberMaterials({ ...shown, [material]: value });
      change(({ materials }) => ({ materials: { ...materials, [material]: value } }));
    },
    setSalary: (salary: number) => change(() => ({ salary })),
    editEntry: (entry: SelfIntroEntry) => write({ entry }),
    editSkill: (skill: Draft['skill']) => write({ skill }),
  };
};

export type ApplicationForm = ReturnType<typeof useApplication>;
