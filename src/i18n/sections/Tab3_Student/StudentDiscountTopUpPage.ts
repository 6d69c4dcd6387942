/** Choosing a coupon or the scholarship. The coupon's code stands after `addCoupon`. */
export const StudentDiscountTopUpPage = {
  headerText: '選擇優惠',
  coupon: '優惠券',
  scholarship: '獎學金',
  addCoupon: '已加入優惠券：',
  confirmUseScholarship: '確認使用獎學金？',
  confirmUseCoupon: '確認使用此優惠券？',
  remainScholarship: '你有 {{value}} 元獎學金可用',
  insufficientScholarship: '暫時沒有可用的獎學金',
  scholarshipRule: '在平台繳交學費，完成課堂即可賺取獎學金',
  useScholarship: '使用獎學金',
  remark: '每次付款只可使用一張優惠券或獎學金，不可同時使用。',
} as const;
