import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import vm from 'node:vm';
import WebSocket from 'ws';

// biome-ignore lint/suspicious/noExplicitAny: the native side of the packages has no types
type Native = any;

/** What React Native draws: the phone's views as they stand, each with the component that drew it. */
interface View {
  name: string;
  props: Record<string, Native>;
  children: View[];
  component: Native;
}

/** What outlives the app's process. An iPhone keeps the secrets even when the app is deleted. */
interface Memory {
  storage: Map<string, string>;
  secrets: Map<string, string>;
  files: Map<string, Buffer>;
}

const WAIT = 30_000;

const FRAME = { x: 0, y: 0, width: 360, height: 780 };

/** What the phone's own bars cover of its screen. */
export const INSETS = { top: 51, right: 0, bottom: 23, left: 0 };

/** What a finger needs between two things, and the app to draw the first. */
async function pause(time = 100) {
  // On a busy machine a single timer can end before the app has had its turns.
  for (let turn = 0; turn < 10; turn++) await new Promise(resolve => setTimeout(resolve, time / 10));
}

/** What answers a finger on the view. */
function touched({ component }: View) {
  let part = component;
  while (part && !part.memoizedProps?.onClick) part = part.return;
  return part?.memoizedProps;
}

const flatten = (view: View): View[] => [view, ...view.children.flatMap(flatten)];

/**
 * A phone without the phone: runs the script that a phone would run, unchanged. The system and the native halves of the
 * packages are played here, as far as the journeys need their answers; every other call to them is noted and answers nothing.
 */
export class Phone {
  /** The calls to native parts that are not played, by their full names. */
  readonly calls: string[] = [];
  /** What the app has asked of other servers than its own; none of it leaves this machine. */
  readonly outside: string[] = [];
  /** The errors of the app's own code, those that it has caught too. */
  readonly crashes: string[] = [];
  /** The activities that the app has started on Android. */
  readonly activities: Native[] = [];
  /** What the user answers when the phone asks whether the app may use a part of it. */
  allows = true;
  /** Lets the app's code throw this, and nobody catch it. */
  throwUncaught = (_thrown: string) => {};

  private readonly context: vm.Context;
  private views: View[] = [];
  private readonly sockets = new Map<number, WebSocket>();
  /** The app's own modules that the phone calls. */
  private readonly modules: Record<string, Native> = {};
  /** The last answer of each address, by its service and its name. */
  private readonly answers = new Map<string, Response>();
  private running = 0;
  private isOn = true;

  constructor(
    system: 'android' | 'ios',
    private readonly server: string,
    bundles: string,
    readonly memory: Memory = { storage: new Map(), secrets: new Map(), files: new Map() },
  ) {
    const folder = `${bundles}/_expo/static/js/${system}`;
    const script = readFileSync(`${folder}/${readdirSync(folder)[0]}`, 'utf8');
    this.context = vm.createContext(this.globals());
    vm.runInContext('globalThis.global = globalThis.window = globalThis', this.context);
    vm.runInContext(script, this.context);
    this.module('AppRegistry').runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  }

  /** Presses Android's back key. */
  async back() {
    this.emit('hardwareBackPress', {});
    await pause();
  }

  /** Draws an iPhone's scene away from its left edge. */
  async swipe() {
    const { props, component } = await this.find(({ name }) => name === 'RNSScreen');
    if (props.gestureEnabled !== false)
      component.memoizedProps.onDismissed({ nativeEvent: { dismissCount: 1 } });
    await pause();
  }

  /** Lets the web page on the screen load, with or without another one behind it. */
  async browse(canGoBack: boolean) {
    const { component } = await this.find(({ name }) => name === 'RNCWebView');
    component.memoizedProps.onLoadingFinish({ nativeEvent: { canGoBack } });
    await pause();
  }

  get text() {
    return this.all()
      .map(({ props }) => props.text ?? '')
      .join(' ');
  }

  /** Whether something of this look is drawn. */
  shows(look: Record<string, unknown>) {
    return this.all().some(({ props }) => Object.entries(look).every(([key, value]) => props[key] === value));
  }

