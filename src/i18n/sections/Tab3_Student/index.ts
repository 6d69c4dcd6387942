export { AccountDepositRemain } from './AccountDepositRemain';
export { StudentAccountDepositPage } from './StudentAccountDepositPage';
export { StudentChatRoomPage } from './StudentChatRoomPage';
export { StudentDiscountTopUpPage } from './StudentDiscountTopUpPage';
export { StudentScholarShipTopUpPage } from './StudentScholarShipTopUpPage';
