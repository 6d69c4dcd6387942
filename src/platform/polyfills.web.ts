import { InteractionManager } from 'react-native';

// Browsers have what the ciphers need.

// Without a deadline a list draws further rows only when the browser calls itself idle, which a busy one may never do.
InteractionManager.setDeadline(100);

// A phone draws no ring around the field that has the caret.
document.head.append(
  Object.assign(document.createElement('style'), { textContent: 'input, textarea { outline: none }' }),
);
