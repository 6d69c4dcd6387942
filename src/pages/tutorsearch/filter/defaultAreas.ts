import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { lastAddress } from '@/session/lastAddress';

/** The area of the student's last case, or else the first two areas in the student's record. */
export const defaultAreas = async (): Promise<string[]> => {
  const last = [lastAddress.read()?.Address ?? []].flat().filter(Boolean);
  if (last.length > 0) return last;
  const student = await ask(requests.getStudentInfo());
  return student.kind === 'done' ? (student.value[0]?.Location ?? []).slice(0, 2) : [];
};
