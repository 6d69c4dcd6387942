export { AccountDepositRemain } from './AccountDepositRemain';
export { StudentAccountDepositPage } from './StudentAccountDepositPage';
export { StudentChatRoomHistoryPage } from './StudentChatRoomHistoryPage';
export { StudentChatRoomPage } from './StudentChatRoomPage';
export { StudentClassView } from './StudentClassView';
export { StudentDiscountTopUpPage } from './StudentDiscountTopUpPage';
export { StudentRating } from './StudentRating';
export { StudentScholarShipTopUpPage } from './StudentScholarShipTopUpPage';
