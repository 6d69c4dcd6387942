import { useRef, useState } from 'react';
import { type GestureResponderEvent, PanResponder, type PanResponderGestureState } from 'react-native';

type Handler<Result = void> = (event: GestureResponderEvent, gesture: PanResponderGestureState) => Result;

interface Drag {
  /** Whether this view shall follow a movement that has just begun. */
  isMine: Handler<boolean>;
  onStart?: Handler;
  onMove: Handler;
  onEnd?: Handler;
}

/** Follows the fingers on a view, until they are lifted, even if the view is drawn again meanwhile. */
export const useDrag = (drag: Drag) => {
  const latest = useRef(drag);
  latest.current = drag;
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (...move) => latest.current.isMine(...move),
      onPanResponderGrant: (...move) => latest.current.onStart?.(...move),
      onPanResponderMove: (...move) => latest.current.onMove(...move),
      onPanResponderRelease: (...move) => latest.current.onEnd?.(...move),
      onPanResponderTerminate: (...move) => latest.current.onEnd?.(...move),
      onPanResponderTerminationRequest: () => false,
    }),
  );
  return responder.panHandlers;
};
