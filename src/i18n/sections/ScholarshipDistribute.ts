/** Collecting the scholarship of a term. */
export const ScholarshipDistribute = {
  title: '領取獎學金',
  phrase0: '你已完成以下課堂：',
  phrase1: '可領取 {{value}} 元獎學金。',
  phrase2: '獎學金可在下次繳交學費時使用。',
  get: '領取',
  title2: '領取成功',
  phrase3: '{{value}} 元獎學金已存入你的帳戶。',
  phrase4: '下次繳交學費時即可扣減。',
} as const;
