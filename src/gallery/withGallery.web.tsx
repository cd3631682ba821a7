import { type ComponentType, lazy, Suspense } from 'react';

const Gallery = lazy(() => import('./Gallery').then(m => ({ default: m.Gallery })));

/** Opens the gallery in place of the app at the address `/?gallery`. */
export function withGallery(start: () => ComponentType): ComponentType {
  if (!new URLSearchParams(location.search).has('gallery')) return start();
  return () => (
    <Suspense fallback={null}>
      <Gallery />
    </Suspense>
  );
}
