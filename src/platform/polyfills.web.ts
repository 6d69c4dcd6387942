import { InteractionManager } from 'react-native-web';

// A list draws further rows only when the browser is idle, which a busy one may never be. With this deadline it waits
// 100 ms at most.
InteractionManager.setDeadline(100);

// Browsers draw a ring around the focused field; phones don't. And they can scroll sideways to a page that slides: when
// it rests, they jump back, and a tap in that moment is lost. A fixed root has nothing to scroll to. `overflow: clip`
// would do it too, but keeps Chromium busy without end as long as an animation runs out of sight.
const LIKE_A_PHONE = 'input, textarea { outline: none } #root { position: fixed; inset: 0 }';
document.head.append(Object.assign(document.createElement('style'), { textContent: LIKE_A_PHONE }));
