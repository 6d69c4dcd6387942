export { Chatroom } from './Chatroom';
export { ConfirmationShortTermView } from './ConfirmationShortTermView';
export { MyClass } from './MyClass';
export { TutorCaseInfo } from './TutorCaseInfo';
export { TutorChatRoomHistory } from './TutorChatRoomHistory';
export { TutorChatroomPage } from './TutorChatroomPage';
