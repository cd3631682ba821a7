import { type ComponentType, useLayoutEffect, useState } from 'react';

export type SceneParams = Record<string, unknown>;

// biome-ignore lint/suspicious/noExplicitAny: each scene has parameters of its own
type Scene = ComponentType<any>;

/** The scenes by key. Most are loaded when they are first opened; those of the start are there at once. */
export type SceneTable = Record<string, (() => Promise<Scene>) | { Scene: Scene }>;

/** Draws a scene with its parameters as props. What has been loaded once is drawn at once. */
export function sceneComponent(source: SceneTable[string]) {
  let loaded = 'Scene' in source ? source.Scene : undefined;

  return ({ params }: { params?: SceneParams }) => {
    const [Scene, show] = useState(() => loaded);
    useLayoutEffect(() => {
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
    }, [Scene]);
    return Scene ? <Scene {...params} /> : null;
  };
}