  async press(label: string) {
    const fits = ({ props }: View) => props.text === label || props.accessibilityLabel === label;
    const view = await this.find(view => fits(view) && touched(view));
    touched(view).onClick({ stopPropagation() {} });
    await pause();
  }

  async fill(placeholder: string, text: string) {
    const { component } = await this.find(({ props }) => props.placeholder === placeholder);
    component.memoizedProps.onChange({ nativeEvent: { text, eventCount: 1 } });
    await pause();
  }

  /** The app's scenes by name. */
  get scenes(): string[] {
    return this.router.getRootState().routeNames;
  }

  /** The scene on top, once there is one. */
  get scene(): string | undefined {
    return this.router?.getCurrentRoute().name;
  }

  /** With what it was opened. */
  get params(): object {
    return this.router.getCurrentRoute().params;
  }

  async open(name: string, params: object = {}) {
    this.router.dispatch({ type: 'PUSH', payload: { name, params } });
    await this.rest();
  }

  goHome() {
    this.router.dispatch({ type: 'POP_TO_TOP' });
  }

  /** Until everything that was asked for has come and is drawn. */
  async rest() {
    do await pause(50);
    while (this.running);
  }

  /** A record of the list that the server has last answered to an address. */
  async told(address: string, fits: (record: Native) => unknown = () => true): Promise<Native> {
    const answer = await this.answers.get(address)?.clone().json();
    const record = (answer?.result?.items ?? answer?.result)?.find(fits);
    if (!record) throw new Error(`Nothing of the kind from ${address}`);
    return record;
  }

  /** The names of the texts, numbers and marks in the server's last answers. */
  async toldFields() {
    const names = new Set<string>();
    for (const answer of this.answers.values())
      JSON.parse((await answer.clone().text()) || '{}', (name, value) => {
        if (typeof value !== 'object') names.add(name);
        return value;
      });
    return [...names];
  }

  switchOff() {
    this.isOn = false;
    for (const socket of this.sockets.values()) socket.terminate();
  }

  private all() {
    return this.views.flatMap(flatten);
  }

  /** The last one that fits, which lies on top. */
  private async find(fits: (view: View) => boolean) {
    for (const end = Date.now() + WAIT; Date.now() < end; await pause()) {
      const view = this.all().findLast(fits);
      if (view) return view;
    }
    throw new Error(`Not on the phone's screen, which says: ${this.text} ${this.crashes}`);
  }

  /** The app looks for its server on the phone itself, from where `adb reverse` leads here. */
  private reach(url: string) {
    return url.replace(/^(http|ws):\/\/localhost:4000/, this.server.replace('http', '$1'));
  }

  private get router() {
    let { component } = this.all().find(({ name }) => name === 'RNSScreen') ?? {};
    while (component && !component.ref?.dispatch) component = component.return;
    return component?.ref;
  }

  private module(name: string) {
    const module = this.modules[name];
    return typeof module === 'function' ? module() : module;
  }

  private emit(name: string, event: object) {
    if (this.isOn) this.module('RCTDeviceEventEmitter').emit(name, event);
  }

  /** Takes any use, and notes the calls. */
  private unplayed(name: string): Native {
    const use = (part: Native, key: string | symbol) => {
      if (key === 'prototype') return part.prototype;
      if (key === Symbol.toPrimitive) return () => 0;
      if (typeof key === 'symbol' || key === 'then') return undefined;
      return this.unplayed(`${name}.${key}`);
    };
    const apply = () => {
      this.calls.push(name);
      return this.unplayed(`${name}()`);
    };
    return new Proxy(class {}, { get: use, apply });
  }

  /** Answers with the played parts first. */
  private parts(played: Record<string, Native>) {
    return new Proxy(played, {
      get: (_, key) =>
        typeof key === 'symbol' || key === '__esModule'
          ? undefined
          : key in played
            ? played[key]
            : this.unplayed(key),
    });
  }

