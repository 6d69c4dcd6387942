export const SCREEN = { width: 375, height: 812, scale: 2, fontScale: 1, densityDpi: 320 };

type Props = Record<string, unknown>;

export interface View {
  /** The name of its native part. */
  kind: string;
  props: Props;
  children: View[];
  /** React's own object for it, to which its events go. */
  instance: object;
}

const withAllBelow = (view: View): View[] => [view, ...view.children.flatMap(withAllBelow)];

/** What a screen reader reads for it. */
const nameOf = (view: View): string =>
  String(
    view.props.accessibilityLabel ??
      withAllBelow(view)
        .map(({ props }) => props.text ?? '')
        .join(''),
  );

/** The phone's screen. Every view is as large as the whole of it. */
export const createScreen = () => {
  const texts: string[] = [];
  const commands: unknown[][] = [];
  let drawn = 0;
  let shown: View[] = [];
  let send = (_instance: object, _event: string, _details: object): void => {};

  const draw = (view: View, props?: Props | null, children = view.children): View => {
    if (typeof props?.text === 'string') texts.push(props.text);
    return { ...view, props: { ...view.props, ...props }, children: [...children] };
  };
  const whole = [0, 0, SCREEN.width, SCREEN.height] as const;
  const ui = {
    registerEventHandler: (handler: typeof send) => {
      send = handler;
    },
    createNode: (_tag: number, kind: string, _root: number, props: Props, instance: object) => {
      drawn += 1;
      return draw({ kind, props: {}, children: [], instance }, props);
    },
    cloneNode: (view: View) => draw(view),
    cloneNodeWithNewProps: (view: View, props: Props) => draw(view, props),
    cloneNodeWithNewChildren: (view: View) => draw(view, null, []),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => draw(view, props, []),
    appendChild: (parent: View, child: View) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot: (_root: number, views: View[]) => {
      shown = views;
    },
    dispatchCommand: (view: View, name: string, details: unknown[]) =>
      void commands.push([view.kind, name, ...details]),
    measure: (_node: object, done: (...place: number[]) => void) => done(...whole, 0, 0),
    measureInWindow: (_node: object, done: (...place: number[]) => void) => done(...whole),
    getBoundingClientRect: () => whole,
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
  };

  const views = (): View[] => shown.flatMap(withAllBelow);
  const controls = (): View[] =>
    views().filter(({ props }) => props.onClick && props.pointerEvents !== 'none');
  const view = (kind: string) => views().findLast((each) => each.kind === kind);
  const slider = () => views().findLast(({ props }) => props.accessibilityRole === 'adjustable');
  const sendTo = (target: View | undefined, event: string, details = {}) => {
    if (!target) throw new Error(`Nothing is there to send ${event}`);
    send(target.instance, event, details);
  };
  return {
    ui,
    /** All texts drawn so far. */
    texts,
    drawnViews: () => drawn,
    /** The views that are on the screen now. */
    views,
    /** The last of these views that is of a kind. */
    view,
    /** Sends the app an event of that view. */
    tell: (kind: string, event: string, details?: object) => sendTo(view(kind), event, details),
    /** What the app has told views to do: their kind, the command and its details. */
    commands,
    /** What can be pressed now, as a screen reader names it. */
    controls: () => controls().map(nameOf),
    /** The choice that is marked with a colour, or the last of several. */
    marked: () =>
      views()
        .filter(({ props }) => props.role === 'radio' && props.backgroundColor)
        .map(nameOf)
        .at(-1),
    /** Moves the last slider, as a screen reader does. */
    adjust: (actionName: 'increment' | 'decrement') =>
      sendTo(slider(), 'topAccessibilityAction', { actionName }),
    /** What a screen reader reads for the last slider. */
    sliderValue: () => slider()?.props.accessibilityValue,
    /** Presses the last control of this name, as a screen reader does. */
    press: (name: string) =>
      sendTo(
        controls().findLast((each) => nameOf(each) === name),
        'topClick',
      ),
  };
};
