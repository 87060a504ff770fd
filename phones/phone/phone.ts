/*
 * Loads an app's bundle into a JavaScript context of its own and answers the calls that it makes
 * to the native side. The constructor has to finish before `start`, because it puts in place the
 * globals and modules that the bundle looks up. The bundle registers factories in `callable`,
 * through which `start` launches the app and `emit` sends it events. Timers pass through `keep`,
 * so that `end` can stop them, and errors caught by `guard` reach `problems` by way of `report`.
 */
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';
import type { Device } from '../devices';
import { Layout } from '../layout/layout';
import { foreignStyles } from '../rules/styles';
import { expoModules } from './expo';
import { reactModules } from './modules';
import type { Foreign, PhoneParts } from './parts';
import { Storage } from './storage';
import type { View } from './view';
import { Views } from './views';
import { installWorklets } from './worklets';

/** Hermes lacks these, though Node's engine has them. */
const NOT_IN_HERMES = `
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Locale', 'Segmenter',
    'DurationFormat', 'supportedValuesOf']) delete Intl[name];
  for (const name of ['SharedArrayBuffer', 'Atomics', 'WebAssembly']) delete globalThis[name];
  delete Array.fromAsync;
`;
/** Hermes has this one, though the language itself doesn't. */
const IN_HERMES = `(encode) => {
  globalThis.TextEncoder = class TextEncoder {
    encoding = 'utf-8';
    encode(text = '') { return Uint8Array.from(encode(String(text))); }
  };
}`;
/** The only views that packages describe in the old way. */
const APPLE_BUTTONS = Object.fromEntries(
  ['BlackSignIn', 'BlackSignUp', 'WhiteSignIn', 'WhiteSignUp'].map((look) => [
    `RNAppleAuthButtonViewManager${look}`,
    { NativeProps: { cornerRadius: 'number' }, bubblingEventTypes: {}, directEventTypes: {} },
  ]),
);
/** Told to developers only. */
const NOISE = /Could not access feature flag|The result function returned its own inputs/;

/**
 * Plays the native side of a phone for the app's bundle: a clean JavaScript realm, the modules of React Native, Expo and
 * the other packages, the tree of views with its layout, and the animation thread.
 */
export class Phone implements PhoneParts {
  /** What a user or developer of a real phone would have noticed. */
  readonly problems: string[] = [];
  readonly realm = createContext({});
  /**
   * Needs `realm` above it: fields are set in order, and `run` reads that one.
   */
  readonly global: Foreign = this.run('globalThis');
  readonly views = new Views(this);
  readonly layout: Layout;
  readonly modules: Record<string, Foreign>;
  readonly fonts = new Map<string, string>();
  readonly zoomable = new Set<number>();
  readonly said: string[] = [];
  readonly animated: Foreign[] = [];
  private readonly callable = new Map<string, () => Foreign>();
  private readonly timers = new Set<NodeJS.Timeout>();

