import { type ComponentType, lazy, Suspense } from 'react';
import { BuildConfig } from '../platform/BuildConfig';

const Gallery = lazy(() => import('./Gallery').then(m => ({ default: m.Gallery })));

/** Opens the gallery in place of the app at the address `/?gallery`, where it can touch nobody's real data. */
export function withGallery(start: () => ComponentType): ComponentType {
  const isSandbox = BuildConfig.clientKey === 'sandbox';
  if (!isSandbox || !new URLSearchParams(location.search).has('gallery')) return start();
  return () => (
    <Suspense fallback={null}>
      <Gallery />
    </Suspense>
  );
}
