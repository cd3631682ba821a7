import { type ComponentType, lazy, Suspense } from 'react';
import { BuildConfig } from '../platform/BuildConfig';
import { Router } from '../platform/Router';

const Gallery = lazy(() => import('./Gallery').then(m => ({ default: m.Gallery })));

/**
 * The address `/?gallery` opens the gallery instead of the app. Only with the sandbox, so that no real data can
 * change.
 */
export function withGallery(start: () => ComponentType): ComponentType {
  if (BuildConfig.clientKey !== 'sandbox') return start();
  // The benchmark opens scenes by their keys.
  Object.assign(globalThis, { Router });
  if (!new URLSearchParams(location.search).has('gallery')) return start();
  return () => (
    <Suspense fallback={null}>
      <Gallery />
    </Suspense>
  );
}
