/*
 * Opens a gap above the list while it is pulled down, and reloads when it is let go far enough.
 * One effect attaches plain DOM listeners, and `begin`, `move` and `end` share `start` and
 * `distance` in its closure. Only `pulled` goes through React, as the height of the gap; once
 * `refreshing` is set, that keeps the gap open instead.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';
import { Spinner } from './LoadViews';

const GAP = 56;
/** The list moves by this share of the finger's way. */
const GIVE = 0.5;
const SLACK = 10;

const pointOf = (event: TouchEvent | MouseEvent) => ('touches' in event ? event.touches[0] : event);

/** Browsers have no such control. Here the list is pulled down from its top by a finger or the mouse. */
export const PullToRefresh = ({ refreshing, onRefresh, children }: RefreshControlProps) => {
  const frame = useRef<HTMLDivElement>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useEffectEvent(() => onRefresh?.());

  useEffect(() => {
    // The gap is drawn first and `children` after it, so the last element is the list.
    const list = frame.current?.lastElementChild;
    if (!(list instanceof HTMLElement)) return;
    const listening = new AbortController();
    // `preventDefault` in `move` has no effect in a passive listener, and browsers may make touch
    // listeners passive by default.
    const options = { signal: listening.signal, passive: false, capture: true };
    let start: { clientX: number; clientY: number } | undefined;
    let distance = 0;

    const begin = (event: TouchEvent | MouseEvent) => {
      start = list.scrollTop <= 0 ? pointOf(event) : undefined;
      distance = 0;
    };
    const move = (event: TouchEvent | MouseEvent) => {
      const point = pointOf(event);
      if (!start || !point) return;
      const down = point.clientY - start.clientY;
      // A pull starts only after 10 pixels, and only if it goes down at least as far as sideways:
      // 12 down and 20 across is ignored. Once it has started, this check is skipped.
      if (distance === 0 && down < Math.max(SLACK, Math.abs(point.clientX - start.clientX))) return;
      if (event.cancelable) event.preventDefault();
      getSelection()?.removeAllRanges();
      // At least 1, so that a started pull stays started when the finger goes back up. Reaching
      // `GAP` takes 112 pixels of the finger's way.
      distance = Math.max(1, down * GIVE);
      setPulled(distance);
    };
    const end = () => {
      if (start && distance >= GAP) refresh();
      start = undefined;
      setPulled(0);
    };

    for (const name of ['touchstart', 'mousedown'] as const) list.addEventListener(name, begin, options);
    list.addEventListener('touchmove', move, options);
    addEventListener('mousemove', move, options);
    for (const name of ['touchend', 'touchcancel', 'mouseup']) addEventListener(name, end, options);
    // When the mouse button is released after pulling, the browser reports a click on a row. That must not count.
    list.addEventListener(
      'click',
      (event) => distance > 0 && event.detail > 0 && event.stopPropagation(),
      options,
    );
    return () => listening.abort();
  }, []);

  const height = Math.max(pulled, refreshing ? GAP : 0);
  return (
    <div ref={frame} style={FRAME}>
      <View style={[styles.gap, { height, opacity: Math.min(1, height / GAP) }]}>
        {height > 0 && <Spinner />}
      </View>
      {children}
    </div>
  );
};

const FRAME = { display: 'flex', flexDirection: 'column', flex: '1 1 auto', minHeight: 0 } as const;

const styles = StyleSheet.create({ gap: { justifyContent: 'center', overflow: 'hidden' } });
