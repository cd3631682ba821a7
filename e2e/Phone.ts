import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import vm from 'node:vm';
import WebSocket from 'ws';

// biome-ignore lint/suspicious/noExplicitAny: the native side of the packages has no types
type Native = any;

/** A native view that React Native has drawn, with the component that drew it. */
interface View {
  name: string;
  props: Record<string, Native>;
  children: View[];
  component: Native;
}

/** The data that survives a restart of the app. An iPhone keeps `secrets` even when the app is deleted. */
interface Memory {
  storage: Map<string, string>;
  secrets: Map<string, string>;
  files: Map<string, Buffer>;
}

const WAIT = 30_000;

const FRAME = { x: 0, y: 0, width: 360, height: 780 };

/** The areas of the screen that the phone's own bars cover. */
export const INSETS = { top: 51, right: 0, bottom: 23, left: 0 };

/** The time between two touches. The app can draw meanwhile. */
async function pause(time = 100) {
  // Several short timers: on a busy machine, a single one could end before the app has done anything.
  for (let turn = 0; turn < 10; turn++) await new Promise(resolve => setTimeout(resolve, time / 10));
}

/** The props of the component that handles a touch on this view. */
function touched({ component }: View) {
  let part = component;
  while (part && !part.memoizedProps?.onClick) part = part.return;
  return part?.memoizedProps;
}

const flatten = (view: View): View[] => [view, ...view.children.flatMap(flatten)];

const displayed = (view: View): View[] =>
  view.props.display === 'none' ? [] : [view, ...view.children.flatMap(displayed)];

/** The height of a row in a list. Ten rows are higher than the screen. */
const ROW = 100;

/**
 * A simulated phone. It runs the same script as a real phone. The native parts that the journeys need are simulated
 * here. All other native calls are only recorded, and answer nothing.
 */
export class Phone {
  /** The calls to native parts that are not simulated, by their full names. */
  readonly calls: string[] = [];
  /** Requests to other servers than the app's own. They never leave this machine. */
  readonly outside: string[] = [];
  /** Errors in the app's code, also those that it has caught. */
  readonly crashes: string[] = [];
  readonly activities: Native[] = [];
  /** The user's answer when the phone asks for a permission. */
  allows = true;
  /** Throws an error in the app's code that nothing catches. */
  throwUncaught = (_thrown: string) => {};

  private readonly context: vm.Context;
  private views: View[] = [];
  private readonly sockets = new Map<number, WebSocket>();
  /** Modules of the app that the native side calls. */
  private readonly modules: Record<string, Native> = {};
  /** The last answer for each address. */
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

  async back() {
    this.emit('hardwareBackPress', {});
    await pause();
  }

  /** Swipes back from the left edge, as on an iPhone. */
  async swipe() {
    const { props, component } = await this.find(({ name }) => name === 'RNSScreen');
    if (props.gestureEnabled !== false)
      component.memoizedProps.onDismissed({ nativeEvent: { dismissCount: 1 } });
    await pause();
  }

  /** Tells the app that its web page has loaded, and whether there is an earlier page. */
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

  /** Whether a view with these props is visible. */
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

  /** The names of the open scenes. */
  get scenes(): string[] {
    return this.router.getRootState().routeNames;
  }

  get scene(): string | undefined {
    return this.router?.getCurrentRoute().name;
  }

  /** The parameters of the top scene. */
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

  /** Waits until all requests are answered and drawn. */
  async rest() {
    do await pause(50);
    while (this.running);
  }

  /** A record from the last answer of this address. */
  async told(address: string, fits: (record: Native) => unknown = () => true): Promise<Native> {
    const answer = await this.answers.get(address)?.clone().json();
    const record = (answer?.result?.items ?? answer?.result)?.find(fits);
    if (!record) throw new Error(`Nothing of the kind from ${address}`);
    return record;
  }

  /** The names of all fields in the last answers that are no lists or objects. */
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

  /** For the lists, which measure themselves and their rows. A phone lays out nothing that it does not display. */
  private heightOf(view: View) {
    if (flatten(view).some(({ name }) => name.endsWith('ScrollView'))) return FRAME.height;
    return this.views.flatMap(displayed).some(({ component }) => component === view.component) ? ROW : 0;
  }

  /** The topmost view that fits. */
  private async find(fits: (view: View) => boolean) {
    for (const end = Date.now() + WAIT; Date.now() < end; await pause()) {
      const view = this.all().findLast(fits);
      if (view) return view;
    }
    throw new Error(`Not on the phone's screen, which says: ${this.text} ${this.crashes}`);
  }

  /** The app calls `localhost:4000`. On a real phone, `adb reverse` leads from there to this machine. */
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

  /** Stands for a native part that is not simulated. It accepts every use and records the calls. */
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

  /** Uses the simulated parts. Everything else is only recorded. */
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

  /** Keeps the views that React Native draws. */
  private screen() {
    return this.parts({
      createNode: (_: number, name: string, _root: number, props: object, component: Native): View => {
        // A camera starts a moment after it is drawn.
        setTimeout(() => component.memoizedProps?.onCameraReady?.({ nativeEvent: {} }));
        return { name, props: { ...props }, children: [], component };
      },
      cloneNodeWithNewProps: (view: View, props: object) => ({ ...view, props: { ...view.props, ...props } }),
      // React Native appends the children afterwards.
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

  /** The native side of React Native and its packages. */
  private reactNative() {
    const { sockets } = this;
    const { storage } = this.memory;
    return this.parts({
      NativeMicrotasksCxx: { queueMicrotask },
      // Without this module, React Native uses timers.
      NativeIdleCallbacksCxx: {},
      NativePerformanceCxx: this.parts({ now: () => performance.now() }),
      NativeDOMCxx: this.parts({
        getBoundingClientRect: () => Object.values(FRAME),
        measureLayout: (view: View, _from: View, _fail: Native, tell: Native) =>
          tell(0, 0, FRAME.width, this.heightOf(view)),
      }),
      ExceptionsManager: this.parts({
        reportException: ({ name, message, stack }: Native) =>
          name !== 'console.error' && this.crashes.push(`${message} ${JSON.stringify(stack.slice(0, 6))}`),
      }),
      DeviceInfo: {
        getConstants: () => {
          const window = { ...FRAME, scale: 1, fontScale: 1 };
          return { Dimensions: { window, windowPhysicalPixels: window } };
        },
      },
      RNCSafeAreaContext: this.parts({
        getConstants: () => ({ initialWindowMetrics: { frame: FRAME, insets: INSETS } }),
      }),
      RNCNetInfo: this.parts({
        // At first, a phone does not know its connection, and Android then says that there is none.
        getCurrentState: async () => {
          const wifi = { type: 'wifi', isConnected: true };
          setTimeout(() => this.emit('netInfo.networkStatusDidChange', wifi), 100);
          return { type: 'unknown', isConnected: false };
        },
      }),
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

  /** The native side of Expo's packages. */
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
      cancel() {}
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
          // An iPhone's owner may allow only some of his contacts.
          requestPermissionsAsync: async () => ({ granted: this.allows, accessPrivileges: 'limited' }),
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
