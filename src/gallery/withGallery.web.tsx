import { type ComponentType, lazy, Suspense } from 'react';
import { BuildConfig } from '../platform/BuildConfig';
import { Router } from '../platform/Router';

const Gallery = lazy(() => import('./Gallery').then(m => ({ default: m.Gallery })));

/** Opens the gallery in place of the app at the address `/?gallery`, where it can touch nobody's real data. */
export function withGallery(start: () => ComponentType): ComponentType {
  if (BuildConfig.clientKey !== 'sandbox') return start();
  // Measurements open scenes by their names.
  Object.assign(globalThis, { Router });
  if (!new URLSearchParams(location.search).has('gallery')) return start();
  return () => (
    <Suspense fallback={null}>
      <Gallery />
    </Suspense>
  );
}
