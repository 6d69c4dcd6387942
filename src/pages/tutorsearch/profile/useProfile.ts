/*
 * Collects the data for a profile from several loads. `isStored` decides whether the server is
 * asked at all: example mode and a missing ID are answered locally. Comments wait for the record,
 * while similar tutors load independently when the parameters ask for them.
 */
import { useLoad } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { loadComments } from '@/marketplace/tutor/loadComments';
import { ask, createUniqueID } from '@/net/ask';
import type { TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult } from '@/net/results';
import { LIST_FIELDS } from '../search/searchRequest';
import { exampleProfile } from './exampleProfile';
import { PROFILE_FIELDS, withOpenersFields } from './profileRules';

/** Everything that a profile shows of its tutor. */
export const useProfile = (params: TutorInfoParams) => {
  const { ID = -1, tutorName, exampleMode, showRecommend, subject, otherValue, examType } = params;
  const isStored = ID > 0 && !exampleMode;

  const record = useLoad<TutorRecord>(async () => {
    if (!isStored) return done(exampleMode ? exampleProfile() : {});
    const request = requests.getTutorInfoList({
      TID: [ID],
      FieldID: PROFILE_FIELDS,
      UniqueID: createUniqueID(),
    });
    // The ID doubles as the sign that the tutor was found. An empty answer becomes a record
    // without one, which is what `isUnknown` tests later.
    return mapResult(await ask(request), ([stored]) => {
      return stored ? withOpenersFields({ ...stored, ID }, params) : {};
    });
  });
  // Hooks must run on every render, so a name that is already known leads to an empty list instead
  // of a skipped call.
  const nicknameOf = useNicknames(isStored && !tutorName ? [ID] : []);
  const comments = useLoad(async () => (isStored ? loadComments(ID) : done([])), {
    enabled: record.value !== undefined,
  });
  const similar = useLoad(
    () =>
      ask(
        requests.getTutorRecommendationList({
          FieldID: [...LIST_FIELDS, 'CertDetail'],
          TID: ID,
          Expected_Teach_Subject: subject ? [...subject] : undefined,
          Expected_Teach_Instrument: otherValue ?? undefined,
          Expected_Teach_Language: otherValue ?? undefined,
          examType: examType ?? undefined,
        }),
      ),
    { enabled: isStored && Boolean(showRecommend) },
  );

  // A name given by the opener wins over the looked-up nickname.
  return {
    record,
    isUnknown: isStored && record.value !== undefined && record.value.ID === undefined,
    comments,
    name: exampleMode ? t('TutorInfo.exampleName') : tutorName || nicknameOf(ID)?.Nickname || '',
    recommendTutors: (similar.value ?? []).filter((tutor) => tutor.ID !== ID),
  };
};

export type Profile = ReturnType<typeof useProfile>;
