import { SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { ErrorBoundary } from 'qmt-app-basic-module/src/ErrorBoundary';
import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Drawing } from './Drawing';
import { HeldPage } from './HeldPage';
import { hidden } from './hidden';
import {
  isSecondPush,
  type ParamsFor,
  placeOnTop,
  type SceneKey,
  type SceneParams,
  type SceneTable,
  sceneComponent,
  type WaitingFor,
} from './SceneTable';
import { TouchShield } from './TouchShield';

type Entry = { id: number; scene: string; params?: SceneParams };

let stack: Entry[] = [];
let count = 0;
const listeners = new Set<() => void>();

const enter = (scene: string, params?: object): Entry => ({
  id: ++count,
  scene,
  params: params as SceneParams,
});

function change(next: Entry[]) {
  if (next.length < stack.length) SceneRouter.closed++;
  stack = next;
  for (const listener of [...listeners]) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** The browser's router. It does the same as `Router.tsx`, but needs less script: that package is large. */
export const Router = {
  push<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    if (isSecondPush(scene, Router.currentScene)) return;
    Drawing.begin();
    change([...stack, enter(scene, params)]);
  },
  pop() {
    if (stack.length > 1) change(stack.slice(0, -1));
  },
  /** Closes this scene if it is on top. The user may have left it while a request was running. */
  close(scene: SceneKey) {
    if (Router.currentScene === scene) Router.pop();
  },
  /**
   * Goes back to an open scene, with its old and these new parameters. If it is not open, it replaces the top scene.
   */
  popTo<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    const at = stack.findLastIndex(entry => entry.scene === scene);
    if (at < 0) return Router.replace(scene, params);
    change([...stack.slice(0, at), { ...stack[at], params: { ...stack[at].params, ...params } }]);
  },
  replace<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    change([...stack.slice(0, -1), enter(scene, params)]);
  },
  reset<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    change([enter(scene, params)]);
  },
  /**
   * Leaves the error page. After a new build, an open page finds none of its scripts any more, so it loads anew. On a
   * broken line, that would replace the app by the browser's own error page.
   */
  recover: () =>
    fetch(location.href).then(
      () => location.reload(),
      () => Router.replace('MainScreen'),
    ),
  /** The top scene now, to check after a request whether the user is still there. */
  here: () => placeOnTop(() => stack.map(({ id }) => id), subscribe),
  get currentScene() {
    return stack[stack.length - 1]?.scene ?? '';
  },
  /** The position of the scene on top: 0 for the first one. */
  get depth() {
    return Math.max(stack.length - 1, 0);
  },
};

/** Creates the component that draws the open scenes. The first scene of the table opens first. */
export function createSceneStack(table: SceneTable, Waiting?: WaitingFor) {
  const scenes = Object.fromEntries(
    Object.entries(table).map(([key, load]) => [key, sceneComponent(load, Waiting)]),
  );
  change([enter(Object.keys(table)[0])]);

  return () => {
    const entries = useSyncExternalStore(subscribe, () => stack);
    return (
      <View style={styles.stack}>
        {entries.map(({ id, scene, params }, index) => {
          const Scene = scenes[scene];
          const isOnTop = index === entries.length - 1;
          return (
            <View key={id} style={[styles.scene, !isOnTop && hidden]}>
              <ErrorBoundary onLeave={Router.recover}>
                <SceneVisible.Provider value={isOnTop}>
                  <HeldPage below={px2dp(45)}>
                    <Scene params={params} />
                  </HeldPage>
                </SceneVisible.Provider>
              </ErrorBoundary>
            </View>
          );
        })}
        {/* The scene that repeats a new password has the same keys, and the user types on. */}
        <TouchShield page={entries.at(-1)?.scene} below={px2dp(50)} />
      </View>
    );
  };
}

const styles = StyleSheet.create({
  stack: { flex: 1 },
  scene: { ...StyleSheet.absoluteFill, backgroundColor: '#f5f5f5' },
});
