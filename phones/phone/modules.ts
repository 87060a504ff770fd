/*
 * Builds the table in which React Native's code finds its native modules by name. Four functions
 * make a group of modules from the phone, and reactModules spreads the groups into one record,
 * where a later group would replace an equal key. Many answers are fixed values or do nothing.
 * What the app does that matters outside flows back into the phone, through its reports,
 * announcements, timers, views and set of zoomable views. The device and sign-in groups depend on
 * the platform, while the system group holds the modules of both side by side.
 */
import { networking, sockets } from './network';
import type { Foreign, PhoneParts } from './parts';

const nothing = () => {};
/** Functions that the app may call without anything to be seen. */
const silent = (names: string) => Object.fromEntries(names.split(' ').map((name) => [name, nothing]));
/**
 * React Native reads a module's constants through getConstants, which here hands out the same
 * object at each call.
 */
const constants = (values: object) => ({ getConstants: () => values });
const listening = silent('addListener removeListeners');
/**
 * Makes functions that take a callback first and call it with the value before they return. Error
 * callbacks passed after it are ignored.
 */
const answering = (value: unknown, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [name, (done: Foreign) => done(value)]));

/**
 * React Native compares the major and minor numbers with those of its own JavaScript and complains
 * if they differ, so these have to move along with the package.
 */
const reactNativeVersion = { major: 0, minor: 85, patch: 3, prerelease: null };

function device({ device: { platform, width, height, scale, fontScale, insets } }: PhoneParts) {
  // Android counts 160 dots per inch as scale 1, so a scale of 3 gives 480.
  const window = { width, height, scale, fontScale, densityDpi: 160 * scale };
  // Android reports physical pixels, which React Native divides by the scale again: a width of 400
  // at scale 3 goes out as 1200. iOS gets the window in points.
  const pixels = { ...window, width: width * scale, height: height * scale };
  const ios = platform === 'ios';
  // On iOS the shorter side decides the idiom, so turning the device doesn't change it: 1024 by
  // 768 is a pad, as 768 is over 700, and 932 by 430 is a phone.
  return {
    PlatformConstants: constants(
      ios
        ? {
            reactNativeVersion,
            forceTouchAvailable: false,
            interfaceIdiom: Math.min(width, height) > 700 ? 'pad' : 'phone',
            osVersion: '18.2',
            systemName: 'iOS',
            isTesting: false,
            isDisableAnimations: false,
          }
        : {
            reactNativeVersion,
            Version: 35,
            Release: '15',
            Serial: '',
            Fingerprint: '',
            Model: '',
            Brand: '',
            Manufacturer: '',
            uiMode: 'normal',
            ServerHost: '',
            isTesting: false,
          },
    ),
    DeviceInfo: constants({
      Dimensions: ios ? { window, screen: window } : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      isIPhoneX_deprecated: true,
    }),
    StatusBarManager: {
      ...listening,
      ...constants({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
      ...silent('setStyle setHidden setColor setTranslucent setNetworkActivityIndicatorVisible'),
      // The same height as in the constants, for code that asks through a callback.
      getHeight: (done: Foreign) => done({ height: insets.top }),
    },
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } } }),
  };
}

