export { StudentChatRoomHistoryPage } from './StudentChatRoomHistoryPage';
export { StudentChatRoomPage } from './StudentChatRoomPage';
export { StudentClassView } from './StudentClassView';
export { StudentRating } from './StudentRating';
