import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import { type ComponentType, memo, useLayoutEffect, useState } from 'react';

export type SceneParams = Record<string, unknown>;

/** The scene keys with the props of each scene. `AppRouter` adds them, as this layer must not import scenes. */
// biome-ignore lint/suspicious/noEmptyInterface: `AppRouter` extends it
export interface Scenes {}

export type SceneKey = keyof Scenes;

/** The parameters of a scene. They are optional if all its props are. */
export type ParamsFor<Key extends SceneKey> = object extends Scenes[Key]
  ? [params?: Scenes[Key]]
  : [params: Scenes[Key]];

type PropsOf<Source> = Source extends () => Promise<ComponentType<infer Props>>
  ? Props
  : Source extends { Scene: ComponentType<infer Props> }
    ? Props
    : never;

export type ScenesOf<Table> = { [Key in keyof Table]: PropsOf<Table[Key]> };

// biome-ignore lint/suspicious/noExplicitAny: each scene has its own props
type Scene = ComponentType<any>;

/** The scenes by key. Most are loaded when they are first opened. `{ Scene }` is part of the start script. */
export type SceneTable = Record<string, (() => Promise<Scene>) | { Scene: Scene }>;

/** Milliseconds in which a second push of the same scene counts as a double press. */
const ONE_PRESS = 500;

let lastPush = { scene: '', time: 0 };
/** Counts the scenes and tabs that were opened. */
let visits = 0;

/** Whether a double press opens the same scene again. */
export function isSecondPush(scene: string, sceneOnTop: string) {
  const now = performance.now();
  if (scene === sceneOnTop && scene === lastPush.scene && now - lastPush.time < ONE_PRESS) return true;
  lastPush = { scene, time: now };
  visits++;
  return false;
}

let tab = 0;
const tabListeners = new Set<() => void>();

/** The main screen tells which of its tabs is visible. `Place` treats each tab like a scene of its own. */
export function showTab(index: number) {
  if (index !== tab) {
    visits++;
    SceneRouter.closed++;
  }
  tab = index;
  for (const listener of [...tabListeners]) listener();
}

/** The scene in which a request was started, see `Router.here`. */
export interface Place {
  isOpen: () => boolean;
  isOnTop: () => boolean;
  /** False after a look at another scene or tab, even if the user is back: he no longer expects a late page. */
  hasStayed: () => boolean;
  /**
   * Runs `on`, which opens or closes scenes after an answer. If the user is on another scene, it waits until he is
   * back. If the scene was closed, it never runs.
   */
  lead: (on: () => void) => void;
}

/** The top scene now. `entries` answers a unique key for each open scene; the last one is on top. */
export function placeOnTop(
  entries: () => readonly unknown[],
  onChange: (listener: () => void) => () => void,
): Place {
  const own = entries().at(-1);
  const ownTab = tab;
  const ownVisits = visits;
  const isOnTop = () => entries().at(-1) === own && tab === ownTab;
  // At the start there are no scenes yet, so none was closed.
  const isOpen = () => own === undefined || entries().includes(own);
  return {
    isOpen,
    isOnTop,
    hasStayed: () => isOnTop() && visits === ownVisits,
    lead(on) {
      if (isOnTop()) return on();
      if (!isOpen()) return;
      const follow = () => {
        if (isOpen() && !isOnTop()) return;
        end();
        tabListeners.delete(follow);
        if (isOnTop()) on();
      };
      const end = onChange(follow);
      tabListeners.add(follow);
    },
  };
}

/** Shown while a scene is loading. `load` tries again. */
export type WaitingFor = ComponentType<{ load: () => void }>;

/**
 * Loads a scene when it is first opened, and draws it with its parameters as props. `memo`: opening another scene above
 * it does not redraw it.
 */
export function sceneComponent(source: SceneTable[string], Waiting?: WaitingFor) {
  let loaded = 'Scene' in source ? source.Scene : undefined;

  return memo(({ params }: { params?: SceneParams }) => {
    const [Scene, show] = useState(() => loaded);
    const load = () => {
      if (Scene || 'Scene' in source) return;
      source().then(
        component => {
          loaded = component;
          show(() => component);
        },
        error =>
          show(() => {
            throw error;
          }),
      );
    };
    useLayoutEffect(load, [Scene]);
    if (Scene) return <Scene {...params} />;
    return Waiting ? <Waiting load={load} /> : null;
  });
}
