export const StudentCouponPage = { myCoupon: '我的優惠券', list: '優惠券', conversion: '兌換' } as const;