  constructor(
    readonly device: Device,
    /** Host and port of the local backend. */
    private readonly backend: string,
    readonly storage = new Storage(),
  ) {
    this.layout = new Layout(this);
    this.run(NOT_IN_HERMES);
    // Node does the encoding, and `Uint8Array.from` copies the bytes into an array of the app's
    // realm, so that the app's `instanceof` checks hold: 'é' gives 195, 169.
    this.run(IN_HERMES)((text: string) => new TextEncoder().encode(text));
    const ios = device.platform === 'ios';
    Object.assign(this.global, {
      RN$Bridgeless: true,
      setTimeout: (job: Foreign, delay?: number, ...args: unknown[]) =>
        this.keep(setTimeout(() => this.guard(() => job(...args)), Math.max(0, delay ?? 0))),
      setInterval: (job: Foreign, delay?: number, ...args: unknown[]) =>
        this.keep(setInterval(() => this.guard(() => job(...args)), Math.max(0, delay ?? 0))),
      clearTimeout: (id: number) => clearTimeout(id),
      clearInterval: (id: number) => clearInterval(id),
      requestAnimationFrame: (job: Foreign) => this.later(() => job(performance.now()), 16),
      cancelAnimationFrame: (id: number) => clearTimeout(id),
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: (message: string, level: number) => {
        // Levels below 2 are dropped, 2 is a warning and anything higher an error.
        if (level >= 2) this.report(level === 2 ? 'warning' : 'error', message);
      },
      RN$registerCallableModule: (name: string, make: () => Foreign) => this.callable.set(name, make),
      RN$hasHandledFatalException: () => false,
      RN$notifyOfFatalException: () => {},
      RN$handleException: (error: unknown) => {
        this.report('exception', error);
        return true;
      },
      RN$inExceptionHandler: () => false,
      RN$isRuntimeReady: () => true,
      RN$LegacyInterop_UIManager_getConstants: () => (ios ? APPLE_BUTTONS : {}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
      __nativeComponentRegistry__hasComponent: (name: string) => name !== 'DebuggingOverlay',
      nativeFabricUIManager: this.views.manager,
    });
    this.modules = reactModules(this);
    // Looks in `modules` at each call, so entries that are added after this line are found too; an
    // unknown name gives null.
    const find = (name: string) => this.modules[name] ?? null;
    this.global.__turboModuleProxy = find;
    this.global.nativeModuleProxy = new Proxy(
      {},
      { get: (_, name) => (typeof name === 'string' ? find(name) : undefined) },
    );
    expoModules(this);
    // Adds its own entries to `modules` and to the app's globals, so both must exist by now.
    installWorklets(this);
  }

  /**
   * What the bundle throws while loading goes to the caller, since nothing guards it here. A
   * bundle that doesn't register `AppRegistry` loads without launching anything.
   */
  start(bundle: string): void {
    this.run(readFileSync(bundle, 'utf8'), bundle);
    this.callable.get('AppRegistry')?.().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  }

  end(): void {
    // In Node `clearTimeout` stops intervals too, so one set serves both kinds.
    for (const id of this.timers) clearTimeout(id);
  }

  run(code: string, filename?: string): Foreign {
    return runInContext(code, this.realm, { filename });
  }

  report(kind: string, what: unknown): void {
    // Anything can be thrown, even null, so a value without a stack is turned into text itself.
    const message = String((what as Error | undefined)?.stack ?? what);
    if (!NOISE.test(message)) this.problems.push(`${kind}: ${message.slice(0, 1500)}`);
  }

  guard(job: () => void): void {
    try {
      job();
    } catch (error) {
      this.report('uncaught', error);
    }
  }

  later(job: () => void, ms = 0): number {
    return this.keep(setTimeout(() => this.guard(job), ms));
  }

  keep(timer: NodeJS.Timeout): number {
    this.timers.add(timer);
    // Node's timers are objects; the app gets this number as the id, and `clearTimeout` accepts
    // it.
    return Number(timer);
  }

  /**
   * Does nothing until the bundle has registered its emitter. An array given as one argument
   * arrives as one, which the network events rely on.
   */
  emit(event: string, ...args: unknown[]): void {
    this.callable
      .get('RCTDeviceEventEmitter')?.()
      .emit(event, ...args);
  }

  private readonly judged = new Set<string>();

  /** Each fault of a style is told once. */
  checkStyle(view: View): void {
    for (const message of foreignStyles(view, this.fonts)) {
      if (!this.judged.has(message)) this.report('style', message);
      this.judged.add(message);
    }
  }

  /** The bundle asks for the local backend at its usual address. */
  address(url: string): string {
    // The closing `\b` keeps longer ports apart: `localhost:8340/decks` is rewritten,
    // `localhost:83401` isn't.
    return url.replace(/\blocalhost:8340\b/, this.backend);
  }

  /** The system's browser: follows a sign-in until it leads back into the app. */
  async browse(url: string): Promise<string | undefined> {
    for (let at = this.address(url); ; ) {
      if (!at.startsWith('http')) return at;
      // Redirects are followed by hand, as `fetch` itself couldn't go on to the app's own scheme.
      // A relative `location` is resolved against the current address; an answer without one ends
      // the search with undefined.
      const next = (await fetch(at, { redirect: 'manual' })).headers.get('location');
      if (!next) return undefined;
      at = new URL(next, at).href;
    }
  }
}
