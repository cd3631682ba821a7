/*
 * Runs the gallery as an app of its own: a scene stack whose main scene is the list of pages, with
 * the pages, the payment scenes and the date chooser loaded on demand.
 */
import { useEffect } from 'react';
import { backAndroidHandler } from '../backAndroidHandler';
import { AppFrame } from '../components/frame/AppFrame';
import { onBackKey } from '../platform/BackKey';
import { createSceneStack, Router } from '../platform/Router';
import type { SceneKey } from '../platform/SceneTable';
import { payScenes } from '../scene/pay/scenes';
import { enterSandbox } from './enterSandbox';
import { pages } from './pages';

const Scenes = createSceneStack({
  MainScreen: () => import('./Contents').then(m => m.Contents),
  SelectDate: () => import('../scene/choosers/SelectDate').then(m => m.SelectDate),
  ...payScenes,
  ...Object.fromEntries(Object.entries(pages).map(([key, page]) => [key, page.load])),
});

/** Shows all shared widgets in all their states. `/?gallery=list2000` opens a single page. */
export function Gallery() {
  useEffect(() => {
    const page = new URLSearchParams(location.search).get('gallery');
    // The catch stands before the then, so a failed sandbox start does not keep the requested page
    // from opening. A missing or unknown page name leaves the list showing.
    enterSandbox()
      .catch(() => {})
      .then(() => page && page in pages && Router.push(page as SceneKey));
  }, []);
  // The arrow hands the result of onBackKey to React as the effect's cleanup.
  useEffect(() => onBackKey(backAndroidHandler), []);

  return (
    <AppFrame>
      <Scenes />
    </AppFrame>
  );
}
