/*
 * Saves a tab's changes, taking a detour when they touch provable fields: it then asks for the
 * latest record and sends only what `unproven` keeps.
 */
import { saveInTurn } from '@/marketplace/account/ownSaves';
import { recordIn, updateTutorInfo } from '@/marketplace/tutor/ownRecord';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { TutorProfile } from '@/net/records';
import { requests } from '@/net/requests';
import type { Result } from '@/net/results';
import { PROVABLE, unproven } from './unproven';

const sendUnproven = async (changes: TutorProfile): Promise<Result<unknown>> => {
  const latest = recordIn(await ask(requests.getTutorInfo([...PROVABLE, 'CertDetail'])));
  if (latest.kind !== 'done') return latest;
  const kept = unproven(changes, latest.value);
  // With nothing left to send, the successful load stands in as the result, so the save still ends
  // well.
  return Object.keys(kept).length > 0 ? askRepeatable(requests.updateTutorInfo(kept)) : latest;
};

/** Saves what a tab has changed, unless a certificate proves it: that may have been sent in from another phone. */
export const saveUnproven = (changes: TutorProfile, onEnd: (isSaved: boolean) => void): void => {
  // One provable field sends the whole change this way.
  if (PROVABLE.some((name) => name in changes)) saveInTurn({ send: () => sendUnproven(changes), onEnd });
  else updateTutorInfo(changes, onEnd);
};
