import type { ComponentType } from 'react';

/** See `settledForm`. It is loaded together with the form, so that the login screen needs less script. */
export const withSettings = async <Props extends object>(Scene: ComponentType<Props>) =>
  (await import('./settledForm')).settledForm(Scene);
