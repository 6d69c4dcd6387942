/*
 * Keeps the subject lists of two exams, which start as built-in rows and can be replaced by a
 * server's. The lists are two module-wide arrays that are only ever changed in place, since the
 * getters and the exported object hold on to those same arrays. A refresh fetches and checks a
 * whole reply before it touches either list, then tells the caller through a callback whether it
 * succeeded. Going back to the built-in rows takes the same path as a server reply.
 */
import { ServerConfig } from '@/config/ServerConfig';
import { inForm } from '@/tools/inForm';
import { item, type ReferenceItem, tableGetter } from './lookup';

/** Subjects of exam results, as the static-data server lists them. */
interface StaticDataReply {
  HKDSESubject: readonly ReferenceItem[];
  HKALESubject: readonly ReferenceItem[];
}

/**
 * These rows are the starting state and what `init` restores, so they must never be changed
 * themselves. The working lists below are copies of the two arrays, though both share the row
 * objects.
 */
const builtIn: StaticDataReply = {
  HKDSESubject: [
    item('chinese_overall', 'PreLoadDataManager.hkdseSubjectData.chinese'),
    item('chinese_reading', 'PreLoadDataManager.hkdseSubjectData.chinese_read'),
    item('chinese_writing', 'PreLoadDataManager.hkdseSubjectData.chinese_write'),
    item('chinese_listening', 'PreLoadDataManager.hkdseSubjectData.chinese_listen'),
    item('chinese_speaking', 'PreLoadDataManager.hkdseSubjectData.chinese_speaking'),
    item('chinese_compulsory', 'PreLoadDataManager.hkdseSubjectData.chinese_comp'),
    item('english_overall', 'PreLoadDataManager.hkdseSubjectData.eng'),
    item('english_reading', 'PreLoadDataManager.hkdseSubjectData.eng_read'),
    item('english_writing', 'PreLoadDataManager.hkdseSubjectData.eng_write'),
    item('english_listening', 'PreLoadDataManager.hkdseSubjectData.eng_listen'),
    item('english_speaking', 'PreLoadDataManager.hkdseSubjectData.eng_speaking'),
    item('math', 'PreLoadDataManager.hkdseSubjectData.math'),
    { id: 'm1', name: 'M1' },
    { id: 'm2', name: 'M2' },
    item('liberal_studies', 'PreLoadDataManager.hkdseSubjectData.gs'),
    item('chinese_literature', 'PreLoadDataManager.hkdseSubjectData.chinL'),
    item('english_literature', 'PreLoadDataManager.hkdseSubjectData.engL'),
    item('chinese_history', 'PreLoadDataManager.hkdseSubjectData.chinH'),
    item('history', 'PreLoadDataManager.hkdseSubjectData.history'),
    item('economics', 'PreLoadDataManager.hkdseSubjectData.econ'),
    item('account', 'PreLoadDataManager.hkdseSubjectData.acc'),
    item('management', 'PreLoadDataManager.hkdseSubjectData.management'),
    item('geography', 'PreLoadDataManager.hkdseSubjectData.geo'),
    item('physics', 'PreLoadDataManager.hkdseSubjectData.phy'),
    item('chemistry', 'PreLoadDataManager.hkdseSubjectData.chem'),
    item('biology', 'PreLoadDataManager.hkdseSubjectData.bio'),
    item('combined_sci_phychem', 'PreLoadDataManager.hkdseSubjectData.com_phychem'),
    item('combined_sci_biochem', 'PreLoadDataManager.hkdseSubjectData.com_biochem'),
    item('combined_sci_phybio', 'PreLoadDataManager.hkdseSubjectData.com_phybio'),
    item('Integrated Science', 'PreLoadDataManager.hkdseSubjectData.IS'),
    item('ethics_religious_studies', 'PreLoadDataManager.hkdseSubjectData.re'),
    item('ict', 'PreLoadDataManager.hkdseSubjectData.ict'),
    item('visual_arts', 'PreLoadDataManager.hkdseSubjectData.va'),
    item('tourism_hospitality_studies', 'PreLoadDataManager.hkdseSubjectData.ths'),
  ],
  HKALESubject: [
    item('chinese_overall', 'PreLoadDataManager.hkaleSubjectData.chin'),
    item('english_overall', 'PreLoadDataManager.hkaleSubjectData.eng'),
    item('m1', 'PreLoadDataManager.hkaleSubjectData.m1'),
    item('m2', 'PreLoadDataManager.hkaleSubjectData.m2'),
    item('liberal_studies', 'PreLoadDataManager.hkaleSubjectData.gs'),
    item('chinese_literature', 'PreLoadDataManager.hkaleSubjectData.chinl'),
    item('english_literature', 'PreLoadDataManager.hkaleSubjectData.engl'),
    item('chinese_history', 'PreLoadDataManager.hkaleSubjectData.chinH'),
    item('history', 'PreLoadDataManager.hkaleSubjectData.hist'),
    item('economics', 'PreLoadDataManager.hkaleSubjectData.econ'),
    item('account', 'PreLoadDataManager.hkaleSubjectData.acc'),
    item('management', 'PreLoadDataManager.hkaleSubjectData.management'),
    item('geography', 'PreLoadDataManager.hkaleSubjectData.geo'),
    item('physics', 'PreLoadDataManager.hkaleSubjectData.phy'),
    item('chemistry', 'PreLoadDataManager.hkaleSubjectData.chem'),
    item('biology', 'PreLoadDataManager.hkaleSubjectData.bio'),
    item('combined_sci_phychem', 'PreLoadDataManager.hkaleSubjectData.com_phychem'),
    item('combined_sci_biochem', 'PreLoadDataManager.hkaleSubjectData.com_biochem'),
    item('combined_sci_phybio', 'PreLoadDataManager.hkaleSubjectData.com_phybio'),
    item('ethics_religious_studies', 'PreLoadDataManager.hkaleSubjectData.reg'),
    item('ict', 'PreLoadDataManager.hkaleSubjectData.ict'),
    item('visual_arts', 'PreLoadDataManager.hkaleSubjectData.va'),
  ],
};