  private globals() {
    const timer =
      (set: Native) =>
      (run: Native, delay?: number, ...given: unknown[]) =>
        set(() => this.isOn && run(...given), delay);
    return {
      atob,
      btoa,
      console: { ...console, log() {}, warn() {}, error() {}, debug() {}, info() {} },
      TextEncoder,
      setTimeout: timer(setTimeout),
      setInterval: timer(setInterval),
      clearTimeout,
      clearInterval,
      requestAnimationFrame: timer((run: Native) => setTimeout(() => run(performance.now()), 16)),
      cancelAnimationFrame: clearTimeout,
      HermesInternal: {
        hasPromise: () => true,
        enablePromiseRejectionTracker: ({ onUnhandled }: Native) => {
          this.throwUncaught = thrown => onUnhandled(1, vm.runInContext(thrown, this.context));
        },
      },
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, module: Native) => {
        this.modules[name] = module;
      },
      nativeModuleProxy: this.reactNative(),
      nativeFabricUIManager: this.screen(),
      expo: this.expo(),
    };
  }

  /** Takes what is drawn. */
  private screen() {
    return this.parts({
      createNode: (_: number, name: string, _root: number, props: object, component: Native): View => ({
        name,
        props: { ...props },
        children: [],
        component,
      }),
      cloneNodeWithNewProps: (view: View, props: object) => ({ ...view, props: { ...view.props, ...props } }),
      // The children follow one by one.
      cloneNodeWithNewChildren: (view: View) => ({ ...view, children: [] }),
      cloneNodeWithNewChildrenAndProps: (view: View, props: object) => ({
        ...view,
        props: { ...view.props, ...props },
        children: [],
      }),
      appendChild: (view: View, child: View) => {
        if (child.name === 'RCTRawText' && !/Text$/.test(view.name))
          this.crashes.push(`A text without a <Text>: ${child.props.text}`);
        view.children.push(child);
      },
      createChildSet: () => [],
      appendChildToSet: (views: View[], view: View) => views.push(view),
      completeRoot: (_: number, views: View[]) => {
        this.views = views;
      },
    });
  }

  /** The native half of React Native, and of the packages made for it alone. */
  private reactNative() {
    const { sockets } = this;
    const { storage } = this.memory;
    return this.parts({
      NativeMicrotasksCxx: { queueMicrotask },
      // Without idle callbacks the app goes by the clock.
      NativeIdleCallbacksCxx: {},
      NativePerformanceCxx: this.parts({ now: () => performance.now() }),
      NativeDOMCxx: this.parts({ getBoundingClientRect: () => Object.values(FRAME) }),
      ExceptionsManager: this.parts({
        reportException: ({ name, message, stack }: Native) =>
          name !== 'console.error' && this.crashes.push(`${message} ${JSON.stringify(stack.slice(0, 6))}`),
      }),
      RNCSafeAreaContext: this.parts({
        getConstants: () => ({ initialWindowMetrics: { frame: FRAME, insets: INSETS } }),
      }),
      RNCNetInfo: this.parts({ getCurrentState: async () => ({ isConnected: true }) }),
      PlatformLocalStorage: {
        multiGet: (keys: string[], done: Native) =>
          done(
            null,
            keys.map(key => [key, storage.get(key) ?? null]),
          ),
        multiSet: (entries: [string, string][], done: Native) => {
          for (const [key, value] of entries) storage.set(key, value);
          done(null);
        },
        multiRemove: (keys: string[], done: Native) => {
          for (const key of keys) storage.delete(key);
          done(null);
        },
      },
      WebSocketModule: this.parts({
        connect: (url: string, _: unknown, { headers }: { headers: Record<string, string> }, id: number) => {
          if (!this.isOn) return;
          const socket = new WebSocket(this.reach(url), { headers });
          sockets.set(id, socket);
          socket.on('open', () => this.emit('websocketOpen', { id, protocol: '' }));
          socket.on('message', data => this.emit('websocketMessage', { id, type: 'text', data: `${data}` }));
          socket.on('close', code => this.emit('websocketClosed', { id, code }));
          socket.on('error', ({ message }) => this.emit('websocketFailed', { id, message }));
        },
        send: (text: string, id: number) => sockets.get(id)?.send(text),
        close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
      }),
    });
  }

  /** The native half of Expo's packages. */
  private expo() {
    const phone = this;
    const { server } = this;
    const { files, secrets } = this.memory;
    files.set('file:///photo.png', readFileSync('src/assets/app/icon.png'));
    class SharedObject {
      addListener() {
        return { remove() {} };
      }
    }
    class FileSystemFile extends SharedObject {
      constructor(readonly uri: string) {
        super();
      }
      validatePath() {}
      get contentUri() {
        return this.uri.replace('file:', 'content:');
      }
      bytes = async () => new Uint8Array(files.get(this.uri) ?? []);
      info = () => ({
        md5: createHash('md5')
          .update(files.get(this.uri) ?? '')
          .digest('hex'),
      });
    }
    class FileSystemDirectory extends FileSystemFile {
      create() {}
      get exists() {
        return this.held().length > 0;
      }
      delete() {
        for (const uri of this.held()) files.delete(uri);
      }
      private held = () => [...files.keys()].filter(uri => uri.startsWith(this.uri));
    }
    class NativeResponse extends SharedObject {
      answer!: Response;
      get status() {
        return this.answer.status;
      }
      get _rawHeaders() {
        return [...this.answer.headers];
      }
      text = () => this.answer.text();
    }
    class NativeRequest extends SharedObject {
      constructor(readonly response: NativeResponse) {
        super();
      }
      async start(asked: string, { method, headers }: RequestInit, body?: Uint8Array<ArrayBuffer>) {
        const url = phone.reach(asked);
        if (!url.startsWith(server)) {
          phone.outside.push(`${url} ${new TextDecoder().decode(body)}`);
          throw new Error('Outside of this machine');
        }
        phone.running++;
        try {
          this.response.answer = await fetch(url, { method, headers, body });
          phone.answers.set(
            new URL(url).pathname.split('/').slice(-2).join('/'),
            this.response.answer.clone(),
          );
        } finally {
          phone.running--;
        }
      }
    }

    const ask = async () => ({ granted: this.allows });
    const picture = { uri: 'file:///photo.png', width: 2000, height: 1000, fileName: '磅单.png' };
    const manipulation = {
      resize: () => manipulation,
      renderAsync: async () => ({ saveAsync: async () => picture }),
    };
    return {
      uuidv4: () => 'uuid',
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      modules: this.parts({
        ExponentConstants: { manifest: '{}' },
        ExpoUpdates: this.parts({ manifestString: '{}', isEmbeddedLaunch: true, initialContext: {} }),
        ExpoFetchModule: { NativeRequest, NativeResponse },
        ExpoSecureStore: {
          getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
          getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
          setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
          setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
          deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
        },
        FileSystem: this.parts({
          FileSystemFile,
          FileSystemDirectory,
          cacheDirectory: 'file:///cache/',
          downloadFileAsync: async (url: string, { uri }: FileSystemFile) => {
            files.set(uri, Buffer.from(await (await fetch(this.reach(url))).arrayBuffer()));
            return uri;
          },
        }),
        ExpoIntentLauncher: {
          startActivity: async (action: string, details: object) =>
            this.activities.push({ action, ...details }),
        },
        ExpoContactsNext: {
          requestPermissionsAsync: ask,
          Contact: class {
            static getAllDetails = async () => [{ givenName: '王强', phones: [{ number: '139 0022 6173' }] }];
          },
        },
        ExpoMediaLibraryNext: this.parts({ requestPermissionsAsync: ask }),
        ExponentImagePicker: {
          requestCameraPermissionsAsync: ask,
          launchCameraAsync: async () => ({ canceled: false, assets: [picture] }),
          launchImageLibraryAsync: async () => ({ canceled: false, assets: [picture] }),
        },
        ExpoCamera: this.parts({ ViewPrototypes: { ExpoCamera: { takePicture: async () => picture } } }),
        ExpoImageManipulator: this.parts({ manipulate: () => manipulation }),
      }),
    };
  }
}
