export { Chatroom } from './Chatroom';
export { MyClass } from './MyClass';
