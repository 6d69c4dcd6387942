/**
 * Labels for a tutor's fees; `level_I` needs a `year`, `lower` and `raise` the `name` of the fee.
 */
export const TutorPriceSettingPage = {
  individual: '一對一',
  group: '小組(每人)',
  group_Local: '本地學校',
  group_INTL: '國際學校',
  group_Other: '其他',
  group_MusicInstrument: '樂器',
  group_Language: '語言',
  level_K: '幼稚園',
  level_I: 'Year {{year}}',
  lower: '調低{{name}}收費',
  raise: '調高{{name}}收費',
} as const;
