export { AccountDepositRemain } from './AccountDepositRemain';
export { StudentAccountDepositPage } from './StudentAccountDepositPage';
export { StudentDiscountTopUpPage } from './StudentDiscountTopUpPage';
export { StudentScholarShipTopUpPage } from './StudentScholarShipTopUpPage';
export { StudentChatRoomPage } from './StudentChatRoomPage';
