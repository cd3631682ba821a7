import { type ComponentType, memo, useLayoutEffect, useState } from 'react';

export type SceneParams = Record<string, unknown>;

/** The scenes of the app with the props that each takes. The app's own table fills it in. */
// biome-ignore lint/suspicious/noEmptyInterface: it stands for what an upper layer knows
export interface Scenes {}

export type SceneKey = keyof Scenes;

/** What must, may or can not be handed to a scene. */
export type ParamsFor<Key extends SceneKey> = object extends Scenes[Key]
  ? [params?: Scenes[Key]]
  : [params: Scenes[Key]];

type PropsOf<Source> = Source extends () => Promise<ComponentType<infer Props>>
  ? Props
  : Source extends { Scene: ComponentType<infer Props> }
    ? Props
    : never;

export type ScenesOf<Table> = { [Key in keyof Table]: PropsOf<Table[Key]> };

// biome-ignore lint/suspicious/noExplicitAny: each scene has parameters of its own
type Scene = ComponentType<any>;

/** The scenes by key. Most are loaded when they are first opened; those of the start are there at once. */
export type SceneTable = Record<string, (() => Promise<Scene>) | { Scene: Scene }>;

/** Milliseconds in which one press may arrive twice. */
const ONE_PRESS = 500;

let lastPush = { scene: '', time: 0 };

/** Whether a scene is opened by the same press that has just opened it. */
export function isSecondPush(scene: string, sceneOnTop: string) {
  const now = performance.now();
  if (scene === sceneOnTop && scene === lastPush.scene && now - lastPush.time < ONE_PRESS) return true;
  lastPush = { scene, time: now };
  return false;
}

let tab = 0;
const tabListeners = new Set<() => void>();

/** The scene with tabs tells which one is in sight: what was begun in one tab does not lead on in another. */
export function showTab(index: number) {
  tab = index;
  for (const listener of [...tabListeners]) listener();
}

/** An open scene, for what leads on from it after an answer. */
export interface Place {
  isOpen: () => boolean;
  isOnTop: () => boolean;
  /** Leads on at once, or when the user is back on the scene, and never once that is gone. */
  lead: (on: () => void) => void;
}

/** The scene on top of a stack; `entries` answers what tells the scenes of the stack apart, the lowest first. */
export function placeOnTop(
  entries: () => readonly unknown[],
  onChange: (listener: () => void) => () => void,
): Place {
  const own = entries().at(-1);
  const ownTab = tab;
  const isOnTop = () => entries().at(-1) === own && tab === ownTab;
  // Before there is a stack, there is nothing to leave.
  const isOpen = () => own === undefined || entries().includes(own);
  return {
    isOpen,
    isOnTop,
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

/** What stands for a scene while it loads, and can try to load it anew. */
export type WaitingFor = ComponentType<{ load: () => void }>;

/**
 * Draws a scene with its parameters as props. What has been loaded once is drawn at once, and what comes and goes above
 * it does not draw it anew.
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
