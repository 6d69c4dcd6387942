export { StudentChatRoomPage } from './StudentChatRoomPage';
