import type { Id } from '@/net/envelope';
import type { ScaledPhoto } from '@/platform/photoScaling';
import type { PageKey } from './common';

export type StudentAccountRoutes = {
  StudentSharePostsDetail: {
    PID: Id;
    /** True for the author, who can edit the post. */
    isEditable?: boolean;
    /** Called with 1 after a like, and with 0 after it is taken back. */
    update?: (isLiked: number) => void;
  };
  StudentSettingPage: undefined;
  StudentAccountSummary: undefined;
  SettingMain: undefined;
  StudentSettingDetail: { type: 'personal' | 'position' | 'changePassword' };
  StudentAccountSetting: undefined;
  StudentResourceHome: { subject?: string } | undefined;
  StudentSharePostsImageSelectPage: { numColumns?: number; max?: number } | undefined;
  StudentSharePostsAddPage: { selectedImages: ScaledPhoto[]; go_back_key?: PageKey };
};
