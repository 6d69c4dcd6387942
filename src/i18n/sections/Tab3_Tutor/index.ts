export { Chatroom } from './Chatroom';
export { ConfirmationShortTermView } from './ConfirmationShortTermView';
export { GuaranteeRefundDeposit } from './GuaranteeRefundDeposit';
export { MyClass } from './MyClass';
export { TutorCaseInfo } from './TutorCaseInfo';
export { TutorChatRoomHistory } from './TutorChatRoomHistory';
export { TutorChatroomPage } from './TutorChatroomPage';
export { TutorShortTermCaseNoticePage } from './TutorShortTermCaseNoticePage';
