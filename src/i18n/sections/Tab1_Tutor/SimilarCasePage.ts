/** Other cases in the district in which the tutor has applied. */
export const SimilarCasePage = {
  title: '你可能有興趣的補習',
  newest: '最新',
  oldPrice: '舊收費',
} as const;
