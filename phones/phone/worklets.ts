/*
 * Gives worklets a second realm that plays the animation thread, and installs the native proxies
 * that the worklet and animation packages look up. A value crosses as a `Ref`: a function of
 * `packing` wraps it, and `on(side)` builds it for the realm that wants it. Work for the animation
 * side goes through `onUi`, and calls back to the app through `callBack`. Both realms share one
 * Node thread, so scheduled work waits in the phone's timers while the synchronous kind runs at
 * once. `phone.global` and `phone.modules` must exist before `installWorklets` runs.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import type { Foreign, PhoneParts } from './parts';

const version = (name: string): string =>
  JSON.parse(readFileSync(join(import.meta.dirname, '../../node_modules', name, 'package.json'), 'utf8')).version;

/** One of the two realms that worklets run in, with what builds values there. */
function makeSide(run: (code: string) => Foreign) {
  // Evaluated code by worklet hash: worklets that differ only in what they captured are parsed
  // once a side, and `bind` gives each its own object as `this`.
  const worklets = run('new Map()');
  // These functions are evaluated in the side's own realm, so that what they build has that
  // realm's prototypes and passes its `instanceof` checks. In `worklet`, the line break before the
  // closing bracket keeps a comment at the end of the code from swallowing it.
  return {
    run,
    object: run('(entries) => Object.fromEntries(entries)'),
    array: run('(items) => Array.from(items)'),
    map: run('(items) => new Map(items)'),
    set: run('(items) => new Set(items)'),
    /** Worklets travel as text. */
    worklet: run(`(worklets) => (object) => {
      let code = worklets.get(object.__workletHash);
      if (!code) worklets.set(object.__workletHash, (code = (0, eval)('(' + object.__initData.code + '\\n)')));
      object._recur = code.bind(object);
      return object._recur;
    }`)(worklets),
    /** All other functions stay where they are. */
    remote: run(`(name, ref) => {
      const call = () => { throw new Error('A worklet calls the plain function ' + name); };
      call.__remoteFunction = ref;
      return call;
    }`),
  };
}
type Side = ReturnType<typeof makeSide>;

/** A value on its way between the realms: each gets a copy of its own. */
interface Ref {
  __serializableRef: true;
  on(side: Side): Foreign;
}

/** `kept` values are built once a side. */
function ref(make: (side: Side) => Foreign, kept = false): Ref {
  const made = new Map<Side, Foreign>();
  const on = (side: Side) => {
    if (!kept) return make(side);
    // `has` is asked, not the value, so that a kept undefined isn't built again.
    if (!made.has(side)) made.set(side, make(side));
    return made.get(side);
  };
  // Not enumerable, so that copying or listing the properties of a `Ref` passes over `on`.
  return Object.defineProperty({ __serializableRef: true }, 'on', { value: on }) as Ref;
}
const value = (it?: unknown) => ref(() => it);
const object = (props: Record<string, Ref>, side: Side) =>
  side.object(Object.entries(props).map(([key, it]) => [key, it?.on ? it.on(side) : it]));

