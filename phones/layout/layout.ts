/*
 * Computes where each view lies and answers questions about it from a map of boxes by tag. A
 * change only marks the boxes as stale; the next question computes them anew. That builds a tree
 * of Yoga nodes from the views, lets the engine calculate it, copies the results into boxes and
 * frees the nodes. Scroll offsets, animated properties and the sizes already reported outlive a
 * computation, since views are built from scratch each time. Scrolling stores an offset, marks the
 * boxes as stale and sends the events later.
 */
import Yoga, { Direction, Display, Edge, Errata, MeasureMode, type Node, PositionType } from 'yoga-layout';
import type { PhoneParts } from '../phone/parts';
import { isInput, isScroll, isSideways, isText, isWindow, type Point, type View, type ViewProps } from '../phone/view';
import { applyFlexStyle } from './flexStyle';
import { Texts } from './texts';

/** A laid out view: `x` and `y` in the window, `left` and `top` in its parent. */
export interface Box {
  view: View;
  /** With what animations changed. */
  props: ViewProps;
  /**
   * Counts scrolling and translations, its own and those of the views around it; left and top
   * leave both out.
   */
  x: number;
  y: number;
  left: number;
  top: number;
  width: number;
  height: number;
  /** Left, top, right and bottom, with the borders. */
  padding: readonly [number, number, number, number];
  /**
   * Missing on the outermost views of the app and on dialogs.
   */
  parent?: Box;
  /** Those that are drawn, the lowest first. */
  children: Box[];
  /** The text of a field, which the system draws. */
  field?: View;
}

/**
 * A view with its engine node, between build() and place(). The node is valid only until compute()
 * frees its tree.
 */
interface Built {
  view: View;
  props: ViewProps;
  node: Node;
  children: Built[];
  field?: View;
}

/** Views whose size the system knows. */
const SYSTEM_SIZES: Record<string, [number, number]> = {
  AndroidSwitch: [47, 27],
  Switch: [51, 31],
  RNGoogleSigninButton: [230, 48],
};
/**
 * Serves as the origin of outermost boxes, as the offset of what does not scroll, and as the
 * answer for a view without a box.
 */
const NOWHERE = { x: 0, y: 0, left: 0, top: 0, width: 0, height: 0 };

/** Lays the views out with the engine that React Native uses, tells the app their sizes, and scrolls. */
export class Layout {
  readonly texts: Texts;
  private readonly config = Yoga.Config.create();
  private boxes = new Map<number, Box>();
  /**
   * Dialogs met while the tree is built; each has a tree of its own, which compute() lays out
   * after the app's.
   */
  private windows: Built[] = [];
  private tops: Box[] = [];
  private readonly offsets = new Map<number, Point>();
  /**
   * The last reported layout of each view as JSON, so that an unchanged one is not sent again.
   */
  private readonly told = new Map<number, string>();
  private readonly animated = new Map<number, ViewProps>();
  /** Top bars with a back button. */
  readonly withBack = new Set<number>();
  private stale = true;
  /**
   * True while a round of telling is scheduled, so that several changes before it lead to one
   * round.
   */
  private telling = false;

  constructor(private readonly phone: PhoneParts) {
    this.texts = new Texts(phone);
    this.config.setUseWebDefaults(false);
    this.config.setErrata(Errata.All);
    // The engine rounds to the pixels of the device: at a scale of 3, to thirds of a point.
    this.config.setPointScaleFactor(phone.device.scale);
  }

  box(view: View): Box | undefined {
    if (this.stale) this.compute();
    return this.boxes.get(view.tag);
  }

  frame(view: View | undefined) {
    return (view && this.box(view)) ?? NOWHERE;
  }

  /** What is drawn, as it is now: the app, then its dialogs. */
  drawn(): Box[] {
    // Computes even if nothing is stale, because updates waiting in phone.animated do not set the
    // flag by themselves.
    this.compute();
    return this.tops;
  }

  /** The app has drawn: after the next frame, every view that asked hears its new place. */
  changed(): void {
    this.stale = true;
    if (this.telling) return;
    this.telling = true;
    this.phone.later(() => {
      // Cleared before the telling, so that a change made by a listener schedules another round.
      this.telling = false;
      this.tell();
    }, 1);
  }

  private tell(): void {
    const { views, device } = this.phone;
    for (const view of views.all()) {
      const provider = view.name === 'RNCSafeAreaProvider';
      const box = (view.props.onLayout || provider) && this.box(view);
      if (!box) continue;
      const { left, top, x, y, width, height } = box;
      // The app hears the place within the parent. Scrolling the parent changes x and y but not
      // this key, so it sends nothing.
      const layout = { x: left, y: top, width, height };
      const key = JSON.stringify(layout);
      if (this.told.get(view.tag) === key) continue;
      this.told.set(view.tag, key);
      if (provider) views.send(view, 'topInsetsChange', { insets: device.insets, frame: { x, y, width, height } });
      if (view.props.onLayout) views.send(view, 'topLayout', { layout });
    }
  }

