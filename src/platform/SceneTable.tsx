import { type ComponentType, lazy, Suspense } from 'react';

export type SceneParams = Record<string, unknown>;

/** The scenes by key; a scene's module is loaded when the scene is first opened. */
// biome-ignore lint/suspicious/noExplicitAny: each scene has parameters of its own
export type SceneTable = Record<string, () => Promise<ComponentType<any>>>;

/** Draws a scene with its parameters as props. */
export function sceneComponent(load: SceneTable[string]) {
  const Scene = lazy(async () => ({ default: await load() }));
  return ({ params }: { params?: SceneParams }) => (
    <Suspense fallback={null}>
      <Scene {...params} />
    </Suspense>
  );
}
