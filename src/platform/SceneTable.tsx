import { type ComponentType, useLayoutEffect, useState } from 'react';

export type SceneParams = Record<string, unknown>;

/** The scenes by key; a scene's module is loaded when the scene is first opened. */
// biome-ignore lint/suspicious/noExplicitAny: each scene has parameters of its own
export type SceneTable = Record<string, () => Promise<ComponentType<any>>>;

/** Draws a scene with its parameters as props. What has been loaded once is drawn at once. */
export function sceneComponent(load: SceneTable[string]) {
  let loaded: Awaited<ReturnType<typeof load>> | undefined;

  return ({ params }: { params?: SceneParams }) => {
    const [Scene, show] = useState(() => loaded);
    useLayoutEffect(() => {
      if (Scene) return;
      load().then(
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