/** The animation thread: it gets copies of values, runs worklets and, as on a phone, refuses all other functions. */
export function installWorklets(phone: PhoneParts): void {
  const uiRealm = createContext({});
  const app = makeSide((code) => phone.run(code));
  const ui = makeSide((code) => runInContext(code, uiRealm));
  const custom: ((side: Side) => Foreign)[] = [];

  const packing = {
    createSerializableString: value,
    createSerializableNumber: value,
    createSerializableBoolean: value,
    createSerializableBigInt: value,
    createSerializableUndefined: () => value(undefined),
    createSerializableNull: () => value(null),
    createSerializableHostObject: value,
    createSerializableSynchronizable: value,
    createSerializableObject: (props: Foreign) => ref((side) => object(props, side)),
    createSerializableTurboModuleLike: (props: Foreign) => ref((side) => object(props, side)),
    createSerializableArray: (items: Ref[]) => ref((side) => side.array(items.map((it) => it.on(side)))),
    createSerializableMap: (keys: Ref[], values: Ref[]) =>
      ref((side) => side.map(keys.map((key, at) => [key.on(side), values[at]?.on(side)]))),
    createSerializableSet: (items: Ref[]) => ref((side) => side.set(items.map((it) => it.on(side)))),
    // Kept, so that later readings on a side get the first result of `__init` and don't run it
    // again.
    createSerializableInitializer: (props: Foreign) => ref((side) => object(props, side).__init(), true),
    createSerializableFunction: (call: Foreign) => {
      // The app gets its own function back; the animation side gets one that throws when called
      // but carries `self`, through which the original can still be scheduled on the app.
      const self: Ref = ref((side) => (side === app ? call : side.remote(call.name || 'without a name', self)), true);
      return self;
    },
    createSerializableWorklet: (props: Foreign) => ref((side) => side.worklet(object(props, side)), true),
    // The unpacker is looked up on reading, not on packing, so it may be registered in between; a
    // type without one gives undefined.
    createCustomSerializable: (packed: Ref, type: number) => ref((side) => custom[type]?.(side)(packed.on(side))),
  };
  const createSerializable = (it: Foreign) =>
    it && typeof it === 'object' && !ArrayBuffer.isView(it) ? ref((side) => object(it, side)) : value(it);

  const onUi = (work: Ref) => {
    try {
      // Errors end here as problems, so synchronous callers get undefined.
      return work.on(ui)();
    } catch (error) {
      phone.report('worklet', error);
      return undefined;
    }
  };
  const back = (result: Foreign) => (result?.on ? result.on(app) : result);
  const shared = ui.run(`(first, decorate) => {
    const shared = { isHost: true, __shareableRef: true, value: first };
    return decorate ? decorate(shared) : shared;
  }`);
  const proxy = {
    ...packing,
    createSerializable,
    registerCustomSerializable: (_determine: Ref, _pack: Ref, unpack: Ref, type: number) => {
      custom[type] = (side) => unpack.on(side);
    },
    scheduleOnUI: (work: Ref) => void phone.later(() => onUi(work)),
    runOnUISync: (work: Ref) => back(onUi(work)),
    // a shared value lives on the animation thread; the app's side has a stand-in that asks there
    createShareable: (host: unknown, first: Ref, _now: unknown, hostDecorator: Ref, guestDecorator: Ref) => {
      // Kept, because worklets that use the same shared value must meet the same object; built
      // anew, each would hold its own `value`. The app's unpacker is looked up only on use, so the
      // bundle can set it after this installation.
      const self: Ref = ref(
        (side) =>
          side === ui
            ? shared(first.on(side), hostDecorator.on(side))
            : phone.global.__shareableGuestUnpacker(host, self, guestDecorator.on(side)),
        true,
      );
      return self;
    },
    createWorkletRuntime: () => ({}),
    // The id is ignored: work for any runtime runs in the one animation realm.
    scheduleOnRuntimeWithId: (_id: number, work: Ref) => void phone.later(() => onUi(work)),
    runOnRuntimeSyncWithId: (_id: number, work: Ref) => back(onUi(work)),
    // With one thread a plain object is enough, and locking has nothing to do.
    createSynchronizable: (first: Foreign) => ({ __synchronizableRef: true, value: first }),
    synchronizableGetDirty: (it: Foreign) => back(it.value),
    synchronizableGetBlocking: (it: Foreign) => back(it.value),
    synchronizableSetBlocking: (it: Foreign, next: Foreign) => {
      it.value = next;
    },
    synchronizableLock() {},
    synchronizableUnlock() {},
    reportFatalErrorOnJS: (message: string, stack: string) => phone.report('worklet', `${message}\n${stack}`),
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag() {},
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
  Object.assign(phone.global, {
    __workletsModuleProxy: proxy,
    _WORKLETS_VERSION_CPP: version('react-native-worklets'),
  });
  // The proxy is already in place, so installing only has to answer that it worked.
  phone.modules.WorkletsModule = { installTurboModule: () => true };

  const uiGlobal = ui.run('globalThis');
  // `args` unpacks to an array on the app's side, which is spread into the call; without it the
  // call gets no arguments.
  const callBack = (call: Foreign, args?: Ref) => void phone.later(() => call(...(args?.on(app) ?? [])));
  // Room for one job: a second request before the next frame replaces the first.
  let nextFrame: ((now: number) => void) | undefined;
  Object.assign(uiGlobal, Object.fromEntries(Object.entries(packing).map(([name, pack]) => [`_${name}`, pack])), {
    _createSerializable: createSerializable,
    global: uiGlobal,
    __RUNTIME_KIND: 2,
    _WORKLET: true,
    __DEV__: true,
    __workletsModuleProxy: proxy,
    __customSerializationRegistry: [],
    performance: { now: () => performance.now() },
    requestAnimationFrame: (job: typeof nextFrame) => {
      nextFrame = job;
    },
    _scheduleRemoteFunctionOnJS: (call: Ref, args?: Ref) => callBack(call.on(app), args),
    _scheduleHostFunctionOnJS: callBack,
    _log() {},
    _toString: String,
    _getAnimationTimestamp: () => performance.now(),
    // Changes are noted in order beside the tree, without touching the views' props, and count as
    // drawing.
    _updateProps: (changes: Foreign[]) => {
      phone.animated.push(...changes);
      phone.views.lastChange = performance.now();
    },
    _measure: ({ tag }: { tag?: number } = {}) => {
      const view = phone.views.all().find((it) => it.tag === tag);
      const { left, top, width, height, x, y } = phone.layout.frame(view);
      return { x: left, y: top, width, height, pageX: x, pageY: y };
    },
    _dispatchCommand() {},
    _setGestureState() {},
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
    _obtainProp: () => '',
  });
  phone.keep(
    setInterval(() => {
      const job = nextFrame;
      // Cleared before the job runs, because the job may ask for the next frame itself; clearing
      // afterwards would drop that request.
      nextFrame = undefined;
      try {
        job?.(performance.now());
      } catch (error) {
        phone.report('worklet', error);
      }
    }, 16),
  );
  installReanimated(phone);
}

function installReanimated(phone: PhoneParts): void {
  // Calls to these are accepted and have no effect: each name becomes a function that does
  // nothing.
  const unseen =
    'unregisterSensor configureLayoutAnimationBatch setShouldAnimateExitingForTag setDynamicFeatureFlag ' +
    'unsubscribeFromKeyboardEvents setViewStyle markNodeAsRemovable unmarkNodeAsRemovable registerCSSKeyframes ' +
    'unregisterCSSKeyframes applyCSSAnimations unregisterCSSAnimations runCSSTransition unregisterCSSTransition ' +
    'unregisterEventHandler';
  Object.assign(phone.global, {
    _REANIMATED_VERSION_CPP: version('react-native-reanimated'),
    __reanimatedModuleProxy: {
      ...Object.fromEntries(unseen.split(' ').map((name) => [name, () => {}])),
      registerSensor: () => -1,
      subscribeForKeyboardEvents: () => 1,
      registerEventHandler: () => 1,
      getStaticFeatureFlag: () => false,
      getViewProp: async () => undefined,
      getSettledUpdates: () => [],
    },
  });
  phone.modules.ReanimatedModule = { installTurboModule: () => true };
}
