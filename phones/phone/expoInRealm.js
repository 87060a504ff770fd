// Expo's native modules. This runs inside the app's realm, so that all it returns belongs there.
globalThis.installExpo = ({ phone, fetch, stopper, open, digest, randomUUID, randomBytes }) => {
  // The map of listeners is made by the first addListener, so the class needs no constructor. The
  // other methods therefore have to cope with an object that has no map yet.
  class EventEmitter {
    addListener(event, listener) {
      this.listeners ??= new Map();
      // A set holds a listener once per event, even if it is added twice, and a single remove then
      // drops it.
      if (!this.listeners.has(event)) this.listeners.set(event, new Set());
      this.listeners.get(event).add(listener);
      return { remove: () => this.removeListener(event, listener) };
    }
    removeListener(event, listener) {
      this.listeners?.get(event)?.delete(listener);
    }
    removeAllListeners(event) {
      this.listeners?.delete(event);
    }
    emit(event, ...args) {
      // Goes through a copy, so a listener that removes itself or adds another during the call
      // doesn't change who is called in this round.
      for (const listener of [...(this.listeners?.get(event) ?? [])]) listener(...args);
    }
    listenerCount(event) {
      return this.listeners?.get(event)?.size ?? 0;
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}
  // The members become own properties of a fresh NativeModule, which brings addListener and emit
  // along.
  const make = (members) => Object.assign(new NativeModule(), members);

  // SQLite
  class NativeDatabase {
    constructor(path) {
      this.path = path;
    }
    initSync() {
      this.db = open(this.path);
    }
    /**
     * Leaves the database open; it was opened through phone.storage, not by this class.
     */
    closeSync() {}
    execSync(text) {
      this.db.exec(text);
    }
    isInTransactionSync() {
      return this.db.inTransaction;
    }
    prepareSync(statement, text) {
      // The caller passes in an empty NativeStatement, and this puts the prepared statement into
      // it. Running it or asking for its columns needs `own`, so preparing has to come first.
      statement.own = this.db.prepare(text);
    }
  }
  class NativeStatement {
    runSync(_database, named, blobs, asArray) {
      const { own } = this;
      // Blobs come apart from the other parameters. Merging into a new object leaves the caller's
      // two untouched when booleans are replaced below.
      const all = { ...named, ...blobs };
      for (const [key, value] of Object.entries(all)) {
        // the native side takes these types only
        if (value !== null && !['string', 'number', 'boolean'].includes(typeof value) && !ArrayBuffer.isView(value))
          throw new Error(`Unsupported parameter ${key}: ${typeof value}`);
        // SQLite has no boolean type, so true is bound as 1 and false as 0.
        if (typeof value === 'boolean') all[key] = Number(value);
      }
      // Positional parameters come as an object keyed by index: { 0: 'a', 2: 'c' } with the blob {
      // 1: bytes } is passed as 'a', bytes, 'c'. Named ones go as a single object, and without any
      // parameters nothing is passed.
      const given = asArray
        ? Object.keys(all)
            .sort((a, b) => a - b)
            .map((key) => all[key])
        : Object.keys(all).length
          ? [all]
          : [];
      // Forgets the rows of an earlier run, so that stepping after a statement that returns none
      // gives null.
      this.rows = undefined;
      if (own.reader) {
        // Reads the whole result at once, with rows as lists of values in the order of the
        // columns. Array.from rebuilds them as arrays of this realm.
        this.rows = own
          .raw(true)
          .all(...given)
          .map((row) => Array.from(row));
        // The first row already goes back with this answer, so stepping starts at the second. Of
        // three rows, firstRowValues has row 0, stepSync gives rows 1 and 2, and then null.
        this.next = 1;
        return { lastInsertRowId: 0, changes: 0, firstRowValues: this.rows[0] ?? [] };
      }
      const { changes, lastInsertRowid } = own.run(...given);
      return { changes, lastInsertRowId: Number(lastInsertRowid), firstRowValues: [] };
    }
    stepSync() {
      return this.rows?.[this.next++] ?? null;
    }
    getAllSync() {
      // Gives what has not been stepped over yet: two of three rows right after a run, since the
      // caller has the first, but all three after resetSync. Moving `next` to the end makes later
      // steps return null.
      const rest = (this.rows ?? []).slice(this.next);
      this.next = this.rows?.length;
      return rest;
    }
    resetSync() {
      // Goes back to the first row of the result that was read, without running the statement
      // again.
      this.next = 0;
    }
    getColumnNamesSync() {
      // A statement that returns no rows has no columns to name, so it answers with an empty list.
      return this.own.reader ? Array.from(this.own.columns(), ({ name }) => name) : [];
    }
    finalizeSync() {}
  }
  // Gives the methods above twins for asynchronous use, so getAllSync is also getAllAsync. They
  // call the original by its name on `this`, which is why they are no arrow functions, and an
  // error thrown there becomes a rejected promise.
  for (const { prototype } of [NativeDatabase, NativeStatement])
    for (const name of Object.getOwnPropertyNames(prototype))
      if (name.endsWith('Sync'))
        prototype[name.replace(/Sync$/, 'Async')] = async function (...args) {
          return this[name](...args);
        };

  // Files: uri to text; a folder's uri ends in a slash and holds null
  const { files, secrets, databases } = phone.storage;
  const plain = (uri) => uri.replace(/\/+$/, '');
  class FileSystemFile extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    textSync() {
      if (!this.exists) throw new Error(`${this.uri} does not exist`);
      return files.get(this.uri);
    }
    async text() {
      return this.textSync();
    }
    write(text) {
      const folder = this.uri.slice(0, this.uri.lastIndexOf('/'));
      if (!files.has(`${folder}/`)) throw new Error(`The folder ${folder} does not exist`);
      files.set(this.uri, text);
    }
    delete() {
      files.delete(this.uri);
    }
    moveSync(to, { overwrite } = {}) {
      if (to.exists && !overwrite) throw new Error('Destination already exists');
      // Reading comes first, so a missing source throws before anything has changed. Afterwards
      // this object stands for the file at its new place.
      files.set(to.uri, this.textSync());
      files.delete(this.uri);
      this.uri = to.uri;
    }
    async move(to, options) {
      this.moveSync(to, options);
    }
  }
  class FileSystemDirectory extends SharedObject {
    constructor(uri) {
      super();
      // Ends in exactly one slash however the uri was given, since that slash is what tells a
      // folder's key from a file's.
      this.uri = `${plain(uri)}/`;
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    create({ intermediates, idempotent } = {}) {
      if (this.exists && !idempotent) throw new Error(`${this.uri} exists`);
      const parent = `${plain(this.uri).replace(/[^/]+$/, '')}`;
      if (!files.has(parent) && !intermediates) throw new Error(`${parent} does not exist`);
      for (let at = this.uri; at.length > 'file:///x'.length; at = `${plain(at).replace(/[^/]+$/, '')}`)
        files.set(at, null);
    }
    listAsRecords() {
      if (!this.exists) throw new Error(`${this.uri} does not exist`);
      return [...files.keys()]
        .filter(
          (uri) => uri !== this.uri && uri.startsWith(this.uri) && !plain(uri).slice(this.uri.length).includes('/'),
        )
        .map((uri) => ({ uri, isDirectory: uri.endsWith('/') }));
    }
  }
  const documents = 'file:///data/documents/';
  const cache = 'file:///data/cache/';
  // Writing needs an existing folder, so the app's two base folders are entered up front. Storage
  // taken over from another phone may have them already, hence idempotent.
  new FileSystemDirectory(documents).create({ intermediates: true, idempotent: true });
  new FileSystemDirectory(cache).create({ intermediates: true, idempotent: true });

  class AudioPlayer extends SharedObject {
    constructor() {
      super();
      // Playing changes the flag alone: the time stays at 0 and no event is sent, so a track
      // doesn't reach its end by itself.
      Object.assign(this, { id: 1, playing: false, currentTime: 0, duration: 60, isLoaded: true });
    }
    replace() {}
    play() {
      this.playing = true;
    }
    pause() {
      this.playing = false;
    }
    setPlaybackRate() {}
    async seekTo() {}
    setActiveForLockScreen() {}
    updateLockScreenMetadata() {}
    clearLockScreenControls() {}
    remove() {}
  }
  // The `fetch` that Expo puts in place of React Native's
  class NativeResponse extends SharedObject {
    get _rawHeaders() {
      // Builds the list and its pairs anew, so that they are arrays of this realm.
      return Array.from(this.answer.headers, (pair) => Array.from(pair));
    }
    get status() {
      return this.answer.status;
    }
    get statusText() {
      return this.answer.statusText;
    }
    get url() {
      return this.answer.url;
    }
    get redirected() {
      return this.answer.redirected;
    }
    /**
     * Returns at once while the body is read in the background. The parts arrive as
     * didReceiveResponseData events, followed by didComplete or, if reading breaks off,
     * didFailWithError. A response without a body goes straight to didComplete.
     */
    async startStreaming() {
      void (async () => {
        try {
          for await (const part of this.answer.body ?? []) this.emit('didReceiveResponseData', new Uint8Array(part));
          this.emit('didComplete');
        } catch (error) {
          this.emit('didFailWithError', String(error));
        }
      })();
      return null;
    }
    cancelStreaming() {}
    async arrayBuffer() {
      return new Uint8Array(await this.answer.arrayBuffer()).buffer;
    }
    async text() {
      return await this.answer.text();
    }
  }
  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    /**
     * Resolves when the answer's headers are there and puts the answer into the response that the
     * constructor was given. That object's getters have nothing to read before this.
     */
    async start(url, init, body) {
      this.stop = stopper();
      this.response.answer = await fetch(url, { ...init, body: body ?? undefined, signal: this.stop.signal });
    }
    /**
     * Aborts through the signal given to fetch: a pending start rejects, and a body still being
     * streamed ends in didFailWithError. Before start there is nothing to stop.
     */
    cancel() {
      this.stop?.abort();
    }
  }

  // The keys are the names by which Expo's packages ask for their native modules. Where a class
  // needs no behaviour of its own, SharedObject stands for it, so it can still be extended or
  // constructed.
  const modules = {
    ExpoSQLite: make({
      NativeDatabase,
      NativeStatement,
      defaultDatabaseDirectory: '/data/SQLite',
      bundledExtensions: {},
      ensureDatabasePathExistsAsync: async () => {},
      ensureDatabasePathExistsSync: () => {},
      deleteDatabaseAsync: async (path) => void databases.delete(path),
    }),
    FileSystem: make({
      FileSystemFile,
      FileSystemDirectory,
      FileSystemUploadTask: SharedObject,
      FileSystemDownloadTask: SharedObject,
      FileSystemWatcher: SharedObject,
      documentDirectory: documents,
      cacheDirectory: cache,
      bundleDirectory: 'file:///app/',
      appleSharedContainers: {},
      availableDiskSpace: 1e9,
      totalDiskSpace: 1e10,
    }),
    ExpoFontLoader: make({
      getLoadedFonts: () => [...phone.fonts.keys()],
      // A first load finds no entry and a repeated one finds the same uri, so neither is reported.
      // A known name with another uri is.
      loadAsync: async (name, uri) => {
        // the system keeps the first
        if ((phone.fonts.get(name) ?? uri) !== uri) phone.report('font', `"${name}" already stands for another file`);
        phone.fonts.set(name, uri);
      },
    }),
    ExpoFontUtils: make({}),
    ExpoAsset: make({ downloadAsync: async (uri) => `file:///data/cache/${uri.split('/').at(-1)}` }),
    ExponentConstants: make({ manifest: {}, appOwnership: null, executionEnvironment: 'bare' }),
    ExpoCrypto: make({
      randomUUID,
      digestStringAsync: async (kind, text, options) => digest(kind, text, options?.encoding ?? 'hex'),
      // Fills the caller's own array, with one random byte per element.
      getRandomValues: (array) => void array.set(randomBytes(array.length)),
      // Copies Node's Buffer into a Uint8Array of this realm.
      getRandomBytes: (count) => new Uint8Array(randomBytes(count)),
      getRandomBase64String: (count) => randomBytes(count).toString('base64'),
    }),
    ExpoCryptoAES: make({ EncryptionKey: SharedObject, SealedData: SharedObject }),
    ExpoSecureStore: make({
      getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
      // The value comes before the key here, the other way round than in the map's set.
      setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
    }),
    ExpoNetwork: make({
      getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
    }),
    ExpoLocalization: make({
      getLocales: () => [
        {
          languageTag: 'en-US',
          languageCode: 'en',
          regionCode: 'US',
          textDirection: 'ltr',
          decimalSeparator: '.',
          digitGroupingSeparator: ',',
          currencyCode: 'USD',
          currencySymbol: '$',
          measurementSystem: 'us',
          temperatureUnit: 'fahrenheit',
        },
      ],
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: true, firstWeekday: 1 }],
    }),
    ExpoHaptics: make({ impactAsync: async () => {}, performHapticsAsync: async () => {} }),
    ExpoKeepAwake: make({ activate: async () => true, deactivate: async () => true, isActivated: async () => false }),
    ExpoClipboard: make({
      setStringAsync: async () => true,
    }),
    ExpoDocumentPicker: make({ getDocumentAsync: async () => ({ canceled: true, assets: null }) }),
    ExpoSharing: make({
      isAvailableAsync: async () => true,
      shareAsync: async () => {},
    }),
    ExpoSplashScreen: make({
      preventAutoHideAsync: async () => true,
      setOptions: () => {},
      hide: () => {},
      hideAsync: async () => true,
      internalPreventAutoHideAsync: async () => true,
    }),
    ExpoWebBrowser: make({
      // iOS answers with the address that the browser came back with, Android opens the app by it
      openAuthSessionAsync: async (address) => {
        // Waits until the browser is done. Coming back without an address counts as the user's
        // cancelling.
        const url = await phone.browse(address);
        return url ? { type: 'success', url } : { type: 'cancel' };
      },
      // Answers 'opened' right away and lets the visit go on by itself, with the app in the
      // background meanwhile.
      openBrowserAsync: async (address) => {
        phone.emit('appStateDidChange', { app_state: 'background' });
        void phone.browse(address).then((url) => {
          // The address is sent before the app becomes active again, so whoever reacts to that
          // state already has the link.
          if (url) phone.emit('url', { url });
          phone.emit('appStateDidChange', { app_state: 'active' });
        });
        return { type: 'opened' };
      },
      dismissBrowser() {},
      dismissAuthSession() {},
    }),
    ExpoLinking: make({ getLinkingURL: () => null }),
    ExpoAudio: make({
      AudioPlayer,
      AudioRecorder: SharedObject,
      AudioPlaylist: SharedObject,
      setAudioModeAsync: async () => {},
      setIsAudioActiveAsync: async () => {},
    }),
    ExpoImage: make({
      Image: SharedRef,
      prefetch: async () => true,
      clearMemoryCache: async () => true,
      clearDiskCache: async () => true,
    }),
    ExpoFetchModule: make({ NativeResponse, NativeRequest }),
  };
  // the view's properties as the module's native definition lists them
  const image = [
    'source',
    'placeholder',
    'contentFit',
    'placeholderContentFit',
    'contentPosition',
    'transition',
    'blurRadius',
    'cachePolicy',
    'priority',
    'recyclingKey',
    'tintColor',
    'focusable',
    'accessible',
    'accessibilityLabel',
    'enableLiveTextInteraction',
    'autoplay',
    'allowDownscaling',
    'useAppleWebpCodec',
    'decodeFormat',
    'lockResource',
    'sfEffect',
    'symbolWeight',
    'symbolSize',
    'enforceEarlyResizing',
    'preferHighDynamicRange',
  ];
  const events = ['onLoadStart', 'onProgress', 'onError', 'onLoad', 'onDisplay'];
  globalThis.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules,
    uuidv4: randomUUID,
    uuidv5: randomUUID,
    // Event names are translated for React Native: 'onLoad' is listed as 'topLoad' with 'onLoad'
    // as its registrationName. Views other than ExpoImage get the same events but no attributes.
    getViewConfig: (name) => ({
      validAttributes: name === 'ExpoImage' ? Object.fromEntries([...image, ...events].map((key) => [key, true])) : {},
      directEventTypes: Object.fromEntries(events.map((key) => [key.replace(/^on/, 'top'), { registrationName: key }])),
    }),
    reloadAppAsync: async () => phone.report('reload', 'the app reloads itself'),
    installOnUIRuntime: () => {},
  };
};