  private compute(): void {
    this.stale = false;
    // Emptying the queue takes each update once. New values are laid over earlier ones, so a view
    // keeps an animated opacity when later only its transform moves.
    for (const { shadowNodeWrapper, updates } of this.phone.animated.splice(0)) {
      const tag = shadowNodeWrapper?.tag;
      if (tag) this.animated.set(tag, { ...this.animated.get(tag), ...updates });
    }
    this.boxes = new Map();
    this.windows = [];
    const { width, height } = this.phone.device;
    const root = Yoga.Node.create(this.config);
    // Filling the tree also collects the dialogs in this.windows, so it must come before the loop
    // over them.
    const app = this.fill(root, this.phone.views.top());
    root.calculateLayout(width, height, Direction.LTR);
    this.tops = app.map((built) => this.place(built, NOWHERE));
    for (const built of this.windows) {
      built.node.calculateLayout(width, height, Direction.LTR);
      this.tops.push(this.place(built, NOWHERE));
      built.node.freeRecursive();
    }
    // The nodes live in the engine's own memory, out of reach of garbage collection. They are
    // freed only here, after place() has read them.
    root.freeRecursive();
  }

  private fill(node: Node, children: View[]): Built[] {
    return children.map((child, index) => {
      const built = this.build(child);
      node.insertChild(built.node, index);
      return built;
    });
  }

  private build(view: View): Built {
    const { device } = this.phone;
    const node = Yoga.Node.create(this.config);
    const props = { ...view.props, ...this.animated.get(view.tag) };
    const built: Built = { view, props, node, children: [] };
    // A dialog gets two nodes: one as large as the screen, the root of its own tree, and an empty
    // absolute one that keeps its index among its siblings without taking room.
    if (isWindow(view)) {
      const own = Yoga.Node.create(this.config);
      own.setWidth(device.width);
      own.setHeight(device.height);
      this.windows.push({ ...built, node: own, children: this.fill(own, view.children) });
      node.setPositionType(PositionType.Absolute);
      return built;
    }
    // Comes before systemParts(), whose paddings and positions thereby replace those of the app on
    // the same edge.
    applyFlexStyle(node, props);
    // The engine allows no children in a node that measures itself, so those of texts and fields
    // get no nodes.
    if (isText(view)) this.measureText(node, view);
    else if (isInput(view)) {
      built.field = fieldText(view, props);
      this.measureText(node, built.field);
    } else {
      const [width, height] = SYSTEM_SIZES[view.name] ?? [];
      if (width) node.setMinWidth(width);
      if (height) node.setMinHeight(height);
      // Must run before the children are built: a stack notes here which top bars have a back
      // button, and the bars read that when their turn comes.
      this.systemParts(view, node);
      // the parts of a drawing have no boxes
      if (!view.name.startsWith('RNSVG')) built.children = this.fill(node, view.children);
    }
    return built;
  }

  private measureText(node: Node, text: View): void {
    const inField = text.name !== 'RCTText';
    // The engine calls this while it calculates, perhaps several times with different room.
    // Undefined means no limit; the height of a field is never limited, so its text does not
    // shrink to fit.
    node.setMeasureFunc((width, mode, height, heightMode) => {
      const size = this.texts.measure(
        text,
        mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width,
        heightMode === MeasureMode.Undefined || inField ? Number.POSITIVE_INFINITY : height,
      );
      // With at most 200 of room, a text 80 wide answers 80, but a field takes the full 200.
      const whole = mode === MeasureMode.Exactly || (inField && mode !== MeasureMode.Undefined);
      return {
        width: whole ? width : size.width,
        height: heightMode === MeasureMode.Exactly ? height : size.height,
      };
    });
  }

  /** What the system arranges by itself: safe areas and the top bar. */
  private systemParts({ name, tag, props, children }: View, node: Node): void {
    const { platform, insets, bar } = this.phone.device;
    if (name === 'RCTSafeAreaView' && platform === 'ios') {
      node.setPadding(Edge.Top, insets.top);
      node.setPadding(Edge.Bottom, insets.bottom);
    }
    // The first screen of a stack has nothing to go back to, so only the later ones count.
    if (name === 'RNSScreenStack')
      for (const part of children.slice(1).flatMap((screen) => screen.children))
        if (!part.props.hideBackButton) this.withBack.add(part.tag);
    if (name === 'RNSScreen' || name === 'RNSModalScreen') {
      // The content starts below the bar: an inset of 24 and a bar of 56 give a padding of 80, or
      // 56 when the header leaves the inset out.
      const header = children.find((child) => child.name === 'RNSScreenStackHeaderConfig');
      if (header && !header.props.hidden)
        node.setPadding(Edge.Top, (header.props.topInsetEnabled === false ? 0 : insets.top) + bar);
    }
    if (name === 'RNSScreenStackHeaderConfig') {
      if (props.hidden) node.setDisplay(Display.None);
      node.setPosition(Edge.Top, 0);
      node.setHeight(insets.top + bar);
      node.setPadding(Edge.Top, insets.top);
      // The wider padding leaves room for the arrow, which the painter puts 40 before its end.
      node.setPadding(Edge.Left, insets.left + (this.withBack.has(tag) ? 72 : 16));
      node.setPadding(Edge.Right, insets.right + 16);
    }
    // the system places these in its bar; this comes near
    if (name === 'RNSScreenStackHeaderSubview') {
      // An automatic margin takes up the free room and so pushes the part to the right end.
      if (props.type === 'right') node.setMarginAuto(Edge.Left);
      if (props.type === 'center') node.setFlexShrink(1);
    }
  }

