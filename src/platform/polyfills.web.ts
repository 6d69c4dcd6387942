import { InteractionManager } from 'react-native';

// A list draws further rows only when the browser is idle, which a busy one may never be. With this deadline it waits
// 100 ms at most.
InteractionManager.setDeadline(100);

// Browsers draw a ring around the focused field; phones don't.
document.head.append(
  Object.assign(document.createElement('style'), { textContent: 'input, textarea { outline: none }' }),
);