/**
 * Spreading makes new arrays. Without it, the first `splice` would empty the built-in list too,
 * and `init` would have nothing to go back to.
 */
const hkdseSubjectData = [...builtIn.HKDSESubject];
const hkaleSubjectData = [...builtIn.HKALESubject];

/**
 * Swaps the contents but keeps the arrays. Assigning new arrays instead would leave the getters
 * and the exported fields with the old rows. After a reply with the single row 'm2', for instance,
 * the HKALE array has length 1 and its getter gives that row's name.
 */
const replaceLists = ({ HKDSESubject, HKALESubject }: StaticDataReply) => {
  hkdseSubjectData.splice(0, hkdseSubjectData.length, ...HKDSESubject);
  hkaleSubjectData.splice(0, hkaleSubjectData.length, ...HKALESubject);
};

/** Replaces both lists by those of the server. False if it didn't send both; then the old ones stay. */
const refresh = async (): Promise<boolean> => {
  const response = await fetch(ServerConfig.STATIC_DATA_SERVER);
  // `fetch` resolves for an error status as well, so a 500 with a well-formed body has to be
  // turned down here.
  if (!response.ok) return false;
  // A body that isn't JSON, such as an HTML page, makes `json()` reject; the caller of `refresh`
  // turns that into false.
  const lists = inForm(await response.json(), { HKDSESubject: [{}], HKALESubject: [{}] });
  // The cast proves nothing at run time, so both lists count as possibly absent until the next
  // check. The empty object lets the destructuring work when there is no result.
  const { HKDSESubject, HKALESubject } = (lists ?? {}) as Partial<StaticDataReply>;
  // Both lists are checked before either is replaced, so a reply with only one of them can't leave
  // new HKDSE subjects beside old HKALE ones. An empty array passes this check.
  if (!Array.isArray(HKDSESubject) || !Array.isArray(HKALESubject)) return false;
  replaceLists({ HKDSESubject, HKALESubject });
  return true;
};

/**
 * The getters are bound to the arrays here, once, at load. No method uses `this`, so they can be
 * taken off the object and called alone.
 */
export const examSubjectData = {
  hkdseSubjectData,
  hkaleSubjectData,
  getHKDSESubjectData: tableGetter(hkdseSubjectData, 'name'),
  getHKALESubjectData: tableGetter(hkaleSubjectData, 'name'),

  /** Goes back to the built-in lists. */
  init() {
    replaceLists(builtIn);
  },
  preLoadDataFromServer(callback: (success: boolean) => void) {
    // `refresh` is async, so even an error thrown by `fetch` itself arrives as a rejection.
    // `catch` stands before `then` so that any failure of the refresh reaches the callback as
    // false, while an error in the callback doesn't call it a second time.
    refresh()
      .catch(() => false)
      .then(callback);
  },
};
