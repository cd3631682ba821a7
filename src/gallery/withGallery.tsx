import type { ComponentType } from 'react';

/** The phones' builds have no gallery. */
export const withGallery = (start: () => ComponentType) => start();