  private place({ view, node, props, children, field }: Built, origin: Point, parent?: Box): Box {
    const { left, top, width, height } = node.getComputedLayout();
    // Translations enter x and y here and thus move the children too. Scale and rotation change no
    // box; the painter applies them.
    const moved = shift(props.transform, width, height);
    const inner = (edge: Edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge);
    const box: Box = {
      view,
      props,
      x: origin.x + left + moved.x,
      y: origin.y + top + moved.y,
      left,
      top,
      width,
      height,
      padding: [inner(Edge.Left), inner(Edge.Top), inner(Edge.Right), inner(Edge.Bottom)],
      parent,
      children: [],
      field,
    };
    // Noted before hidden boxes are dropped below, so box() also finds views that are not drawn.
    this.boxes.set(view.tag, box);
    const scrolled = isScroll(view) ? this.scrolled(view) : NOWHERE;
    // A list at y 100 scrolled by 30 places a child whose top is 50 at 120.
    const start = { x: box.x - scrolled.x, y: box.y - scrolled.y };
    const placed = children.filter((child) => !isWindow(child.view)).map((child) => this.place(child, start, box));
    // of a stack, only what lies above the last screen that hides the others
    const first =
      view.name === 'RNSScreenStack'
        ? placed.findLastIndex((it) => !/transparent|formSheet/i.test(it.props.stackPresentation ?? ''))
        : 0;
    // Of a card, a second card and a transparent screen, the last two stay. The index is -1 if
    // none hides the others, and then all stay. Sorting keeps the order of equal zIndex, so later
    // siblings lie on top.
    box.children = placed
      .slice(Math.max(0, first))
      .filter((it) => !isHidden(it))
      .sort((a, b) => (a.props.zIndex ?? 0) - (b.props.zIndex ?? 0));
    return box;
  }

  /**
   * Until a view is scrolled, the offset that the app gave it counts.
   */
  scrolled(view: View): Point {
    return this.offsets.get(view.tag) ?? view.props.contentOffset ?? { x: 0, y: 0 };
  }

  /** Size of what a list holds. */
  content(view: View) {
    const inside = this.box(view)?.children ?? [];
    return inside.find((box) => /ContentView$/.test(box.view.name)) ?? inside[0] ?? NOWHERE;
  }

  /** The app asks a native view to do something. */
  command(view: View, name: string, [x = 0, y = 0]: number[] = []): void {
    const box = isScroll(view) && this.box(view);
    if (!box) return;
    const content = this.content(view);
    // Content 900 high in a box of 600 scrolls by at most 300; content that fits does not scroll.
    const most = { x: Math.max(0, content.width - box.width), y: Math.max(0, content.height - box.height) };
    if (name === 'scrollToEnd') this.scroll(box, isSideways(view) ? { x: most.x, y: 0 } : { x: 0, y: most.y });
    if (name === 'scrollTo')
      this.scroll(box, { x: Math.max(0, Math.min(most.x, x)), y: Math.max(0, Math.min(most.y, y)) });
  }

  private scroll({ view, width, height }: Box, to: Point): void {
    this.offsets.set(view.tag, to);
    // The call to content() below already computes the boxes with the new offset.
    this.stale = true;
    const content = this.content(view);
    const event = {
      contentOffset: to,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, right: 0, bottom: 0 },
      zoomScale: 1,
    };
    this.phone.later(() => {
      this.phone.views.send(view, 'topScroll', event);
      this.phone.views.send(view, 'topMomentumScrollEnd', event);
    }, 1);
  }
}

const isHidden = ({ view, props }: Box) =>
  props.display === 'none' || props.opacity === 0 || (view.name === 'RNSScreen' && props.activityState === 0);

/** What a field shows, as a text. */
function fieldText(view: View, props: ViewProps): View {
  // The blank keeps an empty field one line high, since an empty text would measure differently.
  const text = { ...view, name: 'RCTRawText', props: { text: props.text || props.placeholder || ' ' }, children: [] };
  // The outer view keeps its own name, by which measureText() tells a field from a text.
  return { ...view, props: { ...props, numberOfLines: props.multiline ? 0 : 1 }, children: [text] };
}

/**
 * Sums the translations of all steps; '50%' of a width of 80 adds 40. A transform that is not a
 * list moves nothing.
 */
function shift(transform: ViewProps['transform'], width: number, height: number): Point {
  const size = (value: number | string | undefined, whole: number) =>
    typeof value === 'string' ? (Number.parseFloat(value) / 100) * whole : (value ?? 0);
  const moved = { x: 0, y: 0 };
  if (Array.isArray(transform))
    for (const step of transform) {
      moved.x += size(step?.translateX, width);
      moved.y += size(step?.translateY, height);
    }
  return moved;
}
