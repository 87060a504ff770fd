/*
 * Holds the tree of views that React Native's renderer builds, and lets other parts read it and
 * cause events in it. The renderer makes and copies views through `manager`, collects the top ones
 * in a child set and commits them with `completeRoot`; only then do `top`, `all` and `texts` find
 * them. Events run the other way: `send` passes the view's `handle` to the function that the
 * renderer registered. Positions and sizes come from `phone.layout`.
 */
import type { Foreign, PhoneParts } from './parts';
import { isText, type View, type ViewProps } from './view';

const nothing = () => {};

/** The tree of native views, and the events that a user causes in it. */
export class Views {
  readonly roots = new Map<number, View[]>();
  /** When something was drawn last. */
  lastChange = 0;
  /** React Native's renderer calls these two. */
  readonly manager: object;
  readonly dom: object;
  private dispatch: (handle: unknown, type: string, event: object) => void = nothing;

  constructor(private readonly phone: PhoneParts) {
    const made = (view: View) => {
      phone.checkStyle(view);
      return view;
    };
    const make = (tag: number, name: string, rootTag: number, props: ViewProps, handle: unknown) =>
      made({ tag, name, rootTag, props: { ...props }, handle, children: [], REANIMATED_MAGIC_KEY: true });
    // New props lie over the old ones: `{ a: 1, b: 2 }` with `{ b: 3 }` gives `{ a: 1, b: 3 }`. A
    // copy without new props shares the old object, whose style was checked before.
    const copy = (view: View, children: View[], props?: ViewProps) =>
      props ? made({ ...view, children, props: { ...view.props, ...props } }) : { ...view, children };

    // `phone.layout` may be read only inside these functions: `Phone` creates its `Views` first
    // and the layout afterwards.
    const frame = (view: View) => phone.layout.frame(view);
    const inWindow = (view: View) => {
      const { x, y, width, height } = frame(view);
      return [x, y, width, height];
    };
    const measuring = {
      measure: (view: View, done: Foreign) => {
        const { left, top, width, height, x, y } = frame(view);
        done(left, top, width, height, x, y);
      },
      measureInWindow: (view: View, done: Foreign) => done(...inWindow(view)),
      measureLayout: (view: View, to: View, _fail: Foreign, done: Foreign) => {
        const scrolled = phone.layout.scrolled(to);
        const { x, y, width, height } = frame(view);
        // Gives the place within the content of `to`: a view at y 300, in a list at y 100 that is
        // scrolled by 50, is at 300 - 100 + 50 = 250.
        done(x - frame(to).x + scrolled.x, y - frame(to).y + scrolled.y, width, height);
      },
      getBoundingClientRect: inWindow,
      setNativeProps: (view: View, props: ViewProps) => Object.assign(view.props, props),
      compareDocumentPosition: () => 0,
    };
    this.manager = {
      ...measuring,
      createNode: make,
      cloneNode: (view: View) => copy(view, view.children),
      cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, children),
      cloneNodeWithNewProps: (view: View, props: ViewProps) => copy(view, view.children, props),
      // A single argument is the props, and the copy then has no children.
      cloneNodeWithNewChildrenAndProps: (view: View, ...given: [ViewProps] | [View[], ViewProps]) =>
        given.length === 1 ? copy(view, [], given[0]) : copy(view, given[0], given[1]),
      createChildSet: () => [],
      appendChild: (parent: View, child: View) => {
        // A new array, because `cloneNode` lets copies share the old one; pushing would add the
        // child to those too.
        parent.children = [...parent.children, child];
        return parent;
      },
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      // Replaces the root's whole tree, so views missing from the new set are gone, and an empty
      // set clears the root.
      completeRoot: (rootTag: number, set: View[]) => {
        this.roots.set(rootTag, set);
        this.lastChange = performance.now();
        phone.layout.changed();
      },
      registerEventHandler: (handler: typeof this.dispatch) => {
        this.dispatch = handler;
      },
      findShadowNodeByTag_DEPRECATED: (tag: number) => this.all().find((view) => view.tag === tag),
      dispatchCommand: (view: View, name: string, args?: number[]) => phone.layout.command(view, name, args),
      configureNextLayoutAnimation: nothing,
      sendAccessibilityEvent: nothing,
      findNodeAtPoint: () => null,
      setIsJSResponder: nothing,
      unstable_DefaultEventPriority: 0,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 2,
      unstable_IdleEventPriority: 3,
      unstable_getCurrentEventPriority: () => 0,
    };
    this.dom = {
      ...measuring,
      linkRootNode: (rootTag: number, handle: unknown) => make(rootTag, 'RootView', rootTag, {}, handle),
      getChildNodes: () => [],
      getParentNode: () => null,
      isConnected: () => true,
      getBorderWidth: () => [0, 0, 0, 0],
      getInnerSize: (view: View) => inWindow(view).slice(2),
      getScrollPosition: () => [0, 0],
      getScrollSize: (view: View) => inWindow(view).slice(2),
      getOffset: () => [null, 0, 0],
      getTagName: ({ name }: View) => `RN:${name}`,
      getTextContent: (view: View) => this.text(view),
      hasPointerCapture: () => false,
      setPointerCapture: nothing,
      releasePointerCapture: nothing,
    };
  }

  top(): View[] {
    return [...this.roots.values()].flat();
  }

  /**
   * Parents come before their children, and siblings in order; the recursion fills the one array
   * `into`.
   */
  all(views = this.top(), into: View[] = []): View[] {
    for (const view of views) {
      into.push(view);
      this.all(view.children, into);
    }
    return into;
  }

  /** As the phone tells React about an event on a view. */
  send(view: View, type: string, event: object = {}): void {
    // `event` is spread last, so it can name another target.
    this.phone.guard(() => this.dispatch(view.handle, type, { target: view.tag, ...event }));
  }

  text(view: View): string {
    if (view.name === 'RCTRawText') return view.props.text ?? '';
    return view.children.map((child) => this.text(child)).join('');
  }

  /** What each paragraph says. */
  texts(views = this.top()): string[] {
    // Stops at a paragraph, so text nested in it belongs to the outer one and isn't listed again.
    return views.flatMap((view) => (isText(view) ? [this.text(view)] : this.texts(view.children)));
  }
}