/** What the system tells and does for every app. */
function system(phone: PhoneParts) {
  // Shared by LinkingManager and IntentAndroid, the modules for links on iOS and Android. A null
  // first address means that the app was not started by a link.
  const links = {
    getInitialURL: async () => null,
    openURL: async () => {},
    canOpenURL: async () => true,
  };
  // Keeps what a screen reader would speak. It takes the text alone, so the options that one of
  // its two users passes along are dropped.
  const say = (text: string) => void phone.said.push(text);
  return {
    SourceCode: constants({ scriptURL: 'http://localhost:4834/index.bundle' }),
    AppState: {
      ...listening,
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (done: Foreign) => done({ app_state: 'active' }),
    },
    Appearance: {
      ...listening,
      // Looks at the device on each call, so the answer follows phone.device and not what the app
      // sets through setColorScheme.
      getColorScheme: () => (phone.device.dark ? 'dark' : 'light'),
      setColorScheme: nothing,
    },
    I18nManager: {
      ...constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
      ...silent('allowRTL forceRTL swapLeftAndRightInRTL'),
    },
    ExceptionsManager: {
      // Errors that React Native catches end up in the phone's reports instead of vanishing.
      // Without a component stack the message is followed by an empty line.
      reportException: ({ message, componentStack }: { message: string; componentStack?: string }) =>
        phone.report('exception', `${message}\n${componentStack ?? ''}`),
    },
    AccessibilityManager: {
      ...listening,
      ...answering(
        false,
        'getCurrentBoldTextState getCurrentGrayscaleState getCurrentInvertColorsState getCurrentReduceMotionState ' +
          'getCurrentPrefersCrossFadeTransitionsState getCurrentReduceTransparencyState getCurrentVoiceOverState ' +
          'getCurrentDarkerSystemColorsState',
      ),
      announceForAccessibilityWithOptions: say,
    },
    AccessibilityInfo: {
      ...listening,
      ...answering(false, 'isReduceMotionEnabled isTouchExplorationEnabled isHighTextContrastEnabled'),
      ...silent('setAccessibilityFocus'),
      announceForAccessibility: say,
      // Gives back the wanted time unchanged, as if the user had asked for no longer one.
      getRecommendedTimeoutMillis: (wanted: number, done: Foreign) => done(wanted),
    },
    KeyboardObserver: listening,
    LinkingManager: { ...listening, ...links, openSettings: nothing },
    IntentAndroid: links,
    Networking: networking(phone, listening),
    WebSocketModule: sockets(phone, listening),
    BlobModule: {
      ...constants({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
      ...silent(
        'addNetworkingHandler addWebSocketHandler removeWebSocketHandler sendOverSocket createFromParts release',
      ),
    },
    FileReaderModule: { readAsDataURL: async () => '', readAsText: async () => '' },
    ImageLoader: {
      ...constants({}),
      // Any address counts as an image of 100 by 140, given as a pair here and as an object by
      // getSizeWithHeaders.
      getSize: async () => [100, 140],
      getSizeWithHeaders: async () => ({ width: 100, height: 140 }),
      prefetchImage: async () => true,
      queryCache: async () => ({}),
    },
    AlertManager: { alertWithArgs: nothing },
    DialogManagerAndroid: {
      ...constants({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      }),
      showAlert: nothing,
    },
    ActionSheetManager: silent('showActionSheetWithOptions dismissActionSheet'),
    DeviceEventManager: { invokeDefaultBackPressHandler: () => phone.report('left', 'the back button left the app') },
    SettingsManager: { ...constants({ settings: {} }), ...silent('setValues deleteValues') },
    Vibration: silent('vibrate cancel'),
    DevSettings: {
      ...listening,
      ...silent(
        'addMenuItem reload setIsDebuggingRemotely setHotLoadingEnabled setProfilingEnabled toggleElementInspector',
      ),
    },
    SoundManager: { playTouchSound: nothing },
    ModalManager: listening,
    ShareModule: { share: async () => ({ action: 'sharedAction' }) },
    PermissionsAndroid: { checkPermission: async () => true, requestPermission: async () => 'granted' },
    ToastAndroid: { ...constants({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }), show: nothing },
  };
}

/** What moves and draws. */
function renderer(phone: PhoneParts) {
  // Numbers of the pinch gestures made so far. Creating and attaching are separate calls, and the
  // second doesn't tell the kind, so it has to be remembered in between.
  const pinches = new Set<number>();
  const animated = {
    ...listening,
    ...silent(
      'startOperationBatch finishOperationBatch createAnimatedNode updateAnimatedNodeConfig ' +
        'startListeningToAnimatedNodeValue stopListeningToAnimatedNodeValue connectAnimatedNodes ' +
        'disconnectAnimatedNodes stopAnimation setAnimatedNodeValue setAnimatedNodeOffset flattenAnimatedNodeOffset ' +
        'extractAnimatedNodeOffset connectAnimatedNodeToView disconnectAnimatedNodeFromView restoreDefaultValues ' +
        'dropAnimatedNode addAnimatedEventToView removeAnimatedEventFromView queueAndExecuteBatchedOperations',
    ),
    getValue: (_tag: number, done: Foreign) => done(0),
    // Draws no steps in between: 50 ms later the animation reports that it has finished at its
    // target, whatever duration was asked for. A configuration without toValue ends at 0. The
    // callback has to come, since the app may wait for it before going on.
    startAnimatingNode: (_id: number, _tag: number, { toValue = 0 }: { toValue?: number }, done: Foreign) =>
      void phone.later(() => done({ finished: true, value: toValue }), 50),
  };
  // Both names lead to the same object, so it doesn't matter which one React Native picks.
  return {
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    NativeMicrotasksCxx: { queueMicrotask },
    NativeIdleCallbacksCxx: {
      // Runs the job after 1 ms and claims that 10 ms are left at every question. What phone.later
      // returns is the id that cancelIdleCallback hands to clearTimeout, so it has to be a
      // timer's.
      requestIdleCallback: (job: Foreign) => phone.later(() => job({ didTimeout: false, timeRemaining: () => 10 }), 1),
      cancelIdleCallback: (id: number) => clearTimeout(id),
    },
    NativeDOMCxx: phone.views.dom,
    RNSModule: {},
    RNGestureHandlerModule: {
      ...silent(
        'updateGestureHandler setGestureHandlerConfig ' +
          'updateGestureHandlerConfig configureRelations setReanimatedAvailable dropGestureHandler flushOperations ' +
          'handleSetJSResponder handleClearJSResponder',
      ),
      createGestureHandler: (kind: string, gesture: number) => void (kind.startsWith('Pinch') && pinches.add(gesture)),
      // If gesture 7 was created as a pinch, attaching it to view 42 makes 42 zoomable. Other
      // gestures leave no trace, and so would a pinch attached before it was created.
      attachGestureHandler: (gesture: number, view: number) => void (pinches.has(gesture) && phone.zoomable.add(view)),
      install: () => true,
      installUIRuntimeBindings: () => true,
    },
  };
}

/** The user gives up each of these sign-ins. */
function signIns({ device: { platform } }: PhoneParts) {
  // The rejection carries the code that the module lists among its constants, such as '-5' for
  // SIGN_IN_CANCELLED. The app can tell giving up from a failure by comparing the two, so they
  // have to be changed together.
  const cancelled = (code: string) => Promise.reject(Object.assign(new Error(code), { code }));
  return {
    RNGoogleSignin: {
      ...constants({
        SIGN_IN_CANCELLED: '-5',
        IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS',
        PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
        SIGN_IN_REQUIRED: '4',
        SCOPES_ALREADY_GRANTED: 'SCOPES_ALREADY_GRANTED',
        BUTTON_SIZE_ICON: 0,
        BUTTON_SIZE_WIDE: 1,
        BUTTON_SIZE_STANDARD: 2,
        ONE_TAP_START_FAILED: 'ONE_TAP_START_FAILED',
        NO_SAVED_CREDENTIAL_FOUND: 'NO_SAVED_CREDENTIAL_FOUND',
      }),
      configure: async () => {},
      playServicesAvailable: async () => true,
      signIn: () => cancelled('-5'),
    },
    [platform === 'ios' ? 'RNAppleAuthModule' : 'RNAppleAuthModuleAndroid']: {
      ...listening,
      isSupported: true,
      E_SIGNIN_CANCELLED_ERROR: 'E_SIGNIN_CANCELLED_ERROR',
      Scope: {},
      ResponseType: {},
      configure: nothing,
      signIn: () => cancelled('E_SIGNIN_CANCELLED_ERROR'),
    },
  };
}

/** React Native's own modules, and those of the packages that are linked into the app. */
export const reactModules = (phone: PhoneParts): Record<string, Foreign> => ({
  ...device(phone),
  ...system(phone),
  ...renderer(phone),
  ...signIns(phone),
  // React Native asks for these and does without
  UIManager: null,
  FrameRateLogger: null,
  NativeReactNativeFeatureFlagsCxx: null,
  NativePerformanceCxx: null,
});
