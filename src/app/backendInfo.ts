import { ServerConfig } from '@/config/ServerConfig';
import { deviceOS } from '@/platform/device';
import { AppStatusManager } from '@/session/AppStatusManager';
import type {
  BackendQuestion,
  BannerConfig,
  HighlightMessageItem,
  PosterPopupConfig,
  RoleLists,
  RoleStates,
} from '@/session/types';
import { type Form, inForm } from '@/tools/inForm';

/** What the platform sends at each start. Every field may be missing. */
interface BackendInfo {
  maintenance_mode?: boolean;
  newest_version?: number | string;
  welcome_msg?: string;
  livecourse_version?: (number | string)[];
  image_link?: Partial<Record<string, unknown>>;
  BannerConfig?: RoleStates<BannerConfig>;
  PopupConfig?: RoleStates<PosterPopupConfig>;
  RegisterWelcomeMessage?: Partial<Record<'student' | 'tutor', string>>;
  LiveCourseQuestion?: BackendQuestion;
  RegisterQuestion?: Partial<Record<'student' | 'tutor', BackendQuestion>>;
  HighlightMessage?: RoleLists<HighlightMessageItem>;
}

const inEachRole = (form: Form) => ({ student: form, tutor: form });
const inEachState = (config: Form) => inEachRole({ before: config, after: config });
const QUESTION: Form = { Options: ['value'] };

/** The platform's staff write these settings by hand. Whatever has another form than this is left out. */
const FORM: Form = {
  livecourse_version: ['value'],
  image_link: { login: ['value'], ...inEachRole(['value']) },
  BannerConfig: inEachState({ itemList: [{}] }),
  PopupConfig: inEachState({ itemList: [{ btn: {} }] }),
  RegisterWelcomeMessage: {},
  LiveCourseQuestion: QUESTION,
  RegisterQuestion: inEachRole(QUESTION),
  HighlightMessage: inEachRole([{}]),
};

/** How long the start waits for the platform's answer before it offers another try. */
const TIME_LIMIT = 30_000;

/** Whether the app may open. */
type Gate = 'maintenance' | 'update' | 'open';

export const gateFor = ({ maintenance_mode, newest_version }: BackendInfo, ownVersion: number): Gate => {
  if (maintenance_mode) return 'maintenance';
  return Number(newest_version) > ownVersion ? 'update' : 'open';
};

/** Asks the web host. Any answer in JSON counts, whatever its HTTP status. */
export const fetchBackendInfo = async (): Promise<BackendInfo> => {
  const answer = await fetch(`${ServerConfig.VERSION_CHECKING}?platform=${deviceOS()}`, {
    signal: AbortSignal.timeout(TIME_LIMIT),
  });
  return (inForm(JSON.parse(await answer.text()), FORM) ?? {}) as BackendInfo;
};

export const keepBackendInfo = (info: BackendInfo): void => {
  const versions = (info.livecourse_version ?? []).map(Number);
  AppStatusManager.setEnableLiveCourseDisplay(versions.includes(AppStatusManager.getAppsVersion()));
  AppStatusManager.setImage(info.image_link);
  AppStatusManager.setInitBannerConfig(info.BannerConfig ?? {});
  AppStatusManager.setInitPopupConfig(info.PopupConfig ?? {});
  AppStatusManager.setRegisterWelcomeMessage(info.RegisterWelcomeMessage ?? {});
  AppStatusManager.setLiveCousreQuestion(info.LiveCourseQuestion ?? {});
  AppStatusManager.setRegisterQuestion(info.RegisterQuestion ?? {});
  AppStatusManager.setHighlightMessage(info.HighlightMessage ?? {});
};
