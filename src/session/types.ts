export type UserType = 'TUTOR' | 'STUDENT';

/** Parameters of the link that opened the app. */
export type URLParam = Record<string, string | undefined>;

/** A question that the platform asks once, such as at the end of a sign-up. */
export interface BackendQuestion {
  Key?: string;
  Question?: string;
  Options?: string[];
}

/** A banner or popup list as the platform configures it. */
export interface DisplayConfig {
  mode?: number;
  verifyCode?: string;
  itemList?: Record<string, unknown>[];
}

/** Settings for each role, before and after login. */
export type RoleStates = Partial<
  Record<'student' | 'tutor', Partial<Record<'before' | 'after', DisplayConfig>>>
>;

export type RoleLists<Item> = Partial<Record<'student' | 'tutor', Item[]>>;

export interface HighlightMessage {
  id: string;
  [content: string]: unknown;
}
