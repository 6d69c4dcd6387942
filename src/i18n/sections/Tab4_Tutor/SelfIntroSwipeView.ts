/**
 * Shown in place of a self-introduction that isn't written yet.
 */
export const SelfIntroSwipeView = {
  noselfintroyet: '你還未有自我介紹',
  clicktoadd: '按此新增',
} as const;
