export interface Touch {
  /** Indexes of controls in the result of the last `look()`, the most wanted first. */
  wanted: number[];
  /** The text to type if the control is a field. */
  text: string;
  /** How far a slider is dragged, from 0 to 1. */
  share: number;
  isDouble: boolean;
}

/**
 * Finds and taps controls. It runs on the phone's page, where a tap is much quicker than from outside, so it can't
 * import anything.
 */
export const createFinger = () => {
  const CONTROLS =
    '[tabindex="0"], [role=slider], [role=link], [data-testid=backdrop], button, input, textarea';
  const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  let controls: HTMLElement[] = [];

  const inFront = (selector: string): HTMLElement[] => {
    const layers = document.querySelectorAll('dialog, [aria-modal]:not([aria-hidden=true])');
    const found = (layers[layers.length - 1] ?? document).querySelectorAll<HTMLElement>(selector);
    return [...found].filter((piece) => !piece.closest('[aria-hidden=true]') && piece.checkVisibility());
  };

  const nameOf = (control: HTMLElement): string =>
    (
      control.ariaLabel ||
      control.getAttribute('placeholder') ||
      control.textContent ||
      control.dataset.testid
    )
      ?.trim()
      .slice(0, 24) ?? control.tagName;

  /**
   * Scrolls to a control, but only what a finger can scroll. `scrollIntoView` would also move views that only clip
   * their content.
   */
  const scrollTo = (control: Element) => {
    for (let holder = control.parentElement; holder; holder = holder.parentElement) {
      const { overflowX, overflowY, transform } = getComputedStyle(holder);
      if (![overflowX, overflowY].includes('auto')) continue;
      const [inner, outer] = [control.getBoundingClientRect(), holder.getBoundingClientRect()];
      const { a: rightward, d: downward } = new DOMMatrix(transform);
      if (overflowY === 'auto' && (inner.top < outer.top || inner.bottom > outer.bottom))
        holder.scrollTop += downward * (inner.top + inner.height / 2 - outer.top - outer.height / 2);
      if (overflowX === 'auto' && (inner.left < outer.left || inner.right > outer.right))
        holder.scrollLeft += rightward * (inner.left + inner.width / 2 - outer.left - outer.width / 2);
    }
  };

  /** A point of the element that isn't covered by another one. */
  const pointOn = (piece: Element) => {
    const { x, y, width, height } = piece.getBoundingClientRect();
    return [0.5, 0.1, 0.9]
      .map((share) => ({ clientX: x + width * share, clientY: y + height * share }))
      .find(({ clientX, clientY }) => piece.contains(document.elementFromPoint(clientX, clientY)));
  };

  const send = (types: string[], at: { clientX: number; clientY: number }, detail = 1) => {
    const target = document.elementFromPoint(at.clientX, at.clientY);
    for (const type of types)
      target?.dispatchEvent(
        new MouseEvent(type, { ...at, bubbles: true, cancelable: true, detail, buttons: 1, view: window }),
      );
  };

  const type = (field: HTMLInputElement | HTMLTextAreaElement, text: string) => {
    field.focus({ preventScroll: true });
    field.select();
    document.execCommand(text ? 'insertText' : 'delete', false, text);
  };

  const press = (key: string) =>
    (document.activeElement ?? document.body).dispatchEvent(
      new KeyboardEvent('keydown', { key, bubbles: true }),
    );

  const isSpinning = () => inFront('[role=progressbar]:has(circle)').some(pointOn);
  const isDeaf = (control: Element) => getComputedStyle(control).pointerEvents === 'none';

  return {
    /** Waits until no spinner can be seen. False if one stays. */
    async awaitCalm(patience: number): Promise<boolean> {
      const end = Date.now() + patience;
      do await pause(100);
      while (isSpinning() && Date.now() < end);
      if (Date.now() >= end && isSpinning()) return false;
      // Controls that have just appeared ignore taps for a moment.
      if (inFront(CONTROLS).some(isDeaf)) await pause(300);
      return true;
    },

    /** Returns the route in front, the names of its controls, and a text there that users should never see. */
    look(oddText: string) {
      controls = inFront(CONTROLS).filter((control) => control.ariaDisabled !== 'true');
      const texts = inFront('[dir], input, textarea').map((piece) =>
        'value' in piece ? String(piece.value) : piece.textContent,
      );
      const names = controls.map(nameOf);
      const odd = new RegExp(oddText);
      return {
        route: globalThis.tevrin?.currentRoute() ?? 'no page',
        names,
        hasLayer: document.querySelector('dialog, [aria-modal]') !== null,
        odd: [...texts, ...names].find((text) => odd.test(text ?? ''))?.slice(0, 120),
      };
    },

    /** Taps the first of the wanted controls that a finger can reach, and returns which one it was. */
    async touch({ wanted, text, share, isDouble }: Touch) {
      for (const place of wanted) {
        const control = controls[place];
        if (!control?.isConnected || isDeaf(control)) continue;
        scrollTo(control);
        const at = pointOn(control);
        if (!at) continue;
        if (control.role === 'slider') {
          send(['mousedown'], at);
          send(['mousemove', 'mousemove', 'mouseup'], { ...at, clientX: share * (innerWidth - 1) });
          return { place, how: 'drag' };
        }
        send(['mousedown', 'mouseup', 'click'], at);
        if (control instanceof HTMLInputElement || control instanceof HTMLTextAreaElement) {
          type(control, text);
          if (isDouble) press('Enter');
          return { place, how: `type ${JSON.stringify(text.slice(0, 16))} into` };
        }
        if (!isDouble) return { place, how: 'tap' };
        await pause(60);
        send(['mousedown', 'mouseup', 'click'], at, 2);
        return { place, how: 'tap twice' };
      }
      return undefined;
    },

    scroll(share: number) {
      for (const piece of document.elementsFromPoint(innerWidth / 2, innerHeight / 2)) {
        const { overflowX, overflowY } = getComputedStyle(piece);
        if (overflowY === 'auto') piece.scrollTop = share * piece.scrollHeight;
        if (overflowX === 'auto') piece.scrollLeft = share * piece.scrollWidth;
      }
      return 'scroll';
    },

    back() {
      press('Escape');
      return 'back';
    },
  };
};

/**
 * Makes the page faster: timers under a second run four times as fast, there are fewer frames, nothing is painted, and
 * no other window opens. It also runs on the phone's page.
 */
export const hurry = () => {
  const { setTimeout: wait } = window;
  Object.assign(window, {
    setTimeout: (act: () => void, time = 0, ...rest: unknown[]) =>
      wait(act, time < 1000 ? time / 4 : time, ...rest),
    requestAnimationFrame: (draw: FrameRequestCallback) => wait(() => draw(performance.now()), 50),
    cancelAnimationFrame: clearTimeout,
    open: () => null,
  });
  addEventListener('DOMContentLoaded', () => document.documentElement.style.setProperty('opacity', '0'));
};

declare global {
  var finger: ReturnType<typeof createFinger>;
}
