export type UserType = 'TUTOR' | 'STUDENT';

/** Parameters of the link that opened the app. */
export type URLParam = Record<string, string | undefined>;

/** A question that the platform asks once, such as at the end of a sign-up. */
export interface BackendQuestion {
  Key?: string;
  Question?: string;
  Options?: string[];
}

/** What a tap on a promotion opens. */
export interface Redirect {
  /** With "external" and "inapp_web" `redirect` is a web address, else the name of a place in the app. */
  redirectType?: string;
  redirect?: string;
}

export interface HomeBannerItem extends Redirect {
  url?: string;
  /** The only system that shows the banner; empty for both. */
  platform?: string;
  /** If `redirectType` is "inapp_poster", also the key of the poster that opens. */
  analyticsKey?: string;
  couponCode?: string;
  redirectImage?: string;
  backgroundColor?: string;
}

export interface BannerConfig {
  itemList?: HomeBannerItem[];
}

export interface PosterButton extends Redirect {
  /** A picture that replaces the drawn button. */
  url?: string;
  aspectRatio?: number;
  label?: string;
  fontColor?: string;
  backgroundColor?: string;
  /** True if the whole poster is the button. */
  isFullView?: boolean;
  redirectCode?: string;
}

export interface PosterPopupItem {
  analyticsKey?: string;
  url?: string;
  aspectRatio?: number;
  backgroundColor?: string;
  fullScreen?: boolean;
  /** A place in the app that opens instead of the poster. */
  redirect?: string;
  btn?: PosterButton;
}

export interface PosterPopupConfig {
  /**
   * 0 shows the first item at each start until the user confirms it, 1 any one item; otherwise posters open only by a
   * banner.
   */
  mode?: number;
  /** The storage key that remembers the confirmation in mode 0. */
  verifyCode?: string;
  itemList?: PosterPopupItem[];
}

/** Settings for each role, before and after login. */
export type RoleStates<Config> = Partial<
  Record<'student' | 'tutor', Partial<Record<'before' | 'after', Config>>>
>;

export type RoleLists<Item> = Partial<Record<'student' | 'tutor', Item[]>>;

export interface HighlightMessageItem {
  /** The place that shows it: "home", "caseDetail" or "createCase". */
  id: string;
  message?: string;
  redirect?: string;
  /** The coupon code. */
  value?: string;
  redirectImage?: string;
}

/** A popup that a student sees after a login. */
export interface LoginPopupEntry {
  Type: string;
  Code?: string;
}
