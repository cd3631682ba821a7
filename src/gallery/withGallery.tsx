import type { ComponentType } from 'react';

/** The gallery exists only in the browser. */
export const withGallery = (start: () => ComponentType) => start();
